import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch } from "react-redux";
import { Navigate, useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { KEYCARD_IMAGE } from "#brand/images/keycardImage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { isNativePlatform } from "#native/bridge";
import { isCameraError, scanBarcode } from "#native/scanBarcode";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { NativeModal } from "#ui/overlays/NativeModal";
import { PageHeading } from "#ui/text/PageHeading";
import { keyCardScan } from "../actions";

const ONBOARD_ACCOUNT_STEP_PATH = "/registration/onboard/step/0";

/**
 * First page of the registration on board. Guests can scan their key card instead of entering their name and date of
 * birth.
 */
export function KeycardRegistrationEntry() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.onboardAccountRegistration));
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const [isScanning, setIsScanning] = useState(false);
  const [failure, setFailure] = useState<string>();
  const isFetchingCardholder = useIsWaitingFor([WAITING_FOR.KEYCARD_SCAN]);
  if (!isNativePlatform()) return <Navigate to={ONBOARD_ACCOUNT_STEP_PATH} replace />;

  const registerManually = () => {
    // Remove the data of a previously scanned card, which may belong to another guest.
    dispatch(formActions.destroy(FORM_NAMES.REGISTRATION));
    navigate(ONBOARD_ACCOUNT_STEP_PATH, { state: { forceInitialize: true } });
  };
  const scanKeycard = async () => {
    setIsScanning(true);
    const result = await scanBarcode().catch((error: unknown) => ({ error }));
    setIsScanning(false);
    if ("text" in result) return dispatch(keyCardScan(result.text));
    const isCameraBlocked = "error" in result && isCameraError(result.error);
    setFailure(
      isCameraBlocked
        ? `${formatMessage(appMessages.barcodeScannerUnavailable)} ${formatMessage(appMessages.deviceSettings)}.`
        : formatMessage(appMessages.scanKeycardCancelled),
    );
  };
  return (
    <PageContainer>
      <LoadingOverlay display={isScanning || isFetchingCardholder} />
      <BackgroundPage>
        <PageHeading
          title={<FormattedMessage {...appMessages.welcomeOnBoard} />}
          subtitle={<FormattedMessage {...appMessages.toGetStartedScanKeycard} />}
        />
        <Card src={KEYCARD_IMAGE} alt={formatMessage(appMessages.keycard)} />
        <Choices>
          <Button kind="PRIMARY_CTA" type="button" onClick={scanKeycard}>
            <FormattedMessage {...appMessages.scanMyKeycard} />
          </Button>
          <Button kind="secondary_text" type="button" onClick={registerManually}>
            <FormattedMessage {...appMessages.registerManually} />
          </Button>
        </Choices>
      </BackgroundPage>
      <NativeModal type="ALERT" isOpen={!!failure} message={failure} onButtonPress={() => setFailure(undefined)} />
    </PageContainer>
  );
}

const Card = styled.img({ display: "block", width: "50%", maxWidth: "15rem", margin: "0 auto 2rem" });

const Choices = styled.div({ display: "grid", justifyItems: "center" });
