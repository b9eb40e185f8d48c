import { ACTION_TYPES } from "#core/actionTypes";
import {
  getPartyFail,
  getPartySuccess,
  loginFail,
  loginSuccess,
  logoutSuccess,
  registerUserError,
  registerUserSuccess,
} from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { updateActiveShip } from "#state/actions/ship";
import { createFlatAction } from "#state/createFlatAction";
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
import { createReportingEpic, on, type ReportContext } from "./createReportingEpic";

const firebaseTokenRefreshFail = createFlatAction(ACTION_TYPES.FIREBASE_TOKEN_REFRESH_FAIL);
const firebaseTokenRefreshSuccess = createFlatAction(ACTION_TYPES.FIREBASE_TOKEN_REFRESH_SUCCESS, (token?: string) => ({
  token,
}));

/** Reports the guest's sign-in, registration and party, and updates the guest's data in the analytics services. */
export const userAnalyticsEpic = createReportingEpic(
  "userAnalyticsEpic",
  on(appStart.match, reportMessagingToken),
  on(firebaseTokenRefreshSuccess.match, ({ token }) => setMessagingTokenProperties(token)),
  on(firebaseTokenRefreshFail.match, ({ type }, reportContext) => reportUserEvent(type, reportContext)),

  on(loginSuccess.match, ({ user, isOwnId }, reportContext) => {
    identifyGuest(user.principal, reportContext.state);
    reportMessagingToken();
    reportUserEvent(isOwnId ? ANALYTICS_EVENTS.OWNID_LOGIN_SUCCESS : ANALYTICS_EVENTS.USER_LOGIN, reportContext);
  }),
  on(loginFail.match, ({ error, fromPasswordReset }, { featureState, pageName, context, featureFlags }) => {
    const extra = { fromPasswordReset: !!fromPasswordReset };
    adobeTrackError("client", error, null, null, pageName, extra, context, featureFlags);
    logAnalyticsEvent(ANALYTICS_EVENTS.USER_LOGIN_FAILURE, { FEATURE_STATE: featureState });
  }),
  on(logoutSuccess.match, (_action, reportContext) => reportUserEvent(ANALYTICS_EVENTS.USER_LOGOUT, reportContext)),

  on(registerUserSuccess.match, ({ isOwnId }, reportContext) =>
    reportUserEvent(
      isOwnId ? ANALYTICS_EVENTS.OWNID_USER_REGISTER_SUCCESS : ANALYTICS_EVENTS.USER_REGISTER,
      reportContext,
    ),
  ),
  on(registerUserError.match, (_action, reportContext) =>
    reportUserEvent(ANALYTICS_EVENTS.USER_REGISTER_FAILURE, reportContext),
  ),

  on(getPartySuccess.match, (_action, { state }) => {
    const guest = getGuestProperties(state);
    setAnalyticsUserProperties(guest);
    setDataLayerUser({ ...guest, ...getShipProperties(state) }, state);
  }),
  on(getPartyFail.match, (_action, reportContext) =>
    reportUserEvent(ANALYTICS_EVENTS.USER_PARTY_FAILURE, reportContext),
  ),
  on(updateActiveShip.match, (_action, { state }) => {
    const guest = getGuestProperties(state);
    const ship = getShipProperties(state);
    setAnalyticsUserProperties({ ...guest, ...ship });
    setDataLayerUser({ ...ship, ...omitEmpty(guest) }, state);
  }),
);

async function reportMessagingToken() {
  setMessagingTokenProperties(await getMessagingToken());
}

function reportUserEvent(eventName: string, { featureState, context, featureFlags }: ReportContext) {
  const parameters = { FEATURE_STATE: featureState };
  logAnalyticsEvent(eventName, parameters);
  adobeTrackEvent(eventName, parameters, { metadata: context, featureFlags });
}

function identifyGuest(fidelioId: string | undefined, state: RootState) {
  const user = { FIDELIO_ID: fidelioId, ...getShipProperties(state), ...omitEmpty(getGuestProperties(state)) };
  setAnalyticsUserId(selectTollardId(state));
  setCrashReportUserId(selectTollardId(state));
  setAnalyticsUserProperties(user);
  adobeSetUser(user, { fidelioId, featureFlags: state.app.featureFlags });
}

const setDataLayerUser = (user: Record<string, unknown>, state: RootState) =>
  adobeSetUser(user, { fidelioId: selectPrincipal(state), featureFlags: state.app.featureFlags });

function getGuestProperties(state: RootState) {
  const { age, gender, loyaltyLevel, morrickId } = selectCurrentUser(state) ?? {};
  return { AGE: age, GENDER: gender, LOYALTY_LEVEL: loyaltyLevel, MORRICK_ID: morrickId };
}

const getShipProperties = (state: RootState) => ({
  SHIP_CODE: selectShipCode(state),
  SHIP_NAME: selectShipName(state),
});

const omitEmpty = (properties: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value || value === 0));
