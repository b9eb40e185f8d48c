import { settings } from "#core/settings";

/** SDK of the survey service in the phone's native shell. It shows its forms on top of the app. */
interface SurveySdk {
  /** Available log levels. */
  logLevel: Record<string, string>;
  init(token: string, onSuccess: (response: unknown) => void, onFailure: (error: unknown) => void): void;
  showForm(formId: string, onSuccess: () => void, onFailure: (error: unknown) => void): void;
  setLogLevel(level: string): void;
  setCustomParameters(parameters: Record<string, unknown>): void;
}

declare global {
  interface Window {
    medalliaDigital?: SurveySdk;
    deviceInfo?: { platform?: string };
  }
}

export const getSurveySdk = () => window.medalliaDigital;

/** Returns the operator's account with the survey service for this phone's operating system. */
export function getSurveyAccount() {
  const { android, ios } = settings.medallia;
  return (window.deviceInfo?.platform === "android" ? android : ios) ?? {};
}

/** Starts the survey service. Rejects if it fails to start or is already running. */
export const startSurveySdk = (sdk: SurveySdk) =>
  new Promise((resolve, reject) => sdk.init(getSurveyAccount().token ?? "", resolve, reject));
