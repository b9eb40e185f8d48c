import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";

type FieldErrors<Name extends string = string> = { [Field in Name]?: MessageDescriptor };

/** Of a table of all fields those that have an error. */
export const toFieldErrors = <Name extends string>(table: Record<Name, MessageDescriptor | false | undefined>) =>
  Object.fromEntries(Object.entries(table).filter(([, error]) => error)) as FieldErrors<Name>;

export const getMaxLengthError = (value: string | undefined, limit: number) =>
  (value?.length ?? 0) > limit && appMessages.inputTooLong;

/**
 * What is on file but doesn't do any more, such as a passport that has expired. The step's button rests until it is
 * mended, so its field must say so before the guest has been there. Of a flight on file nothing may be missing either.
 */
export const findFilledInvalidFields = (values: object, errors: Record<string, unknown> = {}) =>
  Object.entries(errors).flatMap(([name, error]) => {
    if (!(error as MessageDescriptor).id) return Object.keys(error as FieldErrors).map((field) => `${name}.${field}`);
    return (values as Record<string, unknown>)[name] ? name : [];
  });
