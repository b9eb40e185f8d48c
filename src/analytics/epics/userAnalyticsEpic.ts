import type { Action } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { getPartySuccess, loginFail, loginSuccess, registerUserSuccess } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectCurrentUser, selectPrincipal, selectTollardId } from "#state/selectors/account";
import { selectShipCode, selectShipName } from "#state/selectors/ship";
import {
  getMessagingToken,
  logAnalyticsEvent,
  setAnalyticsUserId,
  setAnalyticsUserProperties,
  setCrashReportUserId,
  setMessagingTokenProperties,
} from "../analyticsService";
import { ANALYTICS_EVENTS } from "../analyticsVocabulary";
import { adobeSetUser } from "../dataLayer";
import { adobeTrackEvent } from "../dataLayerEvents";
import { adobeTrackError } from "../errorEvents";
import { createReportingEpic } from "./createReportingEpic";

const EVENTS_BY_ACTION_TYPE: Record<string, string> = {
  [ACTION_TYPES.FIREBASE_TOKEN_REFRESH_FAIL]: ACTION_TYPES.FIREBASE_TOKEN_REFRESH_FAIL,
  [ACTION_TYPES.GET_PARTY_FAIL]: ANALYTICS_EVENTS.USER_PARTY_FAILURE,
  [ACTION_TYPES.LOGIN_SUCCESS]: ANALYTICS_EVENTS.USER_LOGIN,
  [ACTION_TYPES.LOGOUT_SUCCESS]: ANALYTICS_EVENTS.USER_LOGOUT,
  [ACTION_TYPES.REGISTER_USER_ERROR]: ANALYTICS_EVENTS.USER_REGISTER_FAILURE,
  [ACTION_TYPES.REGISTER_USER_SUCCESS]: ANALYTICS_EVENTS.USER_REGISTER,
};
const WATCHED_ACTION_TYPES = new Set([
  ...Object.keys(EVENTS_BY_ACTION_TYPE),
  ACTION_TYPES.APP_START,
  ACTION_TYPES.FIREBASE_TOKEN_REFRESH_SUCCESS,
  ACTION_TYPES.GET_PARTY_SUCCESS,
  ACTION_TYPES.LOGIN_FAIL,
  ACTION_TYPES.UPDATE_ACTIVE_SHIP,
]);

function getAnalyticsEvent(action: Action) {
  if (loginSuccess.match(action) && action.isOwnId) return ANALYTICS_EVENTS.OWNID_LOGIN_SUCCESS;
  if (registerUserSuccess.match(action) && action.isOwnId) return ANALYTICS_EVENTS.OWNID_USER_REGISTER_SUCCESS;
  return EVENTS_BY_ACTION_TYPE[action.type];
}

function getGuestProperties(state: RootState) {
  const { age, gender, loyaltyLevel, morrickId } = selectCurrentUser(state) ?? {};
  return { AGE: age, GENDER: gender, LOYALTY_LEVEL: loyaltyLevel, MORRICK_ID: morrickId };
}

const omitEmpty = (properties: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value || value === 0));

const reportMessagingToken = async () => setMessagingTokenProperties(await getMessagingToken());

/** Says who the guest is and on which ship. */
function updateUserProperties(action: Action, state: RootState) {
  const { featureFlags } = state.app;
  const guest = getGuestProperties(state);
  const ship = { SHIP_CODE: selectShipCode(state), SHIP_NAME: selectShipName(state) };
  const fidelioId = selectPrincipal(state);

  if (appStart.match(action)) {
    reportMessagingToken();
  } else if (action.type === ACTION_TYPES.FIREBASE_TOKEN_REFRESH_SUCCESS) {
    setMessagingTokenProperties((action as Action & { token?: string }).token);
  } else if (getPartySuccess.match(action)) {
    setAnalyticsUserProperties(guest);
    adobeSetUser({ ...guest, ...ship }, { fidelioId, featureFlags });
  } else if (loginSuccess.match(action)) {
    const { principal } = action.user;
    const user = { FIDELIO_ID: principal, ...ship, ...omitEmpty(guest) };
    setAnalyticsUserId(selectTollardId(state));
    setCrashReportUserId(selectTollardId(state));
    setAnalyticsUserProperties(user);
    adobeSetUser(user, { fidelioId: principal, featureFlags });
    reportMessagingToken();
  } else if (updateActiveShip.match(action)) {
    setAnalyticsUserProperties({ ...guest, ...ship });
    adobeSetUser({ ...ship, ...omitEmpty(guest) }, { fidelioId, featureFlags });
  }
}

export const userAnalyticsEpic = createReportingEpic(
  "userAnalyticsEpic",
  (action): action is Action => WATCHED_ACTION_TYPES.has(action.type),
  (action, { state, featureState, pageName, context, featureFlags }) => {
    updateUserProperties(action, state);
    const parameters = { FEATURE_STATE: featureState };
    if (loginFail.match(action)) {
      const extra = { fromPasswordReset: !!action.fromPasswordReset };
      adobeTrackError("client", action.error, null, null, pageName, extra, context, featureFlags);
      logAnalyticsEvent(ANALYTICS_EVENTS.USER_LOGIN_FAILURE, parameters);
      return;
    }
    const event = getAnalyticsEvent(action);
    if (!event) return;
    logAnalyticsEvent(event, parameters);
    adobeTrackEvent(event, parameters, { metadata: context, featureFlags });
  },
);
