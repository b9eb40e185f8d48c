import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import type { ErrorsByField } from "#forms/formState";
import { useFormState } from "#forms/useFormState";
import { PasswordField } from "#ui/fields/PasswordField";
import { AppForm } from "#ui/forms/AppForm";
import { FormError } from "#ui/forms/FormError";
import { resetNewPassword } from "../actions";
import { getForbiddenWordError, validatePasswordRules } from "../registration/validateRegistration";
import { useErrorAfterSubmit } from "../useErrorAfterSubmit";
import { PasswordRecoveryActions, PasswordRecoveryLayout } from "./PasswordRecoveryLayout";
import { selectForgotPasswordEmail } from "./selectors";

interface NewPasswordValues {
  newPassword?: string;
}

interface ResetPasswordLocationState {
  /** Response to a correct answer to a security question. */
  data?: { confirmationResetCode?: string };
  /** Code that the guest has entered in `ResetCodePage`. */
  confirmationResetCode?: { code?: string };
  fromResetCode?: boolean;
}

const getResetCode = ({ data, confirmationResetCode }: ResetPasswordLocationState) =>
  data?.confirmationResetCode ?? confirmationResetCode?.code;

const validateNewPassword = ({ newPassword }: NewPasswordValues): ErrorsByField =>
  newPassword ? validatePasswordRules("newPassword", newPassword) : { newPassword: appMessages.passwordValidation };

/** Page where the guest chooses a new password. The app then signs the guest in with the new password. */
export function ResetPasswordPage() {
  const dispatch = useDispatch();
  const locationState = (useLocation().state ?? {}) as ResetPasswordLocationState;
  const resetCode = getResetCode(locationState);
  // The form's name decides which error messages the guest sees (`FORM_ERROR_MESSAGES`).
  const form = locationState.fromResetCode
    ? FORM_NAMES.RESET_PASSWORD_FROM_CODE
    : FORM_NAMES.RESET_PASSWORD_FROM_SECURITY;
  const email = useSelector(selectForgotPasswordEmail);
  const submitError = useFormState(form, ({ error }) => error);
  const forbiddenWordError = useFormState(form, ({ syncErrors }) => getForbiddenWordError(syncErrors, "newPassword"));
  const { visibleError, onSubmitFail } = useErrorAfterSubmit(forbiddenWordError);
  return (
    <PasswordRecoveryLayout pageTitle={appMessages.resetPassword} title={appMessages.resetYourPassword}>
      <FormError error={submitError ?? visibleError} formName={form} />
      <AppForm<NewPasswordValues>
        form={form}
        isSubmittingAction={[WAITING_FOR.LOGIN, WAITING_FOR.RESET_PASSWORD]}
        showErrorElement={false}
        validate={validateNewPassword}
        onSubmit={({ newPassword = "" }) => dispatch(resetNewPassword({ email, form, newPassword, resetCode }))}
        onSubmitFail={onSubmitFail}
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
        <PasswordRecoveryActions label={appMessages.resetYourPassword} isLeftForGood />
      </AppForm>
    </PasswordRecoveryLayout>
  );
}
