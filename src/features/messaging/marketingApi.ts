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
import { iterableTrackPushOpen } from "./actions";
import { marketingProfile } from "./model/marketingProfile";

/** Only the phone's app reports to the marketing service, and only when it has a key. */
const isConfigured = () => isNativePlatform() && !!settings.MARKETING_API_KEY;

const selectMarketingUserProfile = (state: RootState) =>
  marketingProfile({
    userId: selectTollardId(state),
    member: selectCurrentUser(state),
    contact: selectContactInfo(state),
    passes: selectBoardingPass(state),
  });

const hasEmail = (_action: unknown, state: RootState) =>
  isConfigured() && !!selectMarketingUserProfile(state)?.dataFields.email;

const withBody = (body: object): RequestOptions => ({
  body,
  config: { baseUrl: settings.MARKETING_BASE_URL, apiKey: settings.MARKETING_API_KEY },
});

/** The request itself, which carries the key, isn't logged. */
const logFailure =
  (name: string) =>
  ({ message, status }: ApiError) => {
    console.error(name, { message, status });
    return undefined;
  };

const phoneType = () => bridgeCore.getPlatform() || "unknown";

const iterableSyncUserEpic = createApiEpic({
  name: "iterableSyncUserEpic",
  type: "postIterableJson",
  triggeringActions: [loginSuccess, tokenVerifySuccess, appStart, appResume],
  apiPath: "/api/users/update",
  apiOptions: (_action, state) => withBody({ ...selectMarketingUserProfile(state), mergeNestedObjects: true }),
  options: { filter: hasEmail },
  failureActionCreator: logFailure("iterableSyncUserEpic"),
});

const iterableRegisterDeviceEpic = createApiEpic({
  name: "iterableRegisterDeviceEpic",
  type: "postIterableJson",
  triggeringActions: [loginSuccess, tokenVerifySuccess],
  apiPath: "/api/users/registerDeviceToken",
  apiOptions: async (_action, state) => {
    const userId = selectMarketingUserProfile(state)?.userId;
    const applicationName = settings.APP_BUNDLE_ID;
    const dataFields = { phoneType: phoneType(), appVersion: appVersion() || "unknown" };
    logApp("Iterable: Registering device", { userId, applicationName, ...dataFields });
    const token = await firebasePlugins.getToken();
    return withBody({ userId, device: { token, platform: "GCM", applicationName, dataFields } });
  },
  options: { filter: hasEmail },
  failureActionCreator: logFailure("iterableRegisterDeviceEpic"),
});

const iterableDisableDeviceEpic = createApiEpic({
  name: "iterableDisableDeviceEpic",
  type: "postIterableJson",
  triggeringActions: [logout],
  apiPath: "/api/users/disableDevice",
  apiOptions: async (_action, state) => {
    // Read before the sign-out clears it.
    const userId = selectMarketingUserProfile(state)?.userId;
    logApp("Iterable: Disabling device", { userId });
    return withBody({ userId, token: await firebasePlugins.getToken() });
  },
  options: { filter: (_action, state) => isConfigured() && !!selectMarketingUserProfile(state) },
  // Under the trigger's own name its end would pass for that of the sign-out, and the guest would be stored again.
  waitingIdentifier: "DISABLE_DEVICE",
  failureActionCreator: logFailure("iterableDisableDeviceEpic"),
});

const iterableTrackPushOpenEpic = createApiEpic({
  name: "iterableTrackPushOpenEpic",
  type: "postIterableJson",
  triggeringActions: [iterableTrackPushOpen],
  apiPath: "/api/events/trackPushOpen",
  apiOptions: ({ payload: { campaignId, templateId, messageId } }, state) => {
    const body = { userId: selectMarketingUserProfile(state)?.userId, campaignId, templateId, messageId };
    logApp("Iterable: Tracking push open", body);
    return withBody(body);
  },
  options: {
    filter: ({ payload: { campaignId, messageId } }, state) =>
      isConfigured() && !!selectMarketingUserProfile(state) && !!messageId && typeof campaignId === "number",
  },
  failureActionCreator: logFailure("Iterable: Track push open failed"),
});

export const marketingCalls = [
  iterableSyncUserEpic,
  iterableRegisterDeviceEpic,
  iterableDisableDeviceEpic,
  iterableTrackPushOpenEpic,
];
