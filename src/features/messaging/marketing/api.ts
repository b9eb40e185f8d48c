import type { ApiError } from "#core/ApiError";
import { logApp } from "#core/loggers";
import { appVersion, settings } from "#core/settings";
import { bridgeCore, isNativePlatform } from "#native/bridge";
import { firebasePlugins } from "#native/firebasePlugins";
import { createApiEpic } from "#net/createApiEpic";
import type { RequestOptions } from "#net/RequestOptions";
import { loginSuccess, logout, tokenVerifySuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { selectBoardingPass, selectContactInfo, selectCurrentUser, selectTollardId } from "#state/selectors/account";
import { iterableTrackPushOpen } from "../actions";
import { buildMarketingProfile } from "./buildMarketingProfile";

/** Only the phone app sends data to the marketing service, and only if it has an API key. */
const isMarketingConfigured = () => isNativePlatform() && !!settings.MARKETING_API_KEY;

const selectMarketingUserProfile = (state: RootState) =>
  buildMarketingProfile({
    userId: selectTollardId(state),
    member: selectCurrentUser(state),
    contact: selectContactInfo(state),
    passes: selectBoardingPass(state),
  });

const canSyncMarketingProfile = (_action: unknown, state: RootState) =>
  isMarketingConfigured() && !!selectMarketingUserProfile(state)?.dataFields.email;

const buildMarketingRequest = (body: object): RequestOptions => ({
  body,
  config: { baseUrl: settings.MARKETING_BASE_URL, apiKey: settings.MARKETING_API_KEY },
});

/** Logs a failed request without its options, which contain the API key. */
const createFailureLogger =
  (name: string) =>
  ({ message, status }: ApiError) => {
    console.error(name, { message, status });
    return undefined;
  };

const getPhoneType = () => bridgeCore.getPlatform() || "unknown";

const iterableSyncUserEpic = createApiEpic({
  name: "iterableSyncUserEpic",
  type: "postIterableJson",
  triggeringActions: [loginSuccess, tokenVerifySuccess, appStart, appResume],
  apiPath: "/api/users/update",
  apiOptions: (_action, state) =>
    buildMarketingRequest({ ...selectMarketingUserProfile(state), mergeNestedObjects: true }),
  options: { filter: canSyncMarketingProfile, triggeredBy: "app" },
  failureActionCreator: createFailureLogger("iterableSyncUserEpic"),
});

const iterableRegisterDeviceEpic = createApiEpic({
  name: "iterableRegisterDeviceEpic",
  type: "postIterableJson",
  triggeringActions: [loginSuccess, tokenVerifySuccess],
  apiPath: "/api/users/registerDeviceToken",
  apiOptions: async (_action, state) => {
    const userId = selectMarketingUserProfile(state)?.userId;
    const applicationName = settings.APP_BUNDLE_ID;
    const dataFields = { phoneType: getPhoneType(), appVersion: appVersion() || "unknown" };
    logApp("Iterable: Registering device", { userId, applicationName, ...dataFields });
    const token = await firebasePlugins.getToken();
    return buildMarketingRequest({ userId, device: { token, platform: "GCM", applicationName, dataFields } });
  },
  options: { filter: canSyncMarketingProfile, triggeredBy: "app" },
  failureActionCreator: createFailureLogger("iterableRegisterDeviceEpic"),
});

const iterableDisableDeviceEpic = createApiEpic({
  name: "iterableDisableDeviceEpic",
  type: "postIterableJson",
  triggeringActions: [logout],
  apiPath: "/api/users/disableDevice",
  apiOptions: async (_action, state) => {
    // Read the id before the sign-out removes it from the state.
    const userId = selectMarketingUserProfile(state)?.userId;
    logApp("Iterable: Disabling device", { userId });
    return buildMarketingRequest({ userId, token: await firebasePlugins.getToken() });
  },
  options: {
    filter: (_action, state) => isMarketingConfigured() && !!selectMarketingUserProfile(state),
    triggeredBy: "app",
  },
  // By default, this request would set the waiting flag for `logout`. The sign-out would then seem complete as soon as
  // this request ends, and the guest's data would be stored again.
  waitingIdentifier: "DISABLE_DEVICE",
  failureActionCreator: createFailureLogger("iterableDisableDeviceEpic"),
});

const iterableTrackPushOpenEpic = createApiEpic({
  name: "iterableTrackPushOpenEpic",
  type: "postIterableJson",
  triggeringActions: [iterableTrackPushOpen],
  apiPath: "/api/events/trackPushOpen",
  apiOptions: ({ payload: { campaignId, templateId, messageId } }, state) => {
    const body = { userId: selectMarketingUserProfile(state)?.userId, campaignId, templateId, messageId };
    logApp("Iterable: Tracking push open", body);
    return buildMarketingRequest(body);
  },
  options: {
    filter: ({ payload: { campaignId, messageId } }, state) =>
      isMarketingConfigured() && !!selectMarketingUserProfile(state) && !!messageId && typeof campaignId === "number",
    triggeredBy: "app",
  },
  failureActionCreator: createFailureLogger("Iterable: Track push open failed"),
});

export const marketingCalls = [
  iterableSyncUserEpic,
  iterableRegisterDeviceEpic,
  iterableDisableDeviceEpic,
  iterableTrackPushOpenEpic,
];
