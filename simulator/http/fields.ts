import { badRequest } from "./HttpError";

/** Returns a request field that must be a string. Throws if it is missing or empty. */
export function requireString(fields: Record<string, unknown>, name: string): string {
  const value = fields[name];
  if (typeof value !== "string" || !value.trim()) throw badRequest(`${name} is missing`);
  return value;
}
