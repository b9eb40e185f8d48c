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
import { useAppDispatch } from "../store/useAppDispatch";

function logEnrollmentResult(result: EnrollmentResult | undefined) {
  logApp("Result:", result);
  if (result?.data) logApp("Passkeys enrollment successful");
  else if (result?.error) logApp("OwnID enrollment failed:", result.error.message);
  else logApp("Passkeys enrollment was canceled by the user");
}

/** Offers a passkey to a guest who has signed in with a password. Asks each guest only once. */
export function usePasskeyOffer() {
  const dispatch = useAppDispatch();
  const isPasskeyEnabled = !!useSelector(selectFeatureFlags).OWNID;
  const authToken = useSelector(selectAuthToken);
  const hasSignedInWithPasskey = useSelector(selectOwnIdLoginSuccess);
  const wasPasskeyOffered = useSelector(selectPromptedEnrollment);
  const isKeyCardGuest = useSelector(selectHasSimpleAuthentication);
  const { email, token } = useSelector(selectPostLoginEnrollment) as { email?: string; token?: string };
  const isOfferDue =
    isPasskeyEnabled && !!authToken && !hasSignedInWithPasskey && !wasPasskeyOffered && !isKeyCardGuest;

  useEffect(() => {
    if (!isOfferDue || !authToken) return;
    logApp("get post login enrollment data");
    dispatch(enrollmentActions.getPostLoginEnrollment(authToken));
  }, [isOfferDue, authToken, dispatch]);

  useEffect(() => {
    if (!isOfferDue || !email || !token) return;
    let isEffectActive = true;
    loadPasswordlessClient().then((client) => {
      if (!client || !isEffectActive) return;
      logApp("ownid initiating post login enrollment");
      client.enrollCredential(email, token).then(logEnrollmentResult, (error) => logEnrollmentResult({ error }));
      dispatch(enrollmentActions.promptedEnrollment());
    });
    return () => {
      isEffectActive = false;
    };
  }, [isOfferDue, email, token, dispatch]);
}
