import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { PasswordRecoveryActions, PasswordRecoveryLayout } from "./PasswordRecoveryLayout";

interface ResetCodeValues {
  code?: string;
}

const validateResetCode = ({ code }: ResetCodeValues) => (code ? {} : { code: appMessages.requiredField });

/** Page where the guest enters a reset code from guest services. */
export function ResetCodePage() {
  const navigate = useNavigate();
  return (
    <PasswordRecoveryLayout
      pageTitle={appMessages.resetCode}
      title={appMessages.resetCode}
      subtitle={appMessages.getCodeFromGuestServices}
    >
      <AppForm<ResetCodeValues>
        form={FORM_NAMES.RESET_PASSWORD_GET_CODE}
        validate={validateResetCode}
        onSubmit={(confirmationResetCode) =>
          navigate("/forgotPassword/reset", { state: { confirmationResetCode, fromResetCode: true } })
        }
      >
        <Field
          name="code"
          id="code"
          component={TextField}
          autoComplete="one-time-code"
          autoCapitalize="none"
          autoFocus
          label={<FormattedMessage {...appMessages.enterResetCode} />}
        />
        <PasswordRecoveryActions />
      </AppForm>
    </PasswordRecoveryLayout>
  );
}
