import { createAsyncThunk } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { logApp } from "#core/loggers";
import type { RootState } from "#state/RootState";
import { isTokenExpired, selectRegisteredGuestToken } from "#state/selectors/account";
import { syncUserDataAndVerifyToken } from "../actions";
import { selectSsoRefreshToken } from "../selectors";

/**
 * Checks the account's tokens, and rejects if the guest must enter the password again. If only the registered guest's
 * token has expired, it is renewed in the background.
 */
export const validTokenCheck = createAsyncThunk("auth/validTokenCheck", (_: undefined, { dispatch, getState }) => {
  const state = getState() as RootState;
  const { expiration: guestExpiration } = selectRegisteredGuestToken(state);
  const { expiration: ssoExpiration } = selectSsoRefreshToken(state);
  const now = DateTime.now();
  logApp("Token expirations", now.toISO(), guestExpiration?.toISO(), ssoExpiration?.toISO());

  const throwTokenError = (reason: string) => {
    const error = new Error(reason);
    logApp("validTokenCheck", error);
    throw error;
  };
  if (!guestExpiration || !ssoExpiration) {
    return throwTokenError(`No registerGuestToken or ssoRefreshToken, schedule now (${now.toISO()})`);
  }
  if (isTokenExpired(state, ssoExpiration)) return throwTokenError("ssoRefreshToken expired, refreshing now");
  if (isTokenExpired(state, guestExpiration)) {
    logApp("registerGuestToken expired, sync user data");
    dispatch(syncUserDataAndVerifyToken());
  }
  return true;
});
