import { GATEWAY_VERSION, gatewayScriptDigest } from "../gateway/gatewayScript";
import { passwordlessScriptDigest } from "../passwordless/passwordlessScript";
import { FLEET_CODE } from "../world/brand";
import type { World } from "../world/World";

/** Value that identifies the app on the chat socket. */
export const SOCKET_COOKIE = "TIDEWELL";

/** Returns the script "/config", which contains the server URLs for this browser's world. */
export const createSettingsScript = ({ id, platform }: World) => `(() => {
  const world = location.origin + "/w/${id}";
  window.config = Object.assign(window.config ?? {}, {
    PLATFORM: "${platform}",
    SHIP_BASE: world + "/ship",
    CLOUD_SERVER: world + "/cloud",
    SHIP_AEM_URL: world + "/cloud",
    CLOUD_AEM_URL: world + "/cloud",
    SOCKET_BASE: world.replace(/^http/, "ws") + "/ship",
    SOCKET_COOKIE: "${SOCKET_COOKIE}",
    COMPANY_LETTER: "${FLEET_CODE.charAt(0)}",
    BRAND_SITE_URL: world + "/outside/brand",
    BOOKING_SITE_URL: world + "/outside/booking",
    APP_DOWNLOAD_URL: world + "/outside/download",
    PHOTO_SITE_HOST: "photos.example.com",
    DEFAULT_NEWS_READER_LINK: "newsreader://ship.example.com",
    HEALTH_QUESTIONNAIRE_URL: world + "/outside/health",
    INTERNET_PORTAL_URL: world + "/outside/internet",
    FREE_SITES_URL: world + "/outside/free-sites",
    PASSWORDLESS_APP_ID: "simulated",
    PASSWORDLESS_SCRIPT_URL: world + "/outside/passwordless.js",
    PASSWORDLESS_SCRIPT_DIGEST: "${passwordlessScriptDigest}",
    GATEWAY_SCRIPT_DIGESTS: { "${GATEWAY_VERSION}": "${gatewayScriptDigest}" },
    MAP_TILES_URL: world + "/outside",
    MAP_TILES_KEY: "simulated",
    MARKETING_BASE_URL: world + "/outside/marketing",
    MARKETING_API_KEY: "simulated",
    medallia: {
      android: { token: "simulated", formId: "excursion-android" },
      ios: { token: "simulated", formId: "excursion-ios" },
    },
  });
})();
`;
