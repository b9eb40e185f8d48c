import styled from "@emotion/styled";
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { KEYCARD_IMAGE } from "#brand/images/keycardImage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { logApp } from "#core/loggers";
import { formActions } from "#forms/formActions";
import { isNativePlatform } from "#native/bridge";
import { openNativeSettings } from "#native/openNativeSettings";
import { isCameraError, scanBarcode } from "#native/scanBarcode";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { Body1 } from "#ui/text/Typography";
import { validateKeyCardAction } from "../actions";
import { verifyResBoardCC } from "./api";

const FORM_NAME = FORM_NAMES.SIMPLE_LOGIN_SCAN_KEYCARD;
const waitingIdentifier = validateKeyCardAction.type;

/** Returns a ref that is true until the component unmounts. */
function useIsMountedRef() {
  const isMountedRef = useRef(true);
  useEffect(() => {
    isMountedRef.current = true;
    return () => {
      isMountedRef.current = false;
    };
  }, []);
  return isMountedRef;
}

/** First step of the key card login: the guest scans the card with the phone's camera. */
export function KeycardScanStep() {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const navigate = useNavigate();
  const { search, state } = useLocation();
  const [isCameraMissing, setIsCameraMissing] = useState(false);
  const isMountedRef = useIsMountedRef();

  const scanKeycard = async () => {
    setIsCameraMissing(false);
    dispatch(startWaitingFor(waitingIdentifier));
    try {
      const result = await scanBarcode();
      if ("cancelled" in result) return;
      const resBoardCC = result.text;
      const { guestName } = await dispatch(verifyResBoardCC({ resBoardCC })).unwrap();
      if (!isMountedRef.current) return;
      const scanned = { ...(state as object | null), scan: { resBoardCC, guestName } };
      navigate({ pathname: "/login/simple/verify", search }, { replace: true, state: scanned });
    } catch (error) {
      if (isCameraError(error)) {
        logApp("Error while scanning:", error);
        setIsCameraMissing(true);
      } else dispatch(formActions.stopSubmit(FORM_NAME, { _error: error }));
    } finally {
      dispatch(doneWaitingFor(waitingIdentifier));
    }
  };

  const openSettings = () => {
    if (isNativePlatform()) void openNativeSettings("SETTINGS");
    else logApp("this is not a device");
  };
  return (
    <AppForm form={FORM_NAME} isSubmittingAction={waitingIdentifier} onSubmit={scanKeycard}>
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
