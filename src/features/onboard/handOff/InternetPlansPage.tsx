import { settings } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import { HandOff } from "./HandOff";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** In a browser each opening gets a window of its own. */
const portalTarget = () => (isNativePlatform() ? "_system" : `icafe${Math.floor(Math.random() * 1e9)}`);

/** The ship's portal, where guests buy internet. */
export const InternetPlansPage = () => (
  <ShipNetworkPage pageId="internetplans" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <HandOff address={settings.INTERNET_PORTAL_URL} target={portalTarget()} />
  </ShipNetworkPage>
);
