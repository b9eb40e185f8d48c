import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { plainCreator, withError } from "../plainCreator";
import type { PartyMember, ScheduleDay } from "../shapes/account";
import type { Excursion, ShorexPendingReservation } from "../shapes/excursions";
import type { Force } from "./Force";

/** An excursion as the server sends it. */
export type Tour = Record<string, unknown>;

export const getPreCruiseExcursionsAction = plainCreator(ACTION_TYPES.GET_PRE_CRUISE_EXCURSIONS);
export const getPreCruiseItineraryAction = plainCreator(ACTION_TYPES.GET_PRE_CRUISE_ITINERARY);
/** ISO dates; the server takes them without dashes. */
export const fetchShorexByDateRange = createAction(
  "shorex/fetchByDateRange",
  ({ fromDate, toDate }: { fromDate?: string; toDate?: string }) => ({
    payload: { fromDate: fromDate?.replaceAll("-", ""), toDate: toDate?.replaceAll("-", "") },
  }),
);
export const fetchShorexByDateRangeSuccess = createAction<Tour[]>("shorex/fetchByDateRangeSuccess");
export const populateShorexFromSchedule = createAction<{ precruiseCheck?: boolean } | undefined>(
  "shorex/populateFromSchedule",
);
export const refreshShorexByDate = createAction<{ date?: string } & NonNullable<Force>>("shorex/refreshShorexByDate");
export const refreshShorexByDateSuccess = plainCreator(
  ACTION_TYPES.REFRESH_SHOREX_BY_DATE_SUCCESS,
  ({ shorex, date }: { shorex: Tour[]; date: string }) => ({ shorex, date }),
);
export const refreshShorexSuccess = createAction<Tour[]>("shorex/refreshSuccess");
export const refreshShorexFailure = createAction<unknown>("shorex/refreshFailure");
export const getShorexByDepartureId = plainCreator(
  ACTION_TYPES.GET_SHOREX_BY_DEPARTURE_ID,
  (departureID: string | number) => ({ departureID }),
);
export const setSelectedShorexIndex = plainCreator(ACTION_TYPES.SET_SELECTED_SHOREX_INDEX, (index: number) => ({
  index,
}));

interface ShorexRequest extends Omit<ShorexPendingReservation, "pending" | "success"> {
  meetingPoint?: string;
}
export const startShorexReservation = plainCreator(ACTION_TYPES.START_SHOREX_RESERVATION, (request: ShorexRequest) =>
  pick(
    request,
    "departureID",
    "dep",
    "departureTime",
    "guestNames",
    "meetingPoint",
    "selectedGuests",
    "surchargeAmount",
    "totalPrice",
  ),
);

interface ShorexAnswer {
  departureID?: string | number;
  reservationID?: string | number;
  responseStatus?: { requestStatus?: string };
  ticketId?: string;
  userScheduleForDay?: ScheduleDay;
  error?: unknown;
  response?: unknown;
}
export const shorexReservationSuccessOnship = plainCreator(
  ACTION_TYPES.SHOREX_RESERVATION_SUCCESS_ONSHIP,
  (answer: ShorexAnswer) => pick(answer, "departureID"),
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
export const shorexClearErrors = plainCreator(ACTION_TYPES.SHOREX_CLEAR_ERRORS);
export const shorexPendingClear = plainCreator(ACTION_TYPES.SHOREX_PENDING_CLEAR);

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
export const shorexBookingCancellationSuccess = plainCreator(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_SUCCESS,
  (response: unknown) => ({ response }),
);
export const shorexBookingCancellationFailure = plainCreator(
  ACTION_TYPES.SHOREX_BOOKING_CANCELLATION_FAILURE,
  withError,
);

export const getShorexTicket = createAction("getShorexTicket");
