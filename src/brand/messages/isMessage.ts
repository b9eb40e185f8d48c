/*
 * Recognizes message descriptors among values of unknown type, by their two keys.
 */
import type { MessageDescriptor } from "./types";

/**
 * `in` throws on primitives, so `Object()` wraps them first; null and undefined become an empty
 * object and give false. Only the presence of the keys is checked, not the type of their values.
 */
export const isMessage = (value: unknown): value is MessageDescriptor =>
  "id" in Object(value) && "defaultMessage" in Object(value);
