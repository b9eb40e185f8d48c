import { hasText } from "#core/fieldChecks";
import { stateList } from "./stateList";

/**
 * Whether the state is missing in a billing address. A state that was copied from the home address may not be in the
 * list of American states, e.g. "Washington" instead of "WA". The select field is empty then.
 */
export const isBillingStateMissing = (country?: string, state?: string) =>
  !hasText(state) || (country === "us" && !stateList.some(({ value }) => value === state));
