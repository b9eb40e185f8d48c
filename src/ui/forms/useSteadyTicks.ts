import { useLayoutEffect } from "react";
import { useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import { isSameValue } from "#forms/valuePath";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/shapes/account";

/** Fetched anew the party may have another order, or fewer members: the tick of a form's `guests` stays with its guest. */
export function useSteadyTicks(form: string, party: readonly PartyMember[]) {
  const { dispatch, getState } = useStore<RootState>();
  useLayoutEffect(() => {
    const { guests } = selectFormValues(getState(), form) as { guests?: { userID?: string }[] };
    if (!guests || !party.length) return;
    const ticks = party.map(({ userID }) => guests.find((tick) => tick.userID === userID) ?? { userID });
    if (!isSameValue(guests, ticks)) dispatch(formActions.follow(form, "guests", ticks));
  });
}
