import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";

type FieldErrors<Name extends string = string> = { [Field in Name]?: MessageDescriptor };

/** Returns only the fields that have an error. */
export const toFieldErrors = <Name extends string>(table: Record<Name, MessageDescriptor | false | undefined>) =>
  Object.fromEntries(Object.entries(table).filter(([, error]) => error)) as FieldErrors<Name>;

export const getMaxLengthError = (value: string | undefined, limit: number) =>
  (value?.length ?? 0) > limit && appMessages.inputTooLong;

/**
 * Returns the names of filled-in fields that are invalid, e.g. the expiration date of a stored passport. The step's
 * submit button is disabled until these fields are corrected, so their errors must be visible as soon as the form
 * opens. Flight fields are returned even if they are empty, because a stored flight must be complete.
 */
export const findFilledInvalidFields = (values: object, errors: Record<string, unknown> = {}) =>
  Object.entries(errors).flatMap(([name, error]) => {
    if (!(error as MessageDescriptor).id) return Object.keys(error as FieldErrors).map((field) => `${name}.${field}`);
    return (values as Record<string, unknown>)[name] ? name : [];
  });
