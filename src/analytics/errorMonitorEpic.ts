import type { ApiError } from "#core/ApiError";
import { redactCredentials } from "#core/redactCredentials";
import { FLEET_CODE } from "#core/settings";
import { createApiEpic } from "#net/createApiEpic";
import { jsonHeaders } from "#net/headers";
import { epicError } from "#state/actions/errors";
import type { RootState } from "#state/RootState";
import { selectPrincipal, selectTollardId, selectUserDetails } from "#state/selectors/account";
import { selectNextBooking } from "#state/selectors/bookings";

const EPIC_NAME = "errorMonitorEpic";

/** Data about a failed server call. Errors of other epics may lack any of these fields. */
interface ApiCallError {
  apiPath?: string;
  requestDetails?: { server?: string; body?: string };
  error?: ApiError;
}

function createErrorReport(failure: unknown, state: RootState) {
  const { apiPath, requestDetails, error, referer } = redactCredentials({
    ...(failure as ApiCallError),
    referer: document.referrer,
  });
  const bookingNumber = selectNextBooking(state)?.bookingNumber;
  const tollardId = selectTollardId(state);
  const session = tollardId && bookingNumber ? `${tollardId}${bookingNumber}` : Date.now();
  return {
    api: apiPath,
    base64RequestPayload: requestDetails?.body ? btoa(requestDetails.body) : null,
    base64Response: btoa(JSON.stringify(error ?? {})),
    server: requestDetails?.server,
    referer,
    "user-agent": navigator.userAgent,
    language: navigator.language,
    pageType: state.router.location?.pathname ?? "",
    sessionID: state.iterable.fcmToken || `HSX_${session}`,
    clientid: `${FLEET_CODE}_APP_HSX`,
    errorMsg: error?.data?.message,
    countryCode: selectUserDetails(state).countryCode,
    currencyCode: "USD",
    bookingNumber,
    tollardId,
    fidelioId: selectPrincipal(state),
    brand: FLEET_CODE,
    apiErrorCode: error?.data?.secondaryStatusCode ?? "",
    "x-akamai-edgescape": error?.headers?.["x-akamai-edgescape"] ?? "",
    "akamai-grn-www-vrx": error?.headers?.["akamai-grn-www-vrx"] ?? "",
    pagePath: window.location.pathname,
    homeCity: "",
    httpErrorCode: error?.status ?? 404,
    timeSpent: new Date().toISOString(),
  };
}

/**
 * Reports failed calls to the operator's monitoring service. Skips failures of this call itself, which could cause an
 * endless loop.
 */
export const errorMonitorEpic = createApiEpic({
  name: EPIC_NAME,
  type: "postJsonAem",
  triggeringActions: [epicError],
  apiPath: "/monitor/v1/feedback",
  apiOptions: ({ payload }, state) => {
    try {
      return { headers: jsonHeaders, body: createErrorReport(payload.error, state) };
    } catch (error) {
      // `btoa` can't encode characters outside Latin-1. In this case, send the report without a body.
      console.error("error monitor errOptions failure", error);
      return {};
    }
  },
  waitingIdentifier: "errorMonitor",
  options: {
    filter: ({ payload }) => payload.epic !== EPIC_NAME,
    triggeredBy: "app",
  },
});
