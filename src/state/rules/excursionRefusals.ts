import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";

/** Why the ship refuses to book an excursion, by its code. */
export const excursionRefusals: Record<string, MessageDescriptor> = {
  11100: appMessages.excursionBookingNoSpaceLeft,
  11102: appMessages.excursionBookingNoSpaceLeft,
  11104: appMessages.excursionBookingNoSpaceLeft,
  11200: appMessages.excursionBookingTooClose,
  11201: appMessages.excursionAlreadyBooked,
  11300: appMessages.excursionBookingNotCompleted,
  11301: appMessages.excursionBookingNotCompleted,
};
