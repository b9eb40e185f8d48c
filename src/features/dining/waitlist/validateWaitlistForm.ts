import { appMessages } from "#brand/messages/appMessages";
import { tickedGuests } from "../model/waitlist";

export const MOST_GUESTS = 8;

export interface WaitlistValues {
  /** "guest_" and the guest's id, true when ticked. */
  selectedGuests?: Record<string, boolean>;
  tablePreference?: string;
  adaTable?: boolean;
  /** Whom the guest looks for in another cabin. */
  VIRTUAL_QUEUE_ADD_GUESTS?: { roomNumber?: string; lastName?: string };
}

export function validateWaitlistForm({ selectedGuests, tablePreference }: WaitlistValues) {
  const count = tickedGuests(selectedGuests).length;
  return {
    ...(!count && { _error: appMessages.waitlistErrorNoGuestsSelected }),
    ...(count > MOST_GUESTS && { _error: appMessages.waitlistErrorTooManyGuests }),
    ...(!tablePreference && { tablePreference: appMessages.waitlistErrorNoTablePreference }),
  };
}
