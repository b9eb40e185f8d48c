import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { routerReplace } from "#state/actions/router";
import { Button } from "#ui/buttons/Button";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { ExcursionPriceSummary } from "#ui/purchase/ExcursionPriceSummary";
import { InfoBanner } from "./InfoBanner";
import { RefundConfirmationPanel } from "./RefundConfirmationPanel";

/** Result of the cancellation, which is passed to the page in the router's location state. */
interface Refund {
  cancelledGuests: { name: string; refund: number }[];
  excursion?: { nameExcursion?: string };
  totalRefund: number;
}

export function ShorexRefundRoute() {
  const refund = useLocation().state as Refund | null;
  const goBack = useGoBack();
  const hasNoRefund = !refund?.cancelledGuests;
  useEffect(() => {
    if (hasNoRefund) goBack();
  }, [hasNoRefund, goBack]);
  return refund?.cancelledGuests && <RefundConfirmation {...refund} />;
}

function RefundConfirmation({ cancelledGuests, excursion, totalRefund }: Refund) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  usePageTitle(formatMessage(appMessages.refundPaymentComplete));
  const total = formatPrice(totalRefund);
  return (
    <PageContainer>
      <ActionLayout
        action={
          <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(routerReplace("/shorex"))}>
            {formatMessage(appMessages.bookMore)}
          </Button>
        }
      >
        <RefundConfirmationPanel refundAmount={total} label={formatMessage(appMessages.refundPaymentComplete)} />
        <InfoBanner info={formatMessage(appMessages.refundInfo)} />
        <div style={{ padding: "1rem 1.5rem 2rem" }}>
          <ExcursionPriceSummary
            confirmedGuestsLabel={formatMessage(appMessages.cancelledGuests)}
            confirmedGuests={cancelledGuests.map(({ name, refund }) => ({ name, price: formatPrice(refund) }))}
            excursionHeader={formatMessage(appMessages.shoreExcursion)}
            excursionTitle={excursion?.nameExcursion ?? ""}
            total={total}
            totalLabel={formatMessage(appMessages.totalUSD)}
          />
        </div>
      </ActionLayout>
    </PageContainer>
  );
}
