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
import { AppForm } from "#ui/forms/AppForm";
import { FormError } from "#ui/forms/FormError";
import { TextField } from "#ui/forms/TextField";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { loginOwnId, submitForgotPasswordEmail } from "../actions";
import { RecoveryActions, RecoveryPage } from "../components/RecoveryPage";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { useOffersPasswordless } from "../passwordless/useOffersPasswordless";
import { widgetErrorOf } from "../passwordless/widgetErrorOf";

interface Values {
  email?: string;
}

function validateForgotPasswordEmail({ email }: Values): ErrorsByField {
  if (!email) return { email: appMessages.emailValidation };
  return isValidEmail(email) ? {} : { email: appMessages.incorrectEmail };
}

const form = FORM_NAMES.GET_EMAIL;

/** Whose password is forgotten? */
export function ForgotPasswordEmailPage() {
  const dispatch = useDispatch();
  const { send, isHeldBack } = usePatientDispatch(WAITING_FOR.GET_EMAIL);
  const { emailAddress } = (useLocation().state ?? {}) as { emailAddress?: string };
  const offersPasswordless = useOffersPasswordless();
  const submitError = useFormState(form, ({ error }) => error);
  const [widgetError, setWidgetError] = useState<object>();
  return (
    <RecoveryPage title={appMessages.forgotPasswordTitle} isBusy={isHeldBack}>
      <FormError error={submitError ?? widgetError} formName={form} />
      <AppForm<Values>
        form={form}
        initialValues={{ email: emailAddress }}
        isSubmittingAction={[WAITING_FOR.GET_EMAIL, loginOwnId.type]}
        showErrorElement={false}
        validate={validateForgotPasswordEmail}
        onSubmit={({ email = "" }) => send(submitForgotPasswordEmail(email))}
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
        {offersPasswordless && (
          <PasswordlessWidget
            type="recover"
            infoTooltip={false}
            loginIdField="email"
            onLogin={(data) => {
              logApp("OwnID, Login from recover password successful");
              dispatch(loginOwnId(form, data, "recover", { fromPasswordReset: true, isOwnId: true }));
            }}
            onError={(error) => {
              logApp("OwnID, Login from recover password Error", error);
              setWidgetError(widgetErrorOf(error));
            }}
          />
        )}
        <RecoveryActions />
      </AppForm>
    </RecoveryPage>
  );
}
