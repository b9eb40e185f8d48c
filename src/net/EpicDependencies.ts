import type { Action } from "@reduxjs/toolkit";
import type { Epic } from "redux-observable";
import type { Observable } from "rxjs";
import type { IntlShape } from "#brand/intl";
import type { biometricsApi } from "#native/biometrics";
import type { LocalNotification } from "#native/notifications/LocalNotification";
import type { RootState } from "#state/RootState";
import type { UserRecord } from "#state/types/account";
import type { AnchorSearchQuery } from "./anchorSearch";
import type { RequestOptions } from "./RequestOptions";

/** Function that sends a request. Its observable emits the response and completes, or fails with an `ApiError`. */
type SendRequest<Reply = unknown> = (path: string, options?: RequestOptions) => Observable<Reply>;

/** Functions that send requests. Names without a server, such as `getJson`, refer to the operator's guest API. */
export interface RequestMethods {
  getJson: SendRequest;
  postJson: SendRequest;
  putJson: SendRequest;
  deleteJson: SendRequest;
  /** Uses the server at `SHIP_AEM_URL` or `CLOUD_AEM_URL`, like `postJsonAem`. */
  getJsonAem: SendRequest;
  postJsonAem: SendRequest;
  /** Despite its name, returns a file. So does `postJsonAemNew`. */
  getJsonAemNew: SendRequest<Blob | undefined>;
  postJsonAemNew: SendRequest<Blob | undefined>;
  getContentJson: SendRequest;
  getContentText: SendRequest<string>;
  /** Loads a JSON file from the ship's server (`SHIP_BASE`), on any network. */
  getAemContentJson: SendRequest;
  postIterableJson: SendRequest;
}

export interface ContentUrl {
  key: string;
  fileUrl: string | null;
}

export interface SignInOptions {
  enableBiometrics?: boolean;
  fromPasswordReset?: boolean;
  password?: string;
  isOwnId?: boolean;
}

/** Functions that epics can use, e.g. to send requests or schedule notifications. */
export interface EpicDependencies extends RequestMethods {
  getContentURL(key: string, path: string): Observable<ContentUrl>;
  /** `fileUrl` is null if the file doesn't exist. */
  getVerifiedContentURL(key: string, path: string): Observable<ContentUrl>;
  anchorSearch(query: AnchorSearchQuery): string;

  /** Cancels notifications that haven't been shown yet. */
  cancelLocalNotification(ids?: number | number[]): void;
  cancelAllLocalNotifications(): void;
  /** Removes notifications that were already shown from the phone's notification list. */
  clearLocalNotification(ids?: number | number[]): void;
  clearAllLocalNotifications(): void;
  getScheduledNotifications(): Observable<LocalNotification[]>;
  scheduleLocalNotification(notification: LocalNotification): Promise<void>;
  updateScheduledNotifications(state: RootState, intl: IntlShape): Observable<LocalNotification[]>;
  updateBadge(count?: number): void;

  biometrics: typeof biometricsApi;
  getTwentyFourHourSetting(): Observable<boolean>;

  generateNumericalId(): number;
  generateUUID(): string;
  getIntl(state: RootState): IntlShape;
  logEvent(name: string, parameters?: Record<string, unknown>): void;
  logError(error: unknown): void;

  /** Returns a function that converts a sign-in response into the actions to dispatch. */
  authSuccessProcessor(
    action: Action,
    state: RootState,
    dependencies: EpicDependencies,
    options?: SignInOptions,
  ): (reply: UserRecord) => Action[];
}

export type AppEpic = Epic<Action, Action, RootState, EpicDependencies>;
