import { createAsyncThunk } from "@reduxjs/toolkit";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import type { ApiError } from "#core/ApiError";
import { flattenObject } from "#core/records";
import { FLEET_CODE } from "#core/settings";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { getNetworkApi } from "#net/NetworkApi";
import { selectNetworkState } from "#state/selectors/app";
import type { UserRecord } from "#state/types/account";
import { loginSimple, validateKeyCardAction } from "../actions";
import { replaceUnsendableLoginError, signInHeaders, signInPath, signInSuccessActions } from "../requests";
import { toAnalyticsError } from "../toAnalyticsError";

interface CardHolder {
  guestName?: string;
}

const getKeyCardValidationPath = (resBoardCC: string) =>
  fillPath("/authentication/v2.0.0/companyCode/:fleetCode/keyCard/validate/:resBoardCC", {
    fleetCode: FLEET_CODE,
    resBoardCC,
  });

/** Loads the cardholder's name. The card's code is called `resBoardCC`, because logs redact fields with that name. */
export const verifyResBoardCC = createAsyncThunk<CardHolder, { resBoardCC: string }, { rejectValue: ApiError }>(
  "verifyResBoardCC",
  async ({ resBoardCC }, { rejectWithValue }) => {
    try {
      return (await getNetworkApi().getJson(getKeyCardValidationPath(resBoardCC))) as CardHolder;
    } catch (caught) {
      const error = caught as ApiError;
      logAnalyticsEvent(ANALYTICS_EVENTS.SIMPLE_LOGIN_ERROR, toAnalyticsError(error));
      return rejectWithValue(error);
    }
  },
);

/**
 * Sends the same request as `verifyResBoardCC`, which the app uses instead. Nothing dispatches `validateKeyCardAction`.
 * Only its type is used, as the waiting flag of a scan.
 */
const validateKeyCard = createApiEpic({
  name: "validateKeyCard",
  triggeringActions: [validateKeyCardAction],
  apiPath: ({ payload }) => getKeyCardValidationPath(payload.resBoardCC),
  options: { filter: (_action, state) => selectNetworkState(state) === NETWORK_STATES.SHIP },
  successActionCreator: ({ guestName }: CardHolder, _state, { payload }) =>
    formActions.change(payload.form, "guestName", guestName),
});

const simpleLogin = createApiEpic({
  name: "simpleLogin",
  triggeringActions: [loginSimple],
  type: "postJson",
  apiPath: signInPath,
  apiOptions: ({ payload: { key, secret } }) => ({
    headers: { ...signInHeaders, "Client-Id": "keyCard", key, passphrase: secret },
    withNulls: true,
  }),
  cancellingActions: signInSuccessActions,
  waitingIdentifier: WAITING_FOR.LOGIN,
  successActionCreator: (user: UserRecord, state, action, dependencies) => {
    logAnalyticsEvent(ANALYTICS_EVENTS.SIMPLE_LOGIN_SUCCESS, flattenObject({ ...user }));
    return dependencies.authSuccessProcessor(action, state, dependencies)(user);
  },
  failureActionCreator: (error, _state, { payload: { form, secret } }) => {
    logAnalyticsEvent(ANALYTICS_EVENTS.SIMPLE_LOGIN_ERROR, toAnalyticsError(error));
    return formActions.stopSubmit(form, { _error: replaceUnsendableLoginError(error, "ZOVID-3006", secret) });
  },
});

export const epics = [validateKeyCard, simpleLogin];
