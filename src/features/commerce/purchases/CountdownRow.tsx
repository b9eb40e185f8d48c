import styled from "@emotion/styled";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import type { PurchaseOrder } from "#state/types/purchases";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { useGoBack } from "#ui/overlays/useGoBack";
import { SessionCountdown } from "#ui/payment/SessionCountdown";
import { Body2 } from "#ui/text/Typography";
import { paymentTimeExpired } from "../actions";
import { buildPurchaseAction } from "./buildPurchaseAction";
import { selectIsPaying } from "./purchasesInDoubt";

/**
 * Whether a payment is in progress or has just succeeded. In both cases, the guest isn't asked to start again when the
 * time runs out.
 */
const selectIsPayingOrPaid = (state: RootState) =>
  selectIsPaying(state) || state.router.location?.pathname === "/purchase/confirm";

/** Countdown that gives the guest 15 minutes to pay. After that, the guest has to start again. */
export function CountdownRow({ sessionExpired }: { sessionExpired?: boolean }) {
  const goBack = useGoBack();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const order = useLocation().state as PurchaseOrder;
  return (
    <Row>
      <DurationIcon aria-hidden width="20" height="20" />
      <Body2 component="span">
        <SessionCountdown
          timeS={TIME_CONSTANTS.FIFTEEN_MINUTES_MS / TIME_CONSTANTS.ONE_SECOND_MS}
          action={goBack}
          onEnd={() => dispatch(paymentTimeExpired(buildPurchaseAction(order, {}, {}, store.getState())))}
          sessionExpired={sessionExpired}
          isPaying={useSelector(selectIsPayingOrPaid)}
        />
      </Body2>
    </Row>
  );
}

const Row = styled.div({ display: "flex", alignItems: "center", gap: "0.5rem", marginBottom: "1rem" });
