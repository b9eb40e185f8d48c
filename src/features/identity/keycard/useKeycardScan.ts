import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { FORM_NAMES } from "#core/formNames";
import { logApp } from "#core/loggers";
import { formActions } from "#forms/formActions";
import { isCameraError, scanBarcode } from "#native/scanBarcode";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { validateKeyCardAction } from "../actions";
import { verifyResBoardCC } from "./api";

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

/** Returns a function that scans the key card, checks its code on the server, and opens the next step of the login. */
export function useKeycardScan() {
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
      const nextPageState = { ...(state as object | null), scan: { resBoardCC, guestName } };
      navigate({ pathname: "/login/simple/verify", search }, { replace: true, state: nextPageState });
    } catch (error) {
      if (isCameraError(error)) {
        logApp("Error while scanning:", error);
        setIsCameraMissing(true);
      } else dispatch(formActions.stopSubmit(FORM_NAMES.SIMPLE_LOGIN_SCAN_KEYCARD, { _error: error }));
    } finally {
      dispatch(doneWaitingFor(waitingIdentifier));
    }
  };
  return { scanKeycard, isCameraMissing };
}
