import { useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectBiometrics } from "../selectors";
import { BiometricLoginSwitch } from "./BiometricLoginSwitch";
import { NestedListItem } from "./NestedListItem";

/** Profile section for biometric login. Hidden if the phone doesn't support it, or if passkeys are used instead. */
export function SecurityAccordion() {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  const { OWNID } = useSelector(selectFeatureFlags);
  const { available } = useSelector(selectBiometrics);
  return (
    <NestedListItem title={formatMessage(appMessages.security)} open={isOpen} onClick={() => setIsOpen(!isOpen)}>
      {!OWNID && available && <BiometricLoginSwitch isOpen={isOpen} />}
    </NestedListItem>
  );
}
