import { type ComponentType, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getGatewayInfo } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { selectAuthToken } from "#state/selectors/account";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import type { PaymentSession } from "./paymentSession";
import { useHostedSession } from "./useHostedSession";

export interface WithPaymentSessionProps extends PaymentSession {
  toggleCVVModal(): void;
}

const selectIsFetchingGatewayInfo = (state: RootState) => selectIsWaitingForAny(state, [getGatewayInfo.type]);

/**
 * Lets a component accept card payments, e.g. `withPaymentSession(CardForm)`. The component must render
 * `HostedCardFields` in its form, with the props `fieldErrors` and `toggleCVVModal` that it receives. The session
 * starts automatically. To charge the card, send `currentSessionInfo.session.id` to the operator's servers.
 */
export function withPaymentSession<Props extends WithPaymentSessionProps>(Component: ComponentType<Props>) {
  function PaymentSessionWrapper(props: Omit<Props, keyof WithPaymentSessionProps>) {
    const dispatch = useDispatch();
    const store = useStore<RootState>();
    const { session, start, toggleCVVModal, hasTyped, dialogs } = useHostedSession({ keepsFieldErrors: true });
    const token = useSelector(selectAuthToken);
    const { gatewayApiVersion, gatewayMID, sessionId } = useSelector(selectPurchasing).info;
    const isGatewayInfoSettled = !useSelector(selectIsFetchingGatewayInfo);

    useEffect(() => {
      dispatch(getGatewayInfo());
    }, [dispatch]);

    // biome-ignore lint/correctness/useExhaustiveDependencies: a change to any of these values requires a new session
    useEffect(() => {
      // A new session would clear the card details that the guest has already typed.
      const isInUse = hasTyped.current && !session.sessionExpired;
      if (!isInUse && !selectIsFetchingGatewayInfo(store.getState())) start();
    }, [token, gatewayApiVersion, gatewayMID, sessionId, isGatewayInfoSettled]);

    return (
      <>
        <Component {...({ ...props, ...session, toggleCVVModal } as Props)} />
        {dialogs}
      </>
    );
  }
  PaymentSessionWrapper.displayName = `withPaymentSession(${Component.displayName ?? Component.name})`;
  return PaymentSessionWrapper;
}
