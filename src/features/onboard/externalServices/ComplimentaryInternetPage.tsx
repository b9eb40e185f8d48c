import { settings } from "#core/settings";
import { ExternalRedirect } from "./ExternalRedirect";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** Opens the website with the services that guests can use without an internet plan. */
export const ComplimentaryInternetPage = () => (
  <ShipNetworkPage pageId="complimentary" wifiHelpFor={["OFF_SHIP_AUTH", "PRE_BOARDING"]}>
    <ExternalRedirect address={settings.FREE_SITES_URL} target="_system" />
  </ShipNetworkPage>
);
