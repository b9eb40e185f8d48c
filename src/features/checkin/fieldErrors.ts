import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";

export type Errors<Name extends string = string> = { [Field in Name]?: MessageDescriptor };

/** Of a table of all fields those that have an error. */
export const keepErrors = <Name extends string>(table: Record<Name, MessageDescriptor | false | undefined>) =>
  Object.fromEntries(Object.entries(table).filter(([, error]) => error)) as Errors<Name>;

export const tooLong = (value: string | undefined, limit: number) =>
  (value?.length ?? 0) > limit && appMessages.inputTooLong;
