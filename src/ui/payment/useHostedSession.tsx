import { useCallback, useEffect, useRef, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import { selectPurchasing } from "#state/selectors/app";
import { useToggle } from "../hooks/useToggle";
import { NativeModal } from "../overlays/NativeModal";
import { useGoBack } from "../overlays/useGoBack";
import { CvvHelpModal } from "./CvvHelpModal";
import { startHostedSession } from "./hostedSession";
import { applySessionUpdate, NEW_PAYMENT_SESSION } from "./paymentSession";

/** A session at the card gateway, as long as the page is there. `start` takes the place of the one before. */
export function useHostedSession({ keepsFieldErrors = false } = {}) {
  const intl = useIntl();
  const store = useStore<RootState>();
  const goBack = useGoBack();
  const [session, setSession] = useState(NEW_PAYMENT_SESSION);
  const [hasFailed, setHasFailed] = useState(false);
  const [isHelpOpen, toggleCVVModal] = useToggle({ initial: false });
  const hasTyped = useRef(false);
  const end = useRef(() => {});

  const start = useCallback(() => {
    end.current();
    const controller = new AbortController();
    let isStopped = false;
    /** What comes from an older session, or when the guest has left, counts for nothing. */
    const unlessStopped =
      <Arguments extends unknown[]>(act: (...given: Arguments) => void) =>
      (...given: Arguments) => {
        if (!isStopped) act(...given);
      };
    const handleLoadError = unlessStopped((error: unknown) => {
      // A guest can't tell, and an installation without the script's digest has no other sign.
      console.error("The card gateway didn't load:", (error as Partial<Error>).message ?? error);
      stop();
      setHasFailed(true);
    });
    // The script may be there and its fields still not come.
    const timer = setTimeout(() => handleLoadError("No fields"), 2 * TIME_CONSTANTS.THIRTY_SECONDS_MS);
    const stop = () => {
      isStopped = true;
      clearTimeout(timer);
      controller.abort();
    };
    end.current = stop;

    hasTyped.current = false;
    setSession(NEW_PAYMENT_SESSION);
    startHostedSession(selectPurchasing(store.getState()).info, controller, {
      initialized: unlessStopped(() => {
        clearTimeout(timer);
        setSession((current) => ({ ...current, showCountdown: true }));
      }),
      formSessionUpdate: unlessStopped((update) =>
        setSession((current) => applySessionUpdate(current, update, intl, keepsFieldErrors)),
      ),
      onTyped: () => {
        hasTyped.current = true;
      },
    }).catch(handleLoadError);
    return stop;
  }, [store, intl, keepsFieldErrors]);

  useEffect(() => () => end.current(), []);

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
  return { session, start, toggleCVVModal, hasTyped, dialogs };
}
