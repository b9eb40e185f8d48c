import styled from "@emotion/styled";
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { Button } from "#ui/buttons/Button";
import { keepFieldFocus } from "#ui/buttons/keepFieldFocus";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { PasswordField } from "#ui/fields/PasswordField";
import { AppForm } from "#ui/forms/AppForm";
import { useInterval } from "#ui/hooks/useInterval";
import { FormColumn } from "#ui/layout/columns";
import { BaseModal } from "#ui/overlays/BaseModal";
import { CloseButton } from "#ui/overlays/CloseButton";
import { useGoBack } from "#ui/overlays/useGoBack";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { H1 } from "#ui/text/Typography";
import {
  refreshRegisteredGuestTokenAction,
  registeredGuestTokenRefreshClearRequired,
  registeredGuestTokenRefreshRequired,
} from "../actions";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { useIsPasskeyAvailable } from "../passwordless/useIsPasskeyAvailable";
import { usePasswordlessLogin } from "../passwordless/usePasswordlessLogin";
import { selectRegisteredGuestTokenRefreshRequired } from "../selectors";
import { validTokenCheck } from "./validTokenCheck";

const validateSecurityPassword = ({ password }: { password?: string }) =>
  password ? {} : { password: appMessages.passwordValidation };

/** Full-screen dialog that asks for the password again when the account's tokens can't be renewed without it. */
export function TokenRefreshDialog() {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const { userName } = useSelector(selectUserDetails);
  const isPasskeyAvailable = useIsPasskeyAvailable();
  const passwordlessLogin = usePasswordlessLogin(FORM_NAMES.SECURITY_PASSWORD);
  const isTokenRefreshRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);

  const checkToken = async () => {
    const isTokenValid = validTokenCheck.fulfilled.match(await dispatch(validTokenCheck(undefined)));
    dispatch(isTokenValid ? registeredGuestTokenRefreshClearRequired() : registeredGuestTokenRefreshRequired());
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: check once at the start, then every minute
  useEffect(() => void checkToken(), []);
  useInterval(checkToken, TIME_CONSTANTS.ONE_MINUTE_MS);

  return (
    <BaseModal
      isOpen={isTokenRefreshRequired}
      onRequestClose={goBack}
      labelledBy="token-refresh-title"
      style={fullScreenStyle}
    >
      <Cross label="Close Modal" onClick={goBack} />
      <H1 id="token-refresh-title" align="center" margin="0 0 2rem">
        <FormattedMessage {...appMessages.tokenRefreshTitle} />
      </H1>
      <AppForm<{ password?: string }>
        form={FORM_NAMES.SECURITY_PASSWORD}
        isSubmittingAction={refreshRegisteredGuestTokenAction.type}
        validate={validateSecurityPassword}
        onSubmit={({ password = "" }) => dispatch(refreshRegisteredGuestTokenAction({ password }))}
        onSubmitFail={() => document.getElementById("password")?.focus()}
      >
        <FormColumn>
          <PasswordField id="password" showHidePassword autoComplete="current-password" />
          {isPasskeyAvailable && (
            <>
              <input type="hidden" id="email" name="email" value={userName ?? ""} readOnly />
              <PasswordlessWidget
                type="login"
                loginIdField="email"
                passwordField="password"
                infoTooltip={false}
                onLogin={(data) => {
                  passwordlessLogin.onLogin(data);
                  void checkToken();
                }}
                onError={passwordlessLogin.onError}
              />
            </>
          )}
          <Actions>
            <Button
              kind="SECONDARY_CTA"
              type="button"
              {...keepFieldFocus}
              onClick={() => navigate("/forgotPassword/email", { replace: true })}
            >
              <FormattedMessage {...appMessages.forgotPassword} />
            </Button>
            <SubmitButton>
              <FormattedMessage {...appMessages.submit} />
            </SubmitButton>
          </Actions>
        </FormColumn>
      </AppForm>
    </BaseModal>
  );
}

const { top, right } = safeAreaInsets;

const fullScreenStyle = {
  // The text of the phone's status bar is white, so leave the page's dark header visible behind it.
  content: { position: "absolute", inset: `${top} 0 0`, overflow: "auto", padding: "5rem 1.5rem 3rem" },
} as const;

const Cross = styled(CloseButton)({
  position: "absolute",
  top: "1rem",
  right: `calc(1rem + ${right})`,
});

const Actions = styled.div({
  display: "flex",
  flexWrap: "wrap-reverse",
  justifyContent: "center",
  gap: "1rem",
  marginTop: "2rem",
});
