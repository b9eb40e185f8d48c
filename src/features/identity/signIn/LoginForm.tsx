import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link as RouterLink, useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { isValidEmail } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { selectFormError } from "#forms/formSelectors";
import type { ErrorsByField } from "#forms/formState";
import { useFormState } from "#forms/useFormState";
import type { LoginValues } from "#state/actions/account";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { Button } from "#ui/buttons/Button";
import { keepFieldFocus } from "#ui/buttons/keepFieldFocus";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { PasswordField } from "#ui/fields/PasswordField";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { FormError } from "#ui/forms/FormError";
import { focusField } from "#ui/forms/focusField";
import { FormColumn } from "#ui/layout/columns";
import { touchArea } from "#ui/styles/touchArea";
import { PageHeading } from "#ui/text/PageHeading";
import { Body2, Link } from "#ui/text/Typography";
import { AnnouncedErrors } from "../AnnouncedErrors";
import { biometricsRetrievePassword } from "../actions";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { toWidgetFormError } from "../passwordless/toWidgetFormError";
import { useIsPasskeyAvailable } from "../passwordless/useIsPasskeyAvailable";
import { usePasswordlessLogin } from "../passwordless/usePasswordlessLogin";
import { selectBiometrics } from "../selectors";
import { useErrorAnnouncement } from "../useErrorAnnouncement";
import { useErrorWithFallback } from "../useErrorWithFallback";

const validateLogin = ({ email, password }: LoginValues): ErrorsByField => ({
  ...(!email && { email: appMessages.emailOrIDValidation }),
  ...(!password && { password: appMessages.passwordValidation }),
});

/** Message shown after a registration. It isn't an error, so it has a different color. */
const registeredNotice = {
  skipProcessError: true,
  error: (
    <Body2 component="span" color="secondary">
      <FormattedMessage {...appMessages.loginToComplete} />
    </Body2>
  ),
};
const isRegisteredMessage = (error: unknown) => isMessage(error) && error.id === appMessages.loginToComplete.id;

interface Props {
  onSubmit: (values: LoginValues) => void;
}

export function LoginForm({ onSubmit }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { emailAddress, error: previousPageError } = (useLocation().state ?? {}) as {
    emailAddress?: string;
    error?: unknown;
  };
  const submitError = useSelector((state: RootState) => selectFormError(state, FORM_NAMES.LOGIN));
  const biometrics = useSelector(selectBiometrics);
  const passwordlessLogin = usePasswordlessLogin(FORM_NAMES.LOGIN);
  const isPasskeyAvailable = useIsPasskeyAvailable();
  const isBiometricLoginOffered = biometrics.available && !isPasskeyAvailable;
  const [widgetError, setWidgetError] = useState<object>();
  const previousPageMessage = isRegisteredMessage(previousPageError) ? registeredNotice : previousPageError;
  // The form's own error element is turned off, because it would only show `submitError`.
  const loginError = useErrorWithFallback(submitError, previousPageMessage);
  const formError = useErrorWithFallback(loginError, widgetError);
  const { announcement, announce, onInteraction } = useErrorAnnouncement();

  const loginWithBiometrics = () =>
    dispatch(biometricsRetrievePassword(formatMessage(appMessages.authenticateToProceed)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: ask only when the form opens
  useEffect(() => {
    // If the previous page has passed an email address, the guest wants to sign in with that one. The login that is
    // stored on the phone may be outdated, e.g. after a change of the address.
    if (!emailAddress && biometrics.available && biometrics.enabled) loginWithBiometrics();
  }, []);

  // Effects of child components run first, so the list of errors has just taken focus, and screen readers read it out.
  // Now move focus to the first invalid field.
  useEffect(() => {
    if (announcement) focusField(announcement.errors.email ? "email" : "password");
  }, [announcement]);

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only observes events from the form's fields
    <div onFocus={onInteraction} onKeyUp={onInteraction}>
      <PageHeading
        title={<FormattedMessage {...appMessages.setSail} />}
        subtitle={<FormattedMessage {...appMessages.loginInstructions} />}
      />
      <FormError error={formError} formName={FORM_NAMES.LOGIN} />
      <AnnouncedErrors announcement={announcement} />
      <AppForm<LoginValues & Record<string, unknown>>
        form={FORM_NAMES.LOGIN}
        initialValues={emailAddress ? { email: emailAddress } : undefined}
        validate={validateLogin}
        onSubmit={onSubmit}
        onSubmitFail={announce}
        showErrorElement={false}
      >
        <Fields>
          <Field
            name="email"
            id="email"
            component={TextField}
            label={<FormattedMessage {...appMessages.loginUsername} />}
            autoComplete="email"
            autoCapitalize="none"
          />
          <PasswordField id="password" showHidePassword autoComplete="current-password" />
          <ForgotPasswordLink />
          {isPasskeyAvailable && (
            <PasswordlessWidget
              type="login"
              loginIdField="email"
              passwordField="password"
              onLogin={passwordlessLogin.onLogin}
              onError={(error) => {
                passwordlessLogin.onError(error);
                setWidgetError(toWidgetFormError(error));
              }}
            />
          )}
          {isBiometricLoginOffered && biometrics.enabled && (
            <BiometricLoginButton kind="text" type="button" {...keepFieldFocus} onClick={loginWithBiometrics}>
              <FormattedMessage {...appMessages.loginWithTouchId} />
            </BiometricLoginButton>
          )}
          {isBiometricLoginOffered && !biometrics.enabled && (
            <Field
              name="enableBiometrics"
              component={CheckboxField}
              label={<FormattedMessage {...appMessages.enableTouchId} />}
            />
          )}
        </Fields>
        <Actions>
          <SubmitButton>
            <FormattedMessage {...appMessages.logIn} />
          </SubmitButton>
          <CreateAccountButton
            kind="text"
            type="button"
            normalCase
            {...keepFieldFocus}
            onClick={() => dispatch(routerPush("/registration/step/0"))}
          >
            <FormattedMessage {...appMessages.createAnAccount} />
          </CreateAccountButton>
        </Actions>
      </AppForm>
    </div>
  );
}

/**
 * Link that passes the entered email address to the password recovery page. It reads the address itself so that the
 * whole form doesn't re-render on every keystroke.
 */
function ForgotPasswordLink() {
  const emailAddress = useFormState(FORM_NAMES.LOGIN, ({ values }) => {
    const typed = String(values.email ?? "").trim();
    // The guest may have entered a member number instead of an email address.
    return isValidEmail(typed) ? typed : undefined;
  });
  return (
    <ForgotPasswordRow>
      <Link
        component={RouterLink}
        to="/forgotPassword/email"
        state={emailAddress ? { emailAddress } : null}
        {...keepFieldFocus}
      >
        <FormattedMessage {...appMessages.forgotPassword} />
      </Link>
    </ForgotPasswordRow>
  );
}

const { devices } = brandTheme;

const Fields = styled(FormColumn)({ margin: "1.5rem auto 1rem" });

const ForgotPasswordRow = styled.div({
  width: "100%",
  textAlign: "right",
  "& > a": { position: "relative", display: "inline-block", ...touchArea },
  [`@media ${devices.tablet}`]: { textAlign: "left" },
});

/** Without horizontal margins, the label lines up with the fields. */
const BiometricLoginButton = styled(Button)({ margin: "1.5rem 0 0" });

const Actions = styled(FormColumn)({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  marginTop: "2.5rem",
  [`@media ${devices.tablet}`]: { flexDirection: "row", justifyContent: "space-between", gap: "1.5rem" },
});

const CreateAccountButton = styled(Button)({
  marginTop: "2rem",
  textWrap: "balance",
  [`@media ${devices.tablet}`]: { marginTop: 0 },
});
