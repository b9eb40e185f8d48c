import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { useFormState } from "#forms/useFormState";
import { selectBiometrics } from "#state/selectors/device";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { PasswordField } from "#ui/fields/PasswordField";
import { Switch } from "#ui/fields/Switch";
import { AppForm } from "#ui/forms/AppForm";
import { Body1 } from "#ui/text/Typography";
import { biometricsKeyDelete, biometricsSetEnabled, biometricsStorePassword } from "../actions";
import { BIOMETRICS_PASSWORD_KEY } from "../signIn/biometricEpics";

const FORM_NAME = FORM_NAMES.BIOMETRICS_PASSWORD_SAVE;

interface PasswordFormValues {
  password?: string;
}

const validatePassword = ({ password }: PasswordFormValues) =>
  password ? {} : { password: appMessages.passwordValidation };

/**
 * Switch for biometric login. Turning it on stores the password on the phone, protected by fingerprint or face
 * recognition.
 */
export function BiometricLoginSwitch({ isOpen }: { isOpen: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { available, enabled } = useSelector(selectBiometrics);
  const [isPasswordFormOpen, setIsPasswordFormOpen] = useState(false);
  if (isPasswordFormOpen && (enabled || !isOpen)) setIsPasswordFormOpen(false);
  const hasPassword = useFormState(FORM_NAME, ({ values }) => !!values.password);

  const toggleBiometricLogin = () => {
    if (!enabled) return setIsPasswordFormOpen(!isPasswordFormOpen);
    if (!window.confirm(formatMessage(appMessages.disableConfirmTouchId))) return;
    dispatch(biometricsSetEnabled(false));
    dispatch(biometricsKeyDelete(BIOMETRICS_PASSWORD_KEY));
  };
  return (
    <>
      <Row
        control={
          <Switch checked={enabled || isPasswordFormOpen} disabled={!available} onChange={toggleBiometricLogin} />
        }
      >
        <Body1 component="span">
          <FormattedMessage {...appMessages.enableTouchId} />
        </Body1>
      </Row>
      {isPasswordFormOpen && (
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
            <Button kind="SECONDARY_CTA" type="button" onClick={() => setIsPasswordFormOpen(false)}>
              <FormattedMessage {...appMessages.cancel} />
            </Button>
          </Actions>
        </AppForm>
      )}
    </>
  );
}

/** Shows the label on the left and the switch on the right. */
const Row = styled(OptionLabel)({ display: "flex", flexDirection: "row-reverse", justifyContent: "space-between" });

const Actions = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "center",
  gap: "1rem",
  marginTop: "1rem",
});
