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

/** The app's messages by name. Some exist only for certain brands, so code that uses them needs a fallback. */
export type AppMessages = Record<NameOfAll, MessageDescriptor> & Partial<Record<NameOfSome, MessageDescriptor>>;

type Texts = Record<string, string>;

const createDescriptorEntries = (namespace: string, texts: Texts) =>
  Object.entries(texts).map(([name, defaultMessage]) => [name, { id: `${namespace}.${name}`, defaultMessage }]);

/** Merges the common texts with a brand's texts, which take precedence. */
export function createMessages(namespace: string, brandTexts: Texts): AppMessages {
  const messages = Object.fromEntries([
    ...createDescriptorEntries("common", common),
    ...createDescriptorEntries(namespace, brandTexts),
  ]);
  messages.orderGuest.id = "commone.orderGuest"; // other systems know the message by this misspelled id
  return messages;
}

// `__FLEET_CODE__` is a constant at build time, so the build leaves out the other brands' texts.
function createBuiltMessages() {
  if (__FLEET_CODE__ === "QMR") return createMessages("qmr", qmrTexts());
  if (__FLEET_CODE__ === "LKQ") return createMessages("lkq", lkqTexts());
  return createMessages("vrx", vrxTexts());
}

/**
 * All messages of the app, by name. The build replaces e.g. `appMessages.home` with the message itself, so each chunk
 * contains only the messages that it uses. If code uses `appMessages` in another way, the build fails.
 */
export const appMessages = createBuiltMessages();
