import { useDispatch, useSelector } from "react-redux";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { selectParty, selectPrincipal } from "#state/selectors/account";
import type { PartyMember } from "#state/types/account";
import { useFormValues } from "#ui/hooks/useFormValues";
import { selectMustIncludeSelf } from "../selectors";

const FORM = FORM_NAMES.RESERVE_DINING;

/** Value of the `RESERVE_DINING` form that this hook reads and changes. */
export interface DinnerGuestValues {
  /** Ids of the party members who aren't joining the dinner. */
  left: readonly string[];
}

/** Returns the party members who are joining the dinner, and functions for changing them. */
export function useDinnerGuests() {
  const dispatch = useDispatch();
  const party = useSelector(selectParty);
  const principal = useSelector(selectPrincipal);
  const mustIncludeSelf = useSelector(selectMustIncludeSelf);
  const { left: absentGuestIds = [] } = useFormValues(FORM) as Partial<DinnerGuestValues>;
  const setAbsentGuestIds = (ids: string[]) => dispatch(formActions.change(FORM, "left", ids));

  const isJoining = ({ userID }: PartyMember) => !absentGuestIds.includes(userID);
  /** Whether this is the signed-in guest, who must join their own reservation on most ships. */
  const isRequired = ({ userID }: PartyMember) => mustIncludeSelf && userID === principal;
  const guests = party.filter(isJoining);

  const toggleGuest = (guest: PartyMember) => {
    if (!isJoining(guest)) setAbsentGuestIds(absentGuestIds.filter((id) => id !== guest.userID));
    // At least one guest must stay selected.
    else if (guests.length > 1) setAbsentGuestIds([...absentGuestIds, guest.userID]);
  };
  return { party, guests, isJoining, isRequired, toggleGuest };
}
