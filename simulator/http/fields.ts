import { badRequest } from "./HttpError";

/** A field that a request must bring, as text. */
export function requireString(fields: Record<string, unknown>, name: string): string {
  const value = fields[name];
  if (typeof value !== "string" || !value.trim()) throw badRequest(`${name} is missing`);
  return value;
}
