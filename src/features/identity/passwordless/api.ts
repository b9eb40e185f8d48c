import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { FLEET_CODE } from "#core/settings";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders } from "#net/headers";
import type { UserRecord } from "#state/types/account";
import { loginOwnId } from "../actions";
import { signInHeaders, signInPath, signInSuccessActions } from "../requests";
import { toAnalyticsError } from "../toAnalyticsError";
import type { OwnIdData, PasswordlessWidgetOptions } from "./client";
import { enrollmentActions } from "./enrollment";

/** Signs in with a token from the passwordless service instead of a password. */
const ownIdLoginEpic = createApiEpic({
  name: "ownIdLoginEpic",
  triggeringActions: [loginOwnId],
  type: "postJson",
  apiPath: signInPath,
  apiOptions: ({ payload }) => {
    const { jwtId, token, metadata } = payload.ownIdData as OwnIdData;
    return {
      headers: { ...signInHeaders, key: metadata.loginId },
      body: new URLSearchParams({ key: metadata.loginId, ownIdJwtId: jwtId, ownIdToken: token }).toString(),
      withNulls: true,
    };
  },
  cancellingActions: signInSuccessActions,
  successActionCreator: (user: UserRecord, state, action, dependencies) =>
    dependencies.authSuccessProcessor(action, state, dependencies, action.payload.options)(user),
  failureActionCreator: (error, _state, { payload: { form, type } }) => {
    logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_LOGIN_FAILURE, toAnalyticsError(error));
    window.ownid?.rerenderWidget(type as PasswordlessWidgetOptions["type"]);
    return formActions.stopSubmit(form, { _error: error });
  },
});

/** Loads the data that the app needs to offer the guest a passkey. */
const postLoginEnrollment = createApiEpic({
  name: "postLoginEnrollment",
  triggeringActions: [enrollmentActions.getPostLoginEnrollment],
  apiPath: fillPath("/authentication/v2.0.0/companyCode/:companyCode/ownId", { companyCode: FLEET_CODE }),
  apiOptions: ({ payload }) => ({ headers: { ...mobileHeaders, authToken: payload.token } }),
  options: { filter: ({ payload }) => !!payload.token },
  successActionCreator: (response: Record<string, unknown>) => enrollmentActions.postLoginEnrollmentSuccess(response),
  failureActionCreator: (error) => enrollmentActions.postLoginEnrollmentFailure(error),
});

export const epics = [ownIdLoginEpic, postLoginEnrollment];
