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
import { describeBrowser } from "./model/describeBrowser";
import { momentText } from "./model/momentText";

/** What a tester sends along with a report: app, device and guest. */
export function debugInfoText(state: RootState, version: string) {
  const { osName, osVersion } = deviceDetect();
  const { browserName, browserVersion } = describeBrowser(navigator);
  const { vendor, deviceModel } = getAnalyticsDeviceInfo();
  const { firstName, lastName, userName, tollardId, birthDate } = selectUserDetails(state);
  const line = (name: string, value?: string | null) => `* *${name}*: ${value ?? ""}`;

  const text = [
    "*ENVIRONMENT*",
    line("Build/Version", version),
    line("Feature State", selectUserFeatureState(state)),
    line("Network", selectNetworkState(state)),
    line("Platform", settings.PLATFORM),
    line("Environment", environmentName()),
    line("Server Time", momentText(selectShipDateTime(state))),
    line("Local Time", momentText(DateTime.now())),
    "",
    "*DEVICE INFO*",
    line("OS", `${osName} (v${osVersion})`),
    line("Browser", `${browserName} (v${browserVersion})`),
    line("Mobile", `${vendor} (${deviceModel})`),
    "",
    "*LOGGED IN*",
    line("User First Name", firstName),
    line("User Last Name", lastName),
    line("Username/Email", userName),
    line("Principal/Fidelio ID", selectPrincipal(state)),
    line("Tollard#", tollardId),
    line("DOB", birthDate && `${birthDate} (${parseIsoUtc(birthDate).toFormat("MMM d, yyyy")})`),
    line("Zipcode", state.account.user.contactInfo.zip),
    "",
    "Copied from app debugging widget.",
  ].join("\n");
  return redactCredentials({ text }).text;
}
