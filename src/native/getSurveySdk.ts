import { settings } from "#core/settings";

/** The survey service's part of the phone's shell, which lays its forms over the app. */
interface SurveySdk {
  /** What its log may tell, by key. */
  logLevel: Record<string, string>;
  init(token: string, onSuccess: (answer: unknown) => void, onFailure: (error: unknown) => void): void;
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

/** What the operator's account with the service gives this phone's system. */
export function getSurveyAccount() {
  const { android, ios } = settings.medallia;
  return (window.deviceInfo?.platform === "android" ? android : ios) ?? {};
}
