import { useDispatch } from "react-redux";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { FORM_NAMES } from "#core/formNames";
import { logApp } from "#core/loggers";
import { formActions } from "#forms/formActions";

const FORM_NAME = FORM_NAMES.REGISTRATION;

/** Returns the passwordless widget's handlers for the registration form. */
export function usePasswordlessRegistration(setOwnIdError: (error?: string) => void) {
  const dispatch = useDispatch();
  return {
    onRegister(result?: { data: unknown }) {
      if (!result) return;
      logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_USER_REGISTER);
      dispatch(formActions.change(FORM_NAME, "ownIdData", result.data));
      dispatch(formActions.clearFields(FORM_NAME, ["password"]));
      setOwnIdError();
    },
    onError(error: unknown) {
      logAnalyticsEvent(ANALYTICS_EVENTS.OWNID_USER_REGISTER_FAILURE);
      logApp("OwnID, Register Error", error);
      setOwnIdError((error as { message?: string } | null)?.message ?? String(error));
    },
  };
}
