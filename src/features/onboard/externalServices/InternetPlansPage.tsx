import { settings } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import { ExternalRedirect } from "./ExternalRedirect";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** In a browser, each visit opens a new window. */
const getPortalWindowName = () => (isNativePlatform() ? "_system" : `icafe${Math.floor(Math.random() * 1e9)}`);

/** Opens the ship's website on which guests buy an internet plan. */
export const InternetPlansPage = () => (
  <ShipNetworkPage pageId="internetplans" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <ExternalRedirect address={settings.INTERNET_PORTAL_URL} target={getPortalWindowName()} />
  </ShipNetworkPage>
);
