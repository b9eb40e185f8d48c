import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { KEYCARD_IMAGE } from "#brand/images/keycardImage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { logApp } from "#core/loggers";
import { isNativePlatform } from "#native/bridge";
import { openNativeSettings } from "#native/openNativeSettings";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { Body1 } from "#ui/text/Typography";
import { validateKeyCardAction } from "../actions";
import { useKeycardScan } from "./useKeycardScan";

/** First step of the key card login: the guest scans the card with the phone's camera. */
export function KeycardScanStep() {
  const { scanKeycard, isCameraMissing } = useKeycardScan();
  const openSettings = () => {
    if (isNativePlatform()) void openNativeSettings("SETTINGS");
    else logApp("this is not a device");
  };
  return (
    <AppForm
      form={FORM_NAMES.SIMPLE_LOGIN_SCAN_KEYCARD}
      isSubmittingAction={validateKeyCardAction.type}
      onSubmit={scanKeycard}
    >
      <Column>
        <Body1 margin="0">
          <FormattedMessage {...appMessages.simpleLoginStep1SubTitle} />
        </Body1>
        <Card src={KEYCARD_IMAGE} alt="" />
        <div role="alert" aria-live="polite" aria-atomic>
          {isCameraMissing && (
            <Body1 color="error" margin="0">
              <FormattedMessage {...appMessages.barcodeScannerUnavailable} />{" "}
              <TextButton kind="text_link" type="button" normalCase onClick={openSettings}>
                <FormattedMessage {...appMessages.deviceSettings} />
              </TextButton>
              .
            </Body1>
          )}
        </div>
        <SubmitButton>
          <FormattedMessage {...appMessages.scanKeycard} />
        </SubmitButton>
      </Column>
    </AppForm>
  );
}

const Column = styled.div({ display: "grid", justifyItems: "center", gap: "1rem", textAlign: "center" });

const Card = styled.img({ width: "50%", maxWidth: "15rem", margin: "0.5rem 0" });

/** Button that looks like a text link. */
const TextButton = styled(Button)({ "&&": { font: "inherit", color: "inherit" } });
