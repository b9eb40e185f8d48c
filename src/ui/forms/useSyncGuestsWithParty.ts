import { useLayoutEffect, useRef } from "react";
import { useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";

interface GuestSelection {
  userID?: string;
}

/** Fetched anew the party may have another order, or fewer members: the tick of a form's `guests` stays with its guest. */
export function useSyncGuestsWithParty(form: string, party: readonly PartyMember[]) {
  const { dispatch, getState } = useStore<RootState>();
  const chosenGuests = useRef<readonly GuestSelection[]>([]);
  const lastSyncedGuests = useRef<readonly GuestSelection[]>([]);
  useLayoutEffect(() => {
    const { guests } = selectFormValues(getState(), form) as { guests?: GuestSelection[] };
    if (!guests || !party.length) return;
    // Whom one list leaves out, the next one may have again. Who has ticked somebody else meanwhile has done without them.
    if (guests !== lastSyncedGuests.current) chosenGuests.current = guests;
    const isSteady =
      guests.length === party.length && party.every(({ userID }, index) => userID === guests[index]?.userID);
    if (isSteady) return;
    lastSyncedGuests.current = party.map(
      ({ userID }) => chosenGuests.current.find((guest) => guest.userID === userID) ?? { userID },
    );
    dispatch(formActions.follow(form, "guests", lastSyncedGuests.current));
  });
}
