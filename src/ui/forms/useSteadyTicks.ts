import { useLayoutEffect, useRef } from "react";
import { useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/shapes/account";

interface Tick {
  userID?: string;
}

/** Fetched anew the party may have another order, or fewer members: the tick of a form's `guests` stays with its guest. */
export function useSteadyTicks(form: string, party: readonly PartyMember[]) {
  const { dispatch, getState } = useStore<RootState>();
  // Whom one list leaves out, the next one may have again.
  const known = useRef(new Map<string | undefined, Tick>());
  useLayoutEffect(() => {
    const { guests } = selectFormValues(getState(), form) as { guests?: Tick[] };
    if (!guests || !party.length) return;
    for (const tick of guests) known.current.set(tick.userID, tick);
    const isSteady =
      guests.length === party.length && party.every(({ userID }, index) => userID === guests[index]?.userID);
    if (isSteady) return;
    const ticks = party.map(({ userID }) => known.current.get(userID) ?? { userID });
    dispatch(formActions.follow(form, "guests", ticks));
  });
}
