import { settings } from "#core/settings";

/** What proves to our servers that the service has recognised the guest. */
export interface OwnIdData extends Record<string, unknown> {
  jwtId: string;
  token: string;
  metadata: { loginId: string };
}

export interface PasswordlessWidgetOptions {
  type: "login" | "recover" | "register";
  /** Where the guest enters e-mail address or member number. */
  loginIdField: HTMLElement | null;
  /** The widget stands at one of these two. */
  passwordField?: HTMLElement | null;
  targetField?: HTMLElement | null;
  /** Whether the widget explains itself when it comes. */
  infoTooltip?: boolean;
  onLogin?: (data: OwnIdData) => void;
  onRegister?: (result?: { data: unknown }) => void;
  onError?: (error: unknown) => void;
}

export interface EnrollmentResult {
  data?: unknown;
  error?: { message?: string };
}

/** The passwordless service's client, as its script puts it on the page. */
interface PasswordlessClient {
  init(config: { appId: string; onLoginIdError(error: { type?: string }): { hideTooltip: true } | undefined }): void;
  /** Gives the way to take the widget off the page. */
  renderWidget(options: PasswordlessWidgetOptions): () => void;
  rerenderWidget(type: PasswordlessWidgetOptions["type"]): void;
  enrollCredential(email: string, token: string): Promise<EnrollmentResult | undefined>;
}

declare global {
  interface Window {
    ownid?: PasswordlessClient;
  }
}

let loading: Promise<PasswordlessClient | undefined> | undefined;

function loadScript(src: string, integrity: string) {
  return new Promise((resolve, reject) => {
    const script = document.createElement("script");
    Object.assign(script, { src, integrity, crossOrigin: "anonymous", onload: resolve, onerror: reject });
    document.head.append(script);
  });
}

async function initPasswordlessClient() {
  const { PASSWORDLESS_SCRIPT_URL: address, PASSWORDLESS_SCRIPT_DIGEST: digest } = settings;
  if (address && digest) await loadScript(address, digest);
  window.ownid?.init({
    appId: settings.PASSWORDLESS_APP_ID,
    // The widget's hint would lie over what the form says itself.
    onLoginIdError: ({ type }) => (type === "empty" ? undefined : { hideTooltip: true }),
  });
  return window.ownid;
}

/** Fetched when first needed, and again after a failure. */
export function loadPasswordlessClient() {
  loading ??= initPasswordlessClient().catch((error) => {
    console.warn("The passwordless service isn't there", error);
    loading = undefined;
    return undefined;
  });
  return loading;
}
