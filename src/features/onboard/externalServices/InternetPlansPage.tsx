import { settings } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import { ExternalRedirect } from "./ExternalRedirect";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** Returns a different name for each visit in a browser so that a new window opens each time. */
const getPortalWindowName = () => (isNativePlatform() ? "_system" : `icafe${Math.floor(Math.random() * 1e9)}`);

/** Opens the ship's website where guests can buy an internet plan. */
export const InternetPlansPage = () => (
  <ShipNetworkPage pageId="internetplans" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <ExternalRedirect address={settings.INTERNET_PORTAL_URL} target={getPortalWindowName()} />
  </ShipNetworkPage>
);
