/*
 * Builds a plain text report with a heading for each of the environment, device and login
 * sections. Values come from the given state, from the browser and device helpers, and from the
 * clock at the time of the call. The lines are joined first, and the complete text then passes
 * through the credential redaction.
 */
import { DateTime } from "luxon";
import { getAnalyticsDeviceInfo } from "#analytics/analyticsDeviceInfo";
import { deviceDetect } from "#core/deviceDetect";
import { environmentName } from "#core/environmentName";
import { redactCredentials } from "#core/redactCredentials";
import { settings } from "#core/settings";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectPrincipal, selectUserDetails } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipDateTime } from "#state/selectors/ship";
import { describeBrowser } from "../describeBrowser";
import { formatDateTime } from "../formatDateTime";

/** Returns details about the app, device and guest, for testers to paste into bug reports. */
export function debugInfoText(state: RootState, version: string) {
  const { osName, osVersion } = deviceDetect();
  const { browserName, browserVersion } = describeBrowser(navigator);
  const { vendor, deviceModel } = getAnalyticsDeviceInfo();
  const { firstName, lastName, userName, tollardId, birthDate } = selectUserDetails(state);
  // A null or undefined value leaves the line in place with nothing after the colon, so the report
  // keeps the same lines for every guest.
  const formatLine = (name: string, value?: string | null) => `* *${name}*: ${value ?? ""}`;

  // Empty strings become blank lines between sections. A missing birth date skips the parsing,
  // while "1980-05-09" gives "1980-05-09 (May 9, 1980)".
  const text = [
    "*ENVIRONMENT*",
    formatLine("Build/Version", version),
    formatLine("Feature State", selectUserFeatureState(state)),
    formatLine("Network", selectNetworkState(state)),
    formatLine("Platform", settings.PLATFORM),
    formatLine("Environment", environmentName()),
    formatLine("Server Time", formatDateTime(selectShipDateTime(state))),
    formatLine("Local Time", formatDateTime(DateTime.now())),
    "",
    "*DEVICE INFO*",
    formatLine("OS", `${osName} (v${osVersion})`),
    formatLine("Browser", `${browserName} (v${browserVersion})`),
    formatLine("Mobile", `${vendor} (${deviceModel})`),
    "",
    "*LOGGED IN*",
    formatLine("User First Name", firstName),
    formatLine("User Last Name", lastName),
    formatLine("Username/Email", userName),
    formatLine("Principal/Fidelio ID", selectPrincipal(state)),
    formatLine("Tollard#", tollardId),
    formatLine("DOB", birthDate && `${birthDate} (${parseIsoUtc(birthDate).toFormat("MMM d, yyyy")})`),
    formatLine("Zipcode", state.account.user.contactInfo.zip),
    "",
    "Copied from app debugging widget.",
  ].join("\n");
  // The text is wrapped in an object for the redaction and unwrapped again afterwards.
  return redactCredentials({ text }).text;
}
