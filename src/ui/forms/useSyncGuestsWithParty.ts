import { useLayoutEffect, useRef } from "react";
import { useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";

interface GuestSelection {
  userID?: string;
}

/**
 * Keeps the same guests selected in a form when the party is loaded again. The new list may have fewer members, or a
 * different order.
 */
export function useSyncGuestsWithParty(form: string, party: readonly PartyMember[]) {
  const { dispatch, getState } = useStore<RootState>();
  const chosenGuests = useRef<readonly GuestSelection[]>([]);
  const lastSyncedGuests = useRef<readonly GuestSelection[]>([]);
  useLayoutEffect(() => {
    const { guests } = selectFormValues(getState(), form) as { guests?: GuestSelection[] };
    if (!guests || !party.length) return;
    // A guest may be missing from one list and return in the next, so remember who was selected. But if the selection
    // has changed in the meantime, don't reselect the returning guest. Some tours have one price for the whole party,
    // and selecting a second guest would charge that price twice.
    if (guests !== lastSyncedGuests.current) chosenGuests.current = guests;
    const isInSync =
      guests.length === party.length && party.every(({ userID }, index) => userID === guests[index]?.userID);
    if (isInSync) return;
    lastSyncedGuests.current = party.map(
      ({ userID }) => chosenGuests.current.find((guest) => guest.userID === userID) ?? { userID },
    );
    dispatch(formActions.follow(form, "guests", lastSyncedGuests.current));
  });
}
