import { useCallback, useEffect, useRef, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectPurchasing } from "#state/selectors/app";
import { useToggle } from "../hooks/useToggle";
import { NativeModal } from "../overlays/NativeModal";
import { useGoBack } from "../overlays/useGoBack";
import { CvvHelpModal } from "./CvvHelpModal";
import { applySessionUpdate, NEW_PAYMENT_SESSION } from "./paymentSession";
import { runHostedSession } from "./runHostedSession";

/** Runs a session with the card gateway while the page is open. `start` replaces the previous session. */
export function useHostedSession({ keepsFieldErrors = false } = {}) {
  const intl = useIntl();
  const store = useStore<RootState>();
  const goBack = useGoBack();
  const [session, setSession] = useState(NEW_PAYMENT_SESSION);
  const [hasFailed, setHasFailed] = useState(false);
  const [isHelpOpen, toggleCVVModal] = useToggle({ initial: false });
  const hasTyped = useRef(false);
  const stopSession = useRef(() => {});

  const startSession = useCallback(() => {
    stopSession.current();
    hasTyped.current = false;
    setSession(NEW_PAYMENT_SESSION);
    const stop = runHostedSession(selectPurchasing(store.getState()).info, {
      onReady: () => setSession((current) => ({ ...current, showCountdown: true })),
      onUpdate: (update) =>
        setSession((current) => ({
          ...applySessionUpdate(current, update, intl, keepsFieldErrors),
          isUpdating: false,
        })),
      onTyped: () => {
        hasTyped.current = true;
        // A stopped session still reports typing, but no updates. Don't set the flag then, because no update would
        // reset it.
        if (stopSession.current === stop) setSession((current) => ({ ...current, isUpdating: true }));
      },
      onFail: () => setHasFailed(true),
    });
    stopSession.current = stop;
    return stop;
  }, [store, intl, keepsFieldErrors]);

  useEffect(() => () => stopSession.current(), []);

  const closeAndGoBack = () => {
    setHasFailed(false);
    goBack();
  };
  const dialogs = (
    <>
      <CvvHelpModal isOpen={!!isHelpOpen} onButtonPress={toggleCVVModal} />
      <NativeModal
        type="ALERT"
        isOpen={hasFailed}
        message={intl.formatMessage(appMessages.cannotLoadSessionJS)}
        buttons={{ ok: { label: intl.formatMessage(appMessages.ok), ariaLabel: intl.formatMessage(appMessages.ok) } }}
        onButtonPress={closeAndGoBack}
      />
    </>
  );
  return { session, start: startSession, toggleCVVModal, hasTyped, dialogs };
}
