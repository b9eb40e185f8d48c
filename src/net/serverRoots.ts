import { settings } from "#core/settings";

const { SHIP_BASE, CLOUD_SERVER } = settings;
export const CLOUD_BASE_URL = /^(https?:)?\//i.test(CLOUD_SERVER) ? CLOUD_SERVER : `https://${CLOUD_SERVER}`;
const SHIP_AEM_URL = settings.SHIP_AEM_URL || CLOUD_BASE_URL;
const CLOUD_AEM_URL = settings.CLOUD_AEM_URL || CLOUD_BASE_URL;

/** Base URLs of the ship's servers, by kind of request. */
export const SHIP_SERVER_ROOTS = {
  api: `${SHIP_BASE}/vrx-ds-ship/api`,
  content: `${SHIP_BASE}/content`,
  anchor: SHIP_BASE,
  /** For error reports and the card partner's offer. */
  aem: `${SHIP_AEM_URL}/api`,
  /** For the PDF of the onboard statement. */
  aemNew: `${SHIP_AEM_URL}/secondary/api`,
};
/** Base URLs of the cloud servers, by kind of request. */
export const CLOUD_SERVER_ROOTS: typeof SHIP_SERVER_ROOTS = {
  api: `${CLOUD_BASE_URL}/ds-public/api`,
  content: `${CLOUD_BASE_URL}/content`,
  anchor: `${CLOUD_BASE_URL}/ds-public/api`,
  aem: `${CLOUD_AEM_URL}/api`,
  aemNew: `${CLOUD_AEM_URL}/secondary/api`,
};
