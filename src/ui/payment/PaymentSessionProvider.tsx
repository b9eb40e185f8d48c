import { type ReactNode, useCallback } from "react";
import { useStore } from "react-redux";
import { getGatewayInfo } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { PaymentSessionContext } from "./PaymentSessionContext";
import { useHostedSession } from "./useHostedSession";

/**
 * Lets a page accept card payments. Wrap the page in this provider, put `HostedCardFields` into the page's form, and
 * call `startSession` from `usePaymentSession()` once the fields are rendered. To charge the card, send
 * `currentSessionInfo` to the operator's servers. If the form is only a small part of the page, `withPaymentSession` is
 * simpler.
 */
export function PaymentSessionProvider({ children }: { children: ReactNode }) {
  const store = useStore<RootState>();
  const { session, start, toggleCVVModal, dialogs } = useHostedSession();

  const startSession = useCallback(() => {
    let stopSession = () => {};
    let isStopped = false;
    // The stored session may date from the last sign-in, so request a new one. If that fails, use the stored one.
    store.dispatch(getGatewayInfo());
    void waitForActionsToFinish(store, [getGatewayInfo.type]).then(() => {
      if (!isStopped) stopSession = start();
    });
    return () => {
      isStopped = true;
      stopSession();
    };
  }, [store, start]);

  return (
    <PaymentSessionContext value={{ ...session, startSession, toggleCVVModal }}>
      {children}
      {dialogs}
    </PaymentSessionContext>
  );
}
