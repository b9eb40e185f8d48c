import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { Switch } from "#ui/fields/Switch";
import { Body1 } from "#ui/text/Typography";
import { biometricsKeyDelete, biometricsSetEnabled } from "../actions";
import { selectBiometrics } from "../selectors";
import { BIOMETRICS_PASSWORD_KEY } from "../signIn/biometricEpics";
import { BiometricPasswordForm } from "./BiometricPasswordForm";

interface Props {
  /** Whether the profile section that contains the switch is open. */
  isOpen: boolean;
}

/**
 * Switch for biometric login. Turning it on stores the password on the phone, protected by fingerprint or face
 * recognition.
 */
export function BiometricLoginSwitch({ isOpen }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { available, enabled } = useSelector(selectBiometrics);
  const [isPasswordFormOpen, setIsPasswordFormOpen] = useState(false);
  // Close the form once the password is stored, or when the guest closes the section.
  if (isPasswordFormOpen && (enabled || !isOpen)) setIsPasswordFormOpen(false);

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
      {isPasswordFormOpen && <BiometricPasswordForm onCancel={() => setIsPasswordFormOpen(false)} />}
    </>
  );
}

/** Shows the label on the left and the switch on the right. */
const Row = styled(OptionLabel)({ display: "flex", flexDirection: "row-reverse", justifyContent: "space-between" });
