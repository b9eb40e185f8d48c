import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction } from "#state/createFlatAction";
import type { ShorexPendingReservation } from "#state/types/excursions";

/** Excursion as returned by the server. */
export type TourResponse = Record<string, unknown>;

/** Requests the excursions for a date range. Converts ISO dates to the server's format, e.g. "20260512". */
export const fetchShorexByDateRange = createAction(
  "shorex/fetchByDateRange",
  ({ fromDate, toDate }: { fromDate?: string; toDate?: string }) => ({
    payload: { fromDate: fromDate?.replaceAll("-", ""), toDate: toDate?.replaceAll("-", "") },
  }),
);
export const fetchShorexByDateRangeSuccess = createAction<TourResponse[]>("shorex/fetchByDateRangeSuccess");
/** Triggers `shorexRangeFromScheduleEpic`. Without `precruiseCheck`, only on the ship's network. */
export const populateShorexFromSchedule = createAction<{ precruiseCheck?: boolean } | undefined>(
  "shorex/populateFromSchedule",
);
export const refreshShorexByDate = createAction<{ date?: string } & NonNullable<ForceOption>>(
  "shorex/refreshShorexByDate",
);
export const refreshShorexByDateSuccess = createFlatAction(
  ACTION_TYPES.REFRESH_SHOREX_BY_DATE_SUCCESS,
  ({ shorex, date }: { shorex: TourResponse[]; date: string }) => ({ shorex, date }),
);
export const refreshShorexSuccess = createAction<TourResponse[]>("shorex/refreshSuccess");
export const refreshShorexFailure = createAction<unknown>("shorex/refreshFailure");
export const getShorexByDepartureId = createFlatAction(
  ACTION_TYPES.GET_SHOREX_BY_DEPARTURE_ID,
  (departureID: string | number) => ({ departureID }),
);

interface ShorexReservationRequest extends Omit<ShorexPendingReservation, "pending" | "success"> {
  meetingPoint?: string;
}
export const startShorexReservation = createFlatAction(
  ACTION_TYPES.START_SHOREX_RESERVATION,
  (request: ShorexReservationRequest) =>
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
      "transactionId",
    ),
);

export const shorexClearErrors = createFlatAction(ACTION_TYPES.SHOREX_CLEAR_ERRORS);
/**
 * Dispatched when the ship has responded to a booking request, even with a rejection. The next request for this
 * departure then gets a new transaction id.
 */
export const endShorexTransaction = createAction(
  "shorex/endTransaction",
  (departureID: ShorexPendingReservation["departureID"] = 0) => ({ payload: departureID }),
);
export const shorexPendingClear = createFlatAction(ACTION_TYPES.SHOREX_PENDING_CLEAR);
