import { common } from "./common";
import { lkq } from "./lkq";
import { qmr } from "./qmr";
import type { MessageDescriptor } from "./types";
import { vrx } from "./vrx";

declare const __FLEET_CODE__: string;

type Texts = Record<string, string>;
type NameOfAll = keyof typeof common | (keyof typeof qmr & keyof typeof vrx & keyof typeof lkq);
type NameOfSome = Exclude<keyof typeof qmr | keyof typeof vrx | keyof typeof lkq, NameOfAll>;

/** Every brand has the first names; the others say at their use what shows without them. */
export type AppMessages = Record<NameOfAll, MessageDescriptor> & Partial<Record<NameOfSome, MessageDescriptor>>;

const describeTexts = (namespace: string, texts: Texts) =>
  Object.entries(texts).map(([name, defaultMessage]) => [name, { id: `${namespace}.${name}`, defaultMessage }]);

/** A brand's texts over the common ones. */
export function createMessages(namespace: string, brandTexts: Texts): AppMessages {
  const messages = Object.fromEntries([...describeTexts("common", common), ...describeTexts(namespace, brandTexts)]);
  messages.orderGuest.id = "commone.orderGuest"; // so it is known outside
  return messages;
}

// The build knows its brand, so the bundler drops the texts of the two others.
function createBuiltMessages() {
  if (__FLEET_CODE__ === "QMR") return createMessages("qmr", qmr);
  if (__FLEET_CODE__ === "LKQ") return createMessages("lkq", lkq);
  return createMessages("vrx", vrx);
}

/** Every text of the app, by name. */
export const appMessages = createBuiltMessages();
