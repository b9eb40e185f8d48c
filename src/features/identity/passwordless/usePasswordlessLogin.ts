import { useDispatch } from "react-redux";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { logApp } from "#core/loggers";
import { loginOwnId } from "../actions";
import type { OwnIdData } from "./client";

/** Returns the passwordless widget's handlers for a login form. */
export function usePasswordlessLogin(form: string) {
  const dispatch = useDispatch();
  return {
    onLogin(data: OwnIdData) {
      logApp("OwnID, Login successful");
      logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_LOGIN_START);
      dispatch(loginOwnId(form, data, "login", { isOwnId: true }));
    },
    onError(error: unknown) {
      logApp("OwnID, Login Error", error);
      logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_LOGIN_FAILURE, { error });
    },
  };
}
