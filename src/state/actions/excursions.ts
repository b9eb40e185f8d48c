import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { createFlatAction } from "../createFlatAction";
import type { ExcursionItem, PartyMember, ScheduleDay } from "../types/account";
import type { Excursion } from "../types/excursions";

export const getPreCruiseExcursionsAction = createFlatAction(ACTION_TYPES.GET_PRE_CRUISE_EXCURSIONS);
export const getPreCruiseItineraryAction = createFlatAction(ACTION_TYPES.GET_PRE_CRUISE_ITINERARY);
export const setSelectedShorexIndex = createFlatAction(ACTION_TYPES.SET_SELECTED_SHOREX_INDEX, (index: number) => ({
  index,
}));

interface ShorexResponse {
  departureID?: string | number;
  /** The requested excursion, in the format of the guest's schedule. */
  request?: ExcursionItem;
  reservationID?: string | number;
  responseStatus?: { requestStatus?: string };
  ticketId?: string;
  userScheduleForDay?: ScheduleDay;
  error?: unknown;
  response?: unknown;
}
export const shorexReservationSuccessOnship = createFlatAction(
  ACTION_TYPES.SHOREX_RESERVATION_SUCCESS_ONSHIP,
  (response: ShorexResponse) => pick(response, "departureID", "request"),
);
/** Dispatched when the ship has confirmed a pending booking. */
export const shorexReservationSuccessOffship = createFlatAction(
  ACTION_TYPES.SHOREX_RESERVATION_SUCCESS_OFFSHIP,
  (response: ShorexResponse) =>
    pick(response, "departureID", "reservationID", "responseStatus", "ticketId", "userScheduleForDay"),
);
export const shorexReservationFailure = createFlatAction(
  ACTION_TYPES.SHOREX_RESERVATION_FAILURE,
  (response: ShorexResponse) => pick(response, "departureID", "error", "response", "ticketId"),
);

interface ShorexCancellation {
  cancelledGuests: PartyMember[];
  excursion: Partial<Excursion>;
  guestItemIds: string[];
  totalRefund: number;
}
export const startShorexBookingCancellation = createFlatAction(
  ACTION_TYPES.START_SHOREX_BOOKING_CANCELLATION,
  (cancellation: ShorexCancellation) =>
    pick(cancellation, "cancelledGuests", "excursion", "guestItemIds", "totalRefund"),
);

export const getShorexTicket = createAction("getShorexTicket");
