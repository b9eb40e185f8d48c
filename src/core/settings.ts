declare const __FLEET_CODE__: FleetCode;

export type FleetCode = "QMR" | "VRX" | "LKQ";

/** Brand that this build is for. */
export const FLEET_CODE: FleetCode = __FLEET_CODE__;

/** Settings that differ between installations. The simulator's values are in `simulator/http/settings.ts`. */
const initialSettings = {
  /** URL of the ship's server, including the scheme. */
  SHIP_BASE: "",
  /** Host or URL of the cloud server. Defaults to https if the scheme is missing. */
  CLOUD_SERVER: "",
  /**
   * URLs of the server for error reports, PDF statements and the card partner's offer, on the ship and in the cloud.
   * Both default to the cloud server.
   */
  SHIP_AEM_URL: "",
  CLOUD_AEM_URL: "",
  /** URL of the ship's socket server, including the scheme "wss". */
  SOCKET_BASE: "",
  /** Key that the app sends to the socket server when it connects. */
  SOCKET_COOKIE: "",
  /** URL that never responds. The diagnostics page uses it for the network checks, to simulate a missing network. */
  UNREACHABLE_URL: "https://unreachable.invalid",
  /**
   * "web" is a browser on board, which can only reach the ship's network. On the other platforms, the app checks which
   * network is available.
   */
  PLATFORM: "app" as "app" | "web" | "local",
  /** Name and value of a header for every request, separated by a colon. */
  ADDITIONAL_HEADER: "",
  /** "1" is development, "2" test, "5" staging and "7" production. */
  ENVIRONMENT_PRIORITY: "7",
  /** Enables tools for testers, e.g. for switching feature flags and sending notifications. */
  ENABLE_TEST_HOOKS: false,
  ENABLE_DEV_TOOLS: false,

  /** URL of the brand's public website, without a trailing slash. */
  BRAND_SITE_URL: "",
  /** URL of the brand's booking site, without a trailing slash. Defaults to the public website. */
  BOOKING_SITE_URL: "",
  APP_DOWNLOAD_URL: "",
  IOS_STORE_URL: "",
  ANDROID_STORE_URL: "",
  PHOTO_SITE_HOST: "",
  HEALTH_QUESTIONNAIRE_URL: "",
  INTERNET_PORTAL_URL: "",
  FREE_SITES_URL: "",
  /** Link that opens the newspaper app. It contains the name of the ship's newspaper server. */
  DEFAULT_NEWS_READER_LINK: "",
  CARD_PARTNER_URL: "",
  FONTS_CSS_URL: "",
  MAP_TILES_URL: "",
  MAP_TILES_KEY: "",
  /** `CompanyCode` of this brand's ships in the fleet data. */
  COMPANY_LETTER: "",
  /** Title of the wellness partner's treatments in the content service. */
  SPA_WELLNESS_PARTNER_TITLE: "Spa & Wellness by Zenhara",
  PASSWORDLESS_APP_ID: "",
  /** Script of the passwordless service and its digest ("sha384-…"). The script doesn't run without the digest. */
  PASSWORDLESS_SCRIPT_URL: "",
  PASSWORDLESS_SCRIPT_DIGEST: "",

  MARKETING_BASE_URL: "",
  MARKETING_API_KEY: "",
  /** The app's identifier, in reverse-domain notation. */
  APP_BUNDLE_ID: "",

  /** Digests ("sha384-…") of the card gateway's script, by version. A script without a digest doesn't run. */
  GATEWAY_SCRIPT_DIGESTS: {} as Record<string, string>,

  ANALYTICS_CONFIG: "prod",
  /** URL of the web analytics configuration. If it is empty, browsers don't send any data to this service. */
  WEB_ANALYTICS_CONFIG_URL: "",
  // The script in `index.html` reads the following settings of the monitoring agent and the tag manager. The build
  // variable SCRIPT_HOSTS lists the hosts that external scripts may load from.
  /** The monitoring agent only runs if this is set. Its script must be at `/scripts/monitoring-agent.js`. */
  MONITORING_REPORT_URL: "",
  MONITORING_APP_ID: "",
  MONITORING_FEATURE_CODE: "",
  MONITORING_CONFIG_CODE: "",
  /** When the agent's configuration last changed, in epoch milliseconds. */
  MONITORING_CONFIG_TIME: "",
  MONITORING_AGENT_VERSION: "",
  MONITORING_AGENT_URL: "",
  TAG_MANAGER_BASE_URL: "",
  TAG_MANAGER_ORGANISATION: "",
  TAG_MANAGER_PROPERTY: "",
  TAG_MANAGER_SCRIPT: "",

  /** The operator's accounts with the survey service, which is only available on phones. */
  medallia: {} as { android?: SurveyAccount; ios?: SurveyAccount },
};

interface SurveyAccount {
  token?: string;
  /** Id of the excursion survey. */
  formId?: string;
}

type Settings = typeof initialSettings;

declare global {
  interface Window {
    /** Set by `/config`, the page's first script. May contain any of the settings. */
    config?: Partial<Settings>;
    /** Version of the build. "build_" until `version.txt` has loaded. */
    APP_VERSION_NUMBER?: string;
  }
}

/** Reads a setting from the build variable `VITE_<NAME>`. Values other than strings are parsed as JSON. */
function readBuildSetting<Value>(name: string, initial: Value): Value {
  const text: string | undefined = import.meta.env[`VITE_${name.toUpperCase()}`];
  if (text === undefined) return initial;
  return (typeof initial === "string" ? text : JSON.parse(text)) as Value;
}

const settingsFromBuild = Object.entries(initialSettings).map(([name, initial]) => [
  name,
  readBuildSetting(name, initial),
]);

export const settings: Settings = { ...Object.fromEntries(settingsFromBuild), ...globalThis.window?.config };

export const appVersion = () => window.APP_VERSION_NUMBER;
