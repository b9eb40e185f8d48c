import { useState } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { isValidEmail } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { logApp } from "#core/loggers";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import type { ErrorsByField } from "#forms/formState";
import { useFormState } from "#forms/useFormState";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { FormError } from "#ui/forms/FormError";
import { loginOwnId, submitForgotPasswordEmail } from "../actions";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { toWidgetFormError } from "../passwordless/toWidgetFormError";
import { useIsPasskeyAvailable } from "../passwordless/useIsPasskeyAvailable";
import { useErrorWithFallback } from "../useErrorWithFallback";
import { PasswordRecoveryActions, PasswordRecoveryLayout } from "./PasswordRecoveryLayout";

interface ForgotPasswordValues {
  email?: string;
}

function validateForgotPasswordEmail({ email }: ForgotPasswordValues): ErrorsByField {
  if (!email) return { email: appMessages.emailValidation };
  return isValidEmail(email) ? {} : { email: appMessages.incorrectEmail };
}

const FORM_NAME = FORM_NAMES.GET_EMAIL;

/** First page of password recovery, where the guest enters an email address. */
export function ForgotPasswordEmailPage() {
  const dispatch = useDispatch();
  const { emailAddress } = (useLocation().state ?? {}) as { emailAddress?: string };
  const isPasskeyAvailable = useIsPasskeyAvailable();
  const submitError = useFormState(FORM_NAME, ({ error }) => error);
  const [widgetError, setWidgetError] = useState<object>();
  const formError = useErrorWithFallback(submitError, widgetError);
  return (
    <PasswordRecoveryLayout title={appMessages.forgotPasswordTitle}>
      <FormError error={formError} formName={FORM_NAME} />
      <AppForm<ForgotPasswordValues>
        form={FORM_NAME}
        initialValues={{ email: emailAddress }}
        isSubmittingAction={[WAITING_FOR.GET_EMAIL, loginOwnId.type]}
        showErrorElement={false}
        validate={validateForgotPasswordEmail}
        onSubmit={({ email = "" }) => dispatch(submitForgotPasswordEmail(email))}
      >
        <Field
          name="email"
          id="email"
          component={TextField}
          autoComplete="email"
          autoCapitalize="none"
          inputMode="email"
          autoFocus
          label={<FormattedMessage {...appMessages.email} />}
          normalize={(typed) => String(typed).trim()}
        />
        {isPasskeyAvailable && (
          <PasswordlessWidget
            type="recover"
            infoTooltip={false}
            loginIdField="email"
            onLogin={(data) => {
              logApp("OwnID, Login from recover password successful");
              dispatch(loginOwnId(FORM_NAME, data, "recover", { fromPasswordReset: true, isOwnId: true }));
            }}
            onError={(error) => {
              logApp("OwnID, Login from recover password Error", error);
              setWidgetError(toWidgetFormError(error));
            }}
          />
        )}
        <PasswordRecoveryActions />
      </AppForm>
    </PasswordRecoveryLayout>
  );
}
