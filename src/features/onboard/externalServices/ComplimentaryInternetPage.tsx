import { settings } from "#core/settings";
import { ExternalRedirect } from "./ExternalRedirect";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** The sites that need no internet plan. */
export const ComplimentaryInternetPage = () => (
  <ShipNetworkPage pageId="complimentary" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <ExternalRedirect address={settings.FREE_SITES_URL} target="_system" />
  </ShipNetworkPage>
);
