import { type ReactNode, useCallback } from "react";
import { useStore } from "react-redux";
import { getGatewayInfo } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { PaymentSessionContext } from "./PaymentSessionContext";
import { useHostedSession } from "./useHostedSession";

/**
 * Lets a page take a card: put it around the page, `HostedCardFields` into the page's form, and call `startSession` of
 * `usePaymentSession()` once they are there. `currentSessionInfo` is what the operator's servers charge. A form that is
 * only one piece of its page is simpler with `withPaymentSession`.
 */
export function PaymentSessionProvider({ children }: { children: ReactNode }) {
  const store = useStore<RootState>();
  const { session, start, toggleCVVModal, dialogs } = useHostedSession();

  const startSession = useCallback(() => {
    let stopSession = () => {};
    let isStopped = false;
    // The session known so far may be as old as the last sign-in. Without a new one it has to do.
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
