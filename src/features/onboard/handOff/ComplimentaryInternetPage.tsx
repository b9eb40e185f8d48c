import { settings } from "#core/settings";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { HandOff } from "./HandOff";
import { ShipNetworkPage } from "./ShipNetworkPage";

const openFreeSites = () => openInAppBrowserUrl(settings.FREE_SITES_URL, "_system");

/** The sites that need no internet plan. */
export const ComplimentaryInternetPage = () => (
  <ShipNetworkPage pageId="complimentary" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <HandOff open={openFreeSites} />
  </ShipNetworkPage>
);
