import { CancellationPanel } from "#features/excursions/cancellation/CancellationPanel";
import { ConfirmDeclineFooter } from "#features/excursions/cancellation/ConfirmDeclineFooter";
import { InfoBanner } from "#features/excursions/cancellation/InfoBanner";
import { PurchaseConfirmationPanel } from "#features/excursions/cancellation/PurchaseConfirmationPanel";
import { RefundConfirmationPanel } from "#features/excursions/cancellation/RefundConfirmationPanel";
import { RefundDetails } from "#features/excursions/cancellation/RefundDetails";
import { PriceIcon } from "#ui/icons/PriceIcon";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { BadgedSummary } from "#ui/purchase/BadgedSummary";
import { ExcursionPriceSummary } from "#ui/purchase/ExcursionPriceSummary";
import { Body2 } from "#ui/text/Typography";
import { ComponentExample, noop } from "./ComponentExample";

export const Purchases = () => (
  <>
    <ComponentExample of="promotions/PromotionalCreditBanner">
      <PromotionalCreditBanner />
    </ComponentExample>
    <ComponentExample of="purchase/ExcursionPriceSummary">
      <ExcursionPriceSummary
        excursionHeader="Excursion"
        excursionTitle="A walk to the glacier"
        confirmedGuests={[
          { name: "Ann", price: "$219.00" },
          { name: "Ben", price: "$219.00" },
        ]}
        confirmedGuestsLabel="Guests"
        totalLabel="Total USD"
        total="$438.00"
      />
    </ComponentExample>
    <ComponentExample of="purchase/BadgedSummary, #features/excursions/cancellation/InfoBanner">
      <BadgedSummary icon={<PriceIcon />} header="Price">
        <Body2>$219.00 for each guest</Body2>
      </BadgedSummary>
      <InfoBanner info="The sum goes to your account on board." />
    </ComponentExample>
    <ComponentExample of="#features/excursions/cancellation/PurchaseConfirmationPanel, #features/excursions/cancellation/RefundConfirmationPanel, #features/excursions/cancellation/CancellationPanel">
      <PurchaseConfirmationPanel
        paymentAmount="$438.00"
        label="Paid"
        codeLabel="Confirmation"
        confirmationCode="K7Q2"
        confirmationNote="We have sent you an e-mail."
      />
      <RefundConfirmationPanel refundAmount="$219.00" label="Comes back to your card" />
      <CancellationPanel label="Cancelled" title="A walk to the glacier" />
    </ComponentExample>
    <ComponentExample of="#features/excursions/cancellation/RefundDetails, #features/excursions/cancellation/ConfirmDeclineFooter">
      <RefundDetails dateLabel="Date" date="March 10" refundLabel="Refund" refund="$219.00" />
      <ConfirmDeclineFooter confirmLabel="Cancel it" declineLabel="Keep it" formName="" onDecline={noop} />
    </ComponentExample>
  </>
);
