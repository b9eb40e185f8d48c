/** The typed address when it isn't one of those that the guest has already, in whatever letter case; else "". */
export function newEmailAddress(typed = "", known: readonly (string | undefined)[] = []) {
  const isKnown = known.some((address) => address?.toLowerCase() === typed.trim().toLowerCase());
  return isKnown ? "" : typed.trim();
}
