import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { useFormState } from "#forms/useFormState";
import { Button } from "#ui/buttons/Button";
import { keepFieldFocus } from "#ui/buttons/keepFieldFocus";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { PasswordField } from "#ui/fields/PasswordField";
import { AppForm } from "#ui/forms/AppForm";
import { biometricsStorePassword } from "../actions";

const FORM_NAME = FORM_NAMES.BIOMETRICS_PASSWORD_SAVE;

interface PasswordFormValues {
  password?: string;
}

const validatePassword = ({ password }: PasswordFormValues) =>
  password ? {} : { password: appMessages.passwordValidation };

/** Form that stores the guest's password on the phone for biometric login. */
export function BiometricPasswordForm({ onCancel }: { onCancel: () => void }) {
  const dispatch = useDispatch();
  const hasPassword = useFormState(FORM_NAME, ({ values }) => !!values.password);
  return (
    <AppForm<PasswordFormValues>
      form={FORM_NAME}
      isSubmittingAction={biometricsStorePassword.type}
      validate={validatePassword}
      onSubmit={({ password = "" }) => dispatch(biometricsStorePassword(FORM_NAME)(password))}
    >
      <PasswordField
        id="biometrics-password"
        label={<FormattedMessage {...appMessages.enterYourPassword} />}
        autoComplete="off"
        autoFocus
        showHidePassword
        normalize={(typed) => String(typed).trim()}
      />
      <Actions>
        <SubmitButton disabled={!hasPassword}>
          <FormattedMessage {...appMessages.confirm} />
        </SubmitButton>
        <Button kind="SECONDARY_CTA" type="button" {...keepFieldFocus} onClick={onCancel}>
          <FormattedMessage {...appMessages.cancel} />
        </Button>
      </Actions>
    </AppForm>
  );
}

const Actions = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "center",
  gap: "1rem",
  marginTop: "1rem",
});
