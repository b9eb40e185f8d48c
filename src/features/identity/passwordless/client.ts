import { settings } from "#core/settings";

/** Data that proves to our servers that the passwordless service has identified the guest. */
export interface OwnIdData extends Record<string, unknown> {
  jwtId: string;
  token: string;
  metadata: { loginId: string };
}

export interface PasswordlessWidgetOptions {
  type: "login" | "recover" | "register";
  /** Input for the guest's email address or member number. */
  loginIdField: HTMLElement | null;
  /** The widget is shown next to `passwordField` or `targetField`. */
  passwordField?: HTMLElement | null;
  targetField?: HTMLElement | null;
  /** Whether the widget shows an explanation when it appears. */
  infoTooltip?: boolean;
  onLogin?: (data: OwnIdData) => void;
  onRegister?: (result?: { data: unknown }) => void;
  onError?: (error: unknown) => void;
}

export interface EnrollmentResult {
  data?: unknown;
  error?: { message?: string };
}

/** Client for the passwordless service. The service's script stores it in `window.ownid`. */
interface PasswordlessClient {
  init(config: { appId: string; onLoginIdError(error: { type?: string }): { hideTooltip: true } | undefined }): void;
  /** Returns a function that removes the widget. */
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
  const { PASSWORDLESS_SCRIPT_URL: scriptUrl, PASSWORDLESS_SCRIPT_DIGEST: digest } = settings;
  if (scriptUrl && digest) await loadScript(scriptUrl, digest);
  window.ownid?.init({
    appId: settings.PASSWORDLESS_APP_ID,
    // Hide the widget's tooltip, because it would cover the form's own error message.
    onLoginIdError: ({ type }) => (type === "empty" ? undefined : { hideTooltip: true }),
  });
  return window.ownid;
}

/** Loads the client for the passwordless service. After a failure, the next call tries again. */
export function loadPasswordlessClient() {
  loading ??= initPasswordlessClient().catch((error) => {
    console.warn("Couldn't load the passwordless service's client:", error);
    loading = undefined;
    return undefined;
  });
  return loading;
}
