import { appMessages } from "./appMessages";
import type { MessageDescriptor } from "./types";

const messages = new Map<string, MessageDescriptor>(Object.entries(appMessages));

/** A text whose name comes with data or is put together, such as a meal's. Who asks shows something else without it. */
export const findMessage = (name: string) => messages.get(name);
