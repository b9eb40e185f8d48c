import { settings } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import { ExternalRedirect } from "./ExternalRedirect";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** In a browser each opening gets a window of its own. */
const getPortalWindowName = () => (isNativePlatform() ? "_system" : `icafe${Math.floor(Math.random() * 1e9)}`);

/** The ship's portal, where guests buy internet. */
export const InternetPlansPage = () => (
  <ShipNetworkPage pageId="internetplans" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <ExternalRedirect address={settings.INTERNET_PORTAL_URL} target={getPortalWindowName()} />
  </ShipNetworkPage>
);
