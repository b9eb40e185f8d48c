import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link as RouterLink, useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { isValidEmail } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { selectFormError } from "#forms/formSelectors";
import { useFormState } from "#forms/useFormState";
import type { LoginValues } from "#state/actions/account";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectBiometrics } from "#state/selectors/device";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { touchArea } from "#ui/buttons/touchArea";
import { AppForm } from "#ui/forms/AppForm";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { FormError } from "#ui/forms/FormError";
import { FormErrors } from "#ui/forms/FormErrors";
import { PasswordField } from "#ui/forms/PasswordField";
import { TextField } from "#ui/forms/TextField";
import { FormColumn } from "#ui/layout/columns";
import { PageHeading } from "#ui/text/PageHeading";
import { Body2, Link } from "#ui/text/Typography";
import { biometricsRetrievePassword } from "../actions";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { useOffersPasswordless } from "../passwordless/useOffersPasswordless";
import { usePasswordlessLogin } from "../passwordless/usePasswordlessLogin";
import { widgetErrorOf } from "../passwordless/widgetErrorOf";

type FieldErrors = Partial<Record<"email" | "password", MessageDescriptor>>;

function validateLogin({ email, password }: LoginValues): FieldErrors {
  return {
    ...(!email && { email: appMessages.emailOrIDValidation }),
    ...(!password && { password: appMessages.passwordValidation }),
  };
}

/** The label tells screen readers what to enter, where it takes the focus; else the field does. */
function focusField(name: string) {
  const label = document.querySelector<HTMLElement>(`label[for="${name}"]`);
  label?.focus();
  if (document.activeElement !== label) document.getElementById(name)?.focus();
}

/** Good news, which isn't told in the colour of an error. */
const registered = {
  skipProcessError: true,
  error: (
    <Body2 component="span" color="secondary">
      <FormattedMessage {...appMessages.loginToComplete} />
    </Body2>
  ),
};
const isRegistered = (error: unknown) => isMessage(error) && error.id === appMessages.loginToComplete.id;

interface Props {
  onSubmit: (values: LoginValues) => void;
}

export function LoginForm({ onSubmit }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { emailAddress, error: errorBefore } = (useLocation().state ?? {}) as {
    emailAddress?: string;
    error?: unknown;
  };
  const submitError = useSelector((state: RootState) => selectFormError(state, FORM_NAMES.LOGIN));
  const biometrics = useSelector(selectBiometrics);
  const passwordless = usePasswordlessLogin(FORM_NAMES.LOGIN);
  const offersPasswordless = useOffersPasswordless();
  const offersBiometrics = biometrics.available && !offersPasswordless;
  const [widgetError, setWidgetError] = useState<object>();
  const [refusedErrors, setRefusedErrors] = useState<FieldErrors>();
  const isMovingFocus = useRef(false);

  const askForStoredLogin = () =>
    dispatch(biometricsRetrievePassword(formatMessage(appMessages.authenticateToProceed)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, when the form opens
  useEffect(() => {
    if (!emailAddress && biometrics.available && biometrics.enabled) askForStoredLogin();
  }, []);

  const refuse = (errors: FieldErrors) => {
    isMovingFocus.current = true;
    setRefusedErrors(errors);
  };
  // After the list of errors, which takes the focus when it comes.
  useEffect(() => {
    if (refusedErrors) focusField(refusedErrors.email ? "email" : "password");
    isMovingFocus.current = false;
  }, [refusedErrors]);
  /** Once the guest goes on, the list of what was missing has been heard. */
  const hideRefusedErrors = () => {
    if (!isMovingFocus.current) setRefusedErrors(undefined);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it listens to what the guest does in the form
    <div onFocus={hideRefusedErrors} onKeyUp={hideRefusedErrors}>
      <PageHeading
        title={<FormattedMessage {...appMessages.setSail} />}
        subtitle={<FormattedMessage {...appMessages.loginInstructions} />}
      />
      <FormError
        error={submitError ?? (isRegistered(errorBefore) ? registered : errorBefore) ?? widgetError}
        formName={FORM_NAMES.LOGIN}
      />
      <div role="alert">
        <FormErrors errors={refusedErrors} label={appMessages.errorFormLabel} screenReaderOnly />
      </div>
      <AppForm<LoginValues & Record<string, unknown>>
        form={FORM_NAMES.LOGIN}
        initialValues={emailAddress ? { email: emailAddress } : undefined}
        validate={validateLogin}
        onSubmit={onSubmit}
        onSubmitFail={refuse}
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
          <ForgotPassword />
          {offersPasswordless && (
            <PasswordlessWidget
              type="login"
              loginIdField="email"
              passwordField="password"
              onLogin={passwordless.onLogin}
              onError={(error) => {
                passwordless.onError(error);
                setWidgetError(widgetErrorOf(error));
              }}
            />
          )}
          {offersBiometrics && biometrics.enabled && (
            <StoredLoginButton kind="text" type="button" onClick={askForStoredLogin}>
              <FormattedMessage {...appMessages.loginWithTouchId} />
            </StoredLoginButton>
          )}
          {offersBiometrics && !biometrics.enabled && (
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
            onClick={() => dispatch(routerPush("/registration/step/0"))}
          >
            <FormattedMessage {...appMessages.createAnAccount} />
          </CreateAccountButton>
        </Actions>
      </AppForm>
    </div>
  );
}

/** Takes the address along. It reads it by itself, or each key typed would draw the whole form anew. */
function ForgotPassword() {
  const emailAddress = useFormState(FORM_NAMES.LOGIN, ({ values }) => {
    const typed = String(values.email ?? "").trim();
    // It may be a member number as well.
    return isValidEmail(typed) ? typed : undefined;
  });
  return (
    <ForgotPasswordRow>
      <Link component={RouterLink} to="/forgotPassword/email" state={emailAddress ? { emailAddress } : null}>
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

/** Its text begins where the fields do. */
const StoredLoginButton = styled(Button)({ margin: "1.5rem 0 0" });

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
