declare const __FLEET_CODE__: FleetCode;

export type FleetCode = "QMR" | "VRX" | "LKQ";

/** The brand this build is made for. */
export const FLEET_CODE: FleetCode = __FLEET_CODE__;

/** Whatever differs from one installation to another. The simulator gives its own in `simulator/http/settings.ts`. */
const initialSettings = {
  /** The ship's server, scheme included. */
  SHIP_BASE: "",
  /** The cloud server; without a scheme it is https. */
  CLOUD_SERVER: "",
  /** The content service as the ship and the cloud reach it; the cloud server unless given. */
  SHIP_AEM_URL: "",
  CLOUD_AEM_URL: "",
  /** The ship's socket server, "wss" scheme included. */
  SOCKET_BASE: "",
  /** What names this app to the chat socket. */
  SOCKET_COOKIE: "",
  /** An address that no network answers: the diagnostics put it in place of the ship check. */
  UNREACHABLE_URL: "https://unreachable.invalid",
  /** "web" is a browser on board, which has the ship's network alone. The others look which one they have. */
  PLATFORM: "app" as "app" | "web" | "local",
  /** A header's name and value, separated by a colon, for every request. */
  ADDITIONAL_HEADER: "",
  /** "1" development, "2" test, "5" staging, "7" production. */
  ENVIRONMENT_PRIORITY: "7",
  /** Makes a build for testers, with a page of panels to try the app with. */
  ENABLE_TEST_HOOKS: false,
  ENABLE_DEV_TOOLS: false,

  /** The brand's public web site, without a closing slash. */
  BRAND_SITE_URL: "",
  /** The brand's booking site, without a closing slash; the public site unless given. */
  BOOKING_SITE_URL: "",
  APP_DOWNLOAD_URL: "",
  IOS_STORE_URL: "",
  ANDROID_STORE_URL: "",
  PHOTO_SITE_HOST: "",
  HEALTH_QUESTIONNAIRE_URL: "",
  INTERNET_PORTAL_URL: "",
  FREE_SITES_URL: "",
  /** In the reader app's own scheme; names the ship's reader server. */
  DEFAULT_NEWS_READER_LINK: "",
  CARD_PARTNER_URL: "",
  FONTS_CSS_URL: "",
  MAP_TILES_URL: "",
  MAP_TILES_KEY: "",
  /** The letter of this brand's company in the fleet status. */
  COMPANY_LETTER: "",
  /** The title under which the content service lists the treatments of the wellness partner. */
  SPA_WELLNESS_PARTNER_TITLE: "Spa & Wellness by Zenhara",
  PASSWORDLESS_APP_ID: "",
  /** The passwordless service's own script and its digest ("sha384-…"), without which it isn't run. */
  PASSWORDLESS_SCRIPT_URL: "",
  PASSWORDLESS_SCRIPT_DIGEST: "",

  MARKETING_BASE_URL: "",
  MARKETING_API_KEY: "",
  /** The app's identifier in reverse-domain form. */
  APP_BUNDLE_ID: "",

  /** Digest of the card gateway's script ("sha384-…") by the gateway's version. A script without one isn't run. */
  GATEWAY_SCRIPT_DIGESTS: {} as Record<string, string>,

  ANALYTICS_CONFIG: "prod",
  /** File with the analytics service's account for browsers; without it they report nothing there. */
  WEB_ANALYTICS_CONFIG_URL: "",
  // These of the monitoring agent and the tag manager are read by the page's own script. The build's SCRIPT_HOSTS names
  // the hosts from which outside scripts come.
  /** Without it the monitoring agent stays off. Its script lies in the page's folder "scripts". */
  MONITORING_REPORT_URL: "",
  MONITORING_APP_ID: "",
  MONITORING_FEATURE_CODE: "",
  MONITORING_CONFIG_CODE: "",
  /** Epoch milliseconds of the configuration's last change. */
  MONITORING_CONFIG_TIME: "",
  MONITORING_AGENT_VERSION: "",
  MONITORING_AGENT_URL: "",
  TAG_MANAGER_BASE_URL: "",
  TAG_MANAGER_ORGANISATION: "",
  TAG_MANAGER_PROPERTY: "",
  TAG_MANAGER_SCRIPT: "",

  /** The operator's accounts with the survey service, which runs on phones alone. */
  medallia: {} as { android?: SurveyAccount; ios?: SurveyAccount },
};

interface SurveyAccount {
  token?: string;
  /** The form about an excursion. */
  formId?: string;
}

type Settings = typeof initialSettings;

declare global {
  interface Window {
    /** The page's first script, "./config", may set any of them. */
    config?: Partial<Settings>;
    /** Version of the build, "build_" until it is known. */
    APP_VERSION_NUMBER?: string;
  }
}

/** The build gives a setting as the text `VITE_<NAME>`; what isn't a text itself is written as JSON. */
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
