import { defer, map } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { FLEET_CODE } from "#core/settings";
import type { EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { mobileHeaders } from "#net/headers";
import type { RequestOptions } from "#net/RequestOptions";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectNextBooking } from "#state/selectors/bookings";
import { keepCheckinOfBooking } from "#state/selectors/checkin";
import type { CheckinState } from "#state/types/checkin";
import { type Checkin, toCheckin } from "./record";
import { selectOlciSelectedGuest } from "./selectors";

// Paths, options and helpers for the check-in's server calls.

/**
 * Returns an error without the details of its request. Request headers contain secrets, which must not end up in
 * actions, forms or logs.
 */
export const omitRequestDetails = ({ name, message, status, statusText, data }: ApiError) => ({
  name,
  message,
  status,
  statusText,
  data,
});

/** Returns the country from the guest's account, or "US" if the account has none. */
const getUserCountryCode = (state: RootState) => selectUserDetails(state).countryCode || "US";

export const getCheckinPath = (bookingNumber: string | undefined, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/country/:countryCode", {
    fleetCode: FLEET_CODE,
    bookingNumber,
    countryCode: getUserCountryCode(state),
  });

export const getNextBookingCheckinPath = (state: RootState) =>
  getCheckinPath(selectNextBooking(state)?.bookingNumber, state);

export const getPayerPath = (checkin: Checkin, state: RootState) =>
  `${getCheckinPath(checkin.record.bookingNumber, state)}/payer`;

/** Unlike the other check-in paths, this one contains "countryCode" instead of "country". */
export const getCoveragePath = (checkin: Checkin, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/countryCode/:countryCode/covered", {
    fleetCode: FLEET_CODE,
    bookingNumber: checkin.record.bookingNumber,
    countryCode: getUserCountryCode(state),
  });

/** Options for fetching the check-in. Null values are kept, because a save sends the whole record back. */
export const checkinRequestOptions: RequestOptions = { headers: mobileHeaders, withNulls: true };

/** Fetches the server's current check-in. Emits undefined if the response contains no record for the next booking. */
export const fetchCheckin = (state: RootState, { getJson }: EpicDependencies) =>
  defer(() => getJson(getNextBookingCheckinPath(state), checkinRequestOptions)).pipe(
    map((response) => {
      const olci = keepCheckinOfBooking((response ?? {}) as CheckinState, selectNextBooking(state));
      const checkin = toCheckin(olci, selectOlciSelectedGuest(state));
      return checkin.record.bookingNumber ? checkin : undefined;
    }),
  );
