import { useEffect } from "react";
import { useSelector } from "react-redux";
import { logApp } from "#core/loggers";
import { type EnrollmentResult, loadPasswordlessClient } from "#features/identity/passwordless/client";
import { enrollmentActions } from "#features/identity/passwordless/enrollment";
import {
  selectAuthToken,
  selectHasSimpleAuthentication,
  selectOwnIdLoginSuccess,
  selectPostLoginEnrollment,
  selectPromptedEnrollment,
} from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { useAppDispatch } from "../useAppDispatch";

function logResult(result: EnrollmentResult | undefined) {
  logApp("Result:", result);
  if (result?.data) logApp("Passkeys enrollment successful");
  else if (result?.error) logApp("OwnID enrollment failed:", result.error.message);
  else logApp("Passkeys enrollment was canceled by the user");
}

/** Offers a passkey once to the guest who signed in by password. */
export function usePasskeyOffer() {
  const dispatch = useAppDispatch();
  const isOn = !!useSelector(selectFeatureFlags).OWNID;
  const authToken = useSelector(selectAuthToken);
  const cameByPasskey = useSelector(selectOwnIdLoginSuccess);
  const wasPrompted = useSelector(selectPromptedEnrollment);
  const isKeyCardGuest = useSelector(selectHasSimpleAuthentication);
  const { email, token } = useSelector(selectPostLoginEnrollment) as { email?: string; token?: string };
  const isDue = isOn && !!authToken && !cameByPasskey && !wasPrompted && !isKeyCardGuest;

  useEffect(() => {
    if (!isDue || !authToken) return;
    logApp("get post login enrollment data");
    dispatch(enrollmentActions.getPostLoginEnrollment(authToken));
  }, [isDue, authToken, dispatch]);

  useEffect(() => {
    if (!isDue || !email || !token) return;
    let isCurrent = true;
    loadPasswordlessClient().then((client) => {
      if (!client || !isCurrent) return;
      logApp("ownid initiating post login enrollment");
      client.enrollCredential(email, token).then(logResult, (error) => logResult({ error }));
      dispatch(enrollmentActions.promptedEnrollment());
    });
    return () => {
      isCurrent = false;
    };
  }, [isDue, email, token, dispatch]);
}
