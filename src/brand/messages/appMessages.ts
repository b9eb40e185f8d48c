import type { FleetCode } from "#core/settings";
import { common } from "./common";
import { lkqTexts } from "./lkqTexts";
import { qmrTexts } from "./qmrTexts";
import type { MessageDescriptor } from "./types";
import { vrxTexts } from "./vrxTexts";

declare const __FLEET_CODE__: FleetCode;

type QmrName = keyof ReturnType<typeof qmrTexts>;
type VrxName = keyof ReturnType<typeof vrxTexts>;
type LkqName = keyof ReturnType<typeof lkqTexts>;
type NameOfAll = keyof typeof common | (QmrName & VrxName & LkqName);
type NameOfSome = Exclude<QmrName | VrxName | LkqName, NameOfAll>;

/** Every brand has the first names. Who uses one of the others says what shows without it. */
export type AppMessages = Record<NameOfAll, MessageDescriptor> & Partial<Record<NameOfSome, MessageDescriptor>>;

type Texts = Record<string, string>;

const describeTexts = (namespace: string, texts: Texts) =>
  Object.entries(texts).map(([name, defaultMessage]) => [name, { id: `${namespace}.${name}`, defaultMessage }]);

/** A brand's texts laid over the common ones. */
export function createMessages(namespace: string, brandTexts: Texts): AppMessages {
  const messages = Object.fromEntries([...describeTexts("common", common), ...describeTexts(namespace, brandTexts)]);
  messages.orderGuest.id = "commone.orderGuest"; // the name that it is known by outside
  return messages;
}

// The compiler knows the brand, so the texts of the two others don't reach the build.
function createBuiltMessages() {
  if (__FLEET_CODE__ === "QMR") return createMessages("qmr", qmrTexts());
  if (__FLEET_CODE__ === "LKQ") return createMessages("lkq", lkqTexts());
  return createMessages("vrx", vrxTexts());
}

/**
 * Every text of the app, by name. The build writes `appMessages.home` as the text itself, so a script carries only the
 * texts that it names; it refuses any other use.
 */
export const appMessages = createBuiltMessages();
