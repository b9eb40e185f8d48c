import { type ComponentType, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getGatewayInfo } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { selectAuthToken } from "#state/selectors/account";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import type { PaymentSession } from "./paymentSession";
import { useHostedSession } from "./useHostedSession";

export interface WithPaymentSession extends PaymentSession {
  toggleCVVModal(): void;
}

const isFetching = (state: RootState) => selectIsWaitingForAny(state, [getGatewayInfo.type]);

/**
 * Lets a piece of a page take a card: `withPaymentSession(CardForm)`, with `HostedCardFields` in the form, which get its
 * `fieldErrors` and `toggleCVVModal`. The session starts by itself; `currentSessionInfo.session.id` is what the
 * operator's servers want.
 */
export function withPaymentSession<Props extends WithPaymentSession>(Component: ComponentType<Props>) {
  function Wrapped(props: Omit<Props, keyof WithPaymentSession>) {
    const dispatch = useDispatch();
    const store = useStore<RootState>();
    const { session, start, toggleCVVModal, hasTyped, dialogs } = useHostedSession({ keepsFieldErrors: true });
    const token = useSelector(selectAuthToken);
    const { gatewayApiVersion, gatewayMID, sessionId } = useSelector(selectPurchasing).info;
    const isRenewed = !useSelector(isFetching);

    useEffect(() => {
      dispatch(getGatewayInfo());
    }, [dispatch]);

    // biome-ignore lint/correctness/useExhaustiveDependencies: each change of these is another session
    useEffect(() => {
      // A new session would know nothing of the card that the guest has typed so far.
      const isInUse = hasTyped.current && !session.sessionExpired;
      if (!isInUse && !isFetching(store.getState())) start();
    }, [token, gatewayApiVersion, gatewayMID, sessionId, isRenewed]);

    return (
      <>
        <Component {...({ ...props, ...session, toggleCVVModal } as Props)} />
        {dialogs}
      </>
    );
  }
  Wrapped.displayName = `withPaymentSession(${Component.displayName ?? Component.name})`;
  return Wrapped;
}
