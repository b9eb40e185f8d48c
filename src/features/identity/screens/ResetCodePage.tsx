import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { AppForm } from "#ui/forms/AppForm";
import { TextField } from "#ui/forms/TextField";
import { RecoveryActions, RecoveryPage } from "../components/RecoveryPage";

interface Values {
  code?: string;
}

const validateResetCode = ({ code }: Values) => (code ? {} : { code: appMessages.requiredField });

/** Guest services have given the guest a code. */
export function ResetCodePage() {
  const navigate = useNavigate();
  return (
    <RecoveryPage
      pageTitle={appMessages.resetCode}
      title={appMessages.resetCode}
      subtitle={appMessages.getCodeFromGuestServices}
    >
      <AppForm<Values>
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
        <RecoveryActions />
      </AppForm>
    </RecoveryPage>
  );
}
