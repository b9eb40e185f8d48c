import { appMessages } from "#brand/messages/appMessages";
import { getSelectedGuestIds } from "./waitlistRules";

export const MAX_WAITLIST_GUESTS = 8;

export interface WaitlistFormValues {
  /** Keys are "guest_" followed by the guest's id. Values are true for selected guests. */
  selectedGuests?: Record<string, boolean>;
  tablePreference?: string;
  adaTable?: boolean;
  /** Fields for finding guests from another cabin. */
  VIRTUAL_QUEUE_ADD_GUESTS?: { roomNumber?: string; lastName?: string };
}

export function validateWaitlistForm({ selectedGuests, tablePreference }: WaitlistFormValues) {
  const count = getSelectedGuestIds(selectedGuests).length;
  return {
    ...(!count && { _error: appMessages.waitlistErrorNoGuestsSelected }),
    ...(count > MAX_WAITLIST_GUESTS && { _error: appMessages.waitlistErrorTooManyGuests }),
    ...(!tablePreference && { tablePreference: appMessages.waitlistErrorNoTablePreference }),
  };
}
