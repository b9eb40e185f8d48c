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
  const chosen = useRef<readonly Tick[]>([]);
  const followed = useRef<readonly Tick[]>([]);
  useLayoutEffect(() => {
    const { guests } = selectFormValues(getState(), form) as { guests?: Tick[] };
    if (!guests || !party.length) return;
    // Whom one list leaves out, the next one may have again. Who has ticked somebody else meanwhile has done without them.
    if (guests !== followed.current) chosen.current = guests;
    const isSteady =
      guests.length === party.length && party.every(({ userID }, index) => userID === guests[index]?.userID);
    if (isSteady) return;
    followed.current = party.map(({ userID }) => chosen.current.find((tick) => tick.userID === userID) ?? { userID });
    dispatch(formActions.follow(form, "guests", followed.current));
  });
}
