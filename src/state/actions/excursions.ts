import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { plainCreator } from "../plainCreator";
import type { PartyMember, ScheduleDay, ScheduleItem } from "../shapes/account";
import type { Excursion } from "../shapes/excursions";

export const getPreCruiseExcursionsAction = plainCreator(ACTION_TYPES.GET_PRE_CRUISE_EXCURSIONS);
export const getPreCruiseItineraryAction = plainCreator(ACTION_TYPES.GET_PRE_CRUISE_ITINERARY);
export const setSelectedShorexIndex = plainCreator(ACTION_TYPES.SET_SELECTED_SHOREX_INDEX, (index: number) => ({
  index,
}));

interface ShorexAnswer {
  departureID?: string | number;
  /** What was asked for, as the schedule will tell it. */
  request?: ScheduleItem;
  reservationID?: string | number;
  responseStatus?: { requestStatus?: string };
  ticketId?: string;
  userScheduleForDay?: ScheduleDay;
  error?: unknown;
  response?: unknown;
}
export const shorexReservationSuccessOnship = plainCreator(
  ACTION_TYPES.SHOREX_RESERVATION_SUCCESS_ONSHIP,
  (answer: ShorexAnswer) => pick(answer, "departureID", "request"),
);
/** The ship has answered a booking that was made off the ship. */
export const shorexReservationSuccessOffship = plainCreator(
  ACTION_TYPES.SHOREX_RESERVATION_SUCCESS_OFFSHIP,
  (answer: ShorexAnswer) =>
    pick(answer, "departureID", "reservationID", "responseStatus", "ticketId", "userScheduleForDay"),
);
export const shorexReservationFailure = plainCreator(ACTION_TYPES.SHOREX_RESERVATION_FAILURE, (answer: ShorexAnswer) =>
  pick(answer, "departureID", "error", "response", "ticketId"),
);

interface ShorexCancellation {
  cancelledGuests: PartyMember[];
  excursion: Partial<Excursion>;
  guestItemIds: string[];
  totalRefund: number;
}
export const startShorexBookingCancellation = plainCreator(
  ACTION_TYPES.START_SHOREX_BOOKING_CANCELLATION,
  (cancellation: ShorexCancellation) =>
    pick(cancellation, "cancelledGuests", "excursion", "guestItemIds", "totalRefund"),
);

export const getShorexTicket = createAction("getShorexTicket");
