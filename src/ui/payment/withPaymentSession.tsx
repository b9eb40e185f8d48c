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
 * Lets a piece of a page take a card: `withPaymentSession(CardForm)`, with `HostedCardFields` in the form, which get its
 * `fieldErrors` and `toggleCVVModal`. The session starts by itself; `currentSessionInfo.session.id` is what the
 * operator's servers want.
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

    // biome-ignore lint/correctness/useExhaustiveDependencies: each change of these is another session
    useEffect(() => {
      // A new session would know nothing of the card that the guest has typed so far.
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
