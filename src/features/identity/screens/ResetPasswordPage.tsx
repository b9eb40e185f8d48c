import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import type { ErrorsByField } from "#forms/formState";
import { useFormState } from "#forms/useFormState";
import { selectForgotPasswordEmail } from "#state/selectors/app";
import { AppForm } from "#ui/forms/AppForm";
import { FormError } from "#ui/forms/FormError";
import { PasswordField } from "#ui/forms/PasswordField";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { resetNewPassword, signInWithNewPassword } from "../actions";
import { RecoveryActions, RecoveryPage } from "../components/RecoveryPage";
import { useFormFault } from "../components/useFormFault";
import { isWordOnlyFault, passwordRuleErrors } from "../validateRegistration";

interface Values {
  newPassword?: string;
}

interface ResetState {
  /** What the server gave for the right answer. */
  data?: { confirmationResetCode?: string };
  /** What the guest has entered. */
  confirmationResetCode?: { code?: string };
  fromResetCode?: boolean;
}

const validateNewPassword = ({ newPassword }: Values): ErrorsByField =>
  newPassword ? passwordRuleErrors("newPassword", newPassword) : { newPassword: appMessages.passwordValidation };

/** The new password, with which the guest is signed in at once. */
export function ResetPasswordPage() {
  const { send, isHeldBack } = usePatientDispatch(WAITING_FOR.RESET_PASSWORD);
  const { data, confirmationResetCode, fromResetCode } = (useLocation().state ?? {}) as ResetState;
  const resetCode = data?.confirmationResetCode ?? confirmationResetCode?.code;
  const form = fromResetCode ? FORM_NAMES.RESET_PASSWORD_FROM_CODE : FORM_NAMES.RESET_PASSWORD_FROM_SECURITY;
  const email = useSelector(selectForgotPasswordEmail);
  const submitError = useFormState(form, ({ error }) => error);
  const wordFault = useFormState(form, ({ syncErrors }) =>
    isWordOnlyFault(syncErrors, "newPassword") ? syncErrors.not : undefined,
  );
  const { shownFault, refuse } = useFormFault(wordFault);
  return (
    <RecoveryPage pageTitle={appMessages.resetPassword} title={appMessages.resetYourPassword} isBusy={isHeldBack}>
      <FormError error={submitError ?? shownFault} formName={form} />
      <AppForm<Values>
        form={form}
        isSubmittingAction={[WAITING_FOR.LOGIN, WAITING_FOR.RESET_PASSWORD, signInWithNewPassword.type]}
        showErrorElement={false}
        validate={validateNewPassword}
        onSubmit={({ newPassword = "" }) => send(resetNewPassword({ email, form, newPassword, resetCode }))}
        onSubmitFail={refuse}
      >
        <PasswordField
          name="newPassword"
          id="newPassword"
          autoComplete="new-password"
          autoFocus
          showHidePassword
          showRequirements
          label={<FormattedMessage {...appMessages.newPassword} />}
        />
        <RecoveryActions label={appMessages.resetYourPassword} isLeftForGood />
      </AppForm>
    </RecoveryPage>
  );
}
