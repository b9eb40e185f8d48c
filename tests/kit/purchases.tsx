import { PriceIcon } from "#ui/icons/PriceIcon";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { BadgedSummary } from "#ui/purchase/BadgedSummary";
import { CancellationPanel } from "#ui/purchase/CancellationPanel";
import { ConfirmDeclineFooter } from "#ui/purchase/ConfirmDeclineFooter";
import { ExcursionPriceSummary } from "#ui/purchase/ExcursionPriceSummary";
import { InfoBanner } from "#ui/purchase/InfoBanner";
import { PurchaseConfirmationPanel } from "#ui/purchase/PurchaseConfirmationPanel";
import { RefundConfirmationPanel } from "#ui/purchase/RefundConfirmationPanel";
import { RefundDetails } from "#ui/purchase/RefundDetails";
import { Body2 } from "#ui/text/Typography";
import { nothing, Piece } from "./Piece";

export const Purchases = () => (
  <>
    <Piece of="promotions/PromotionalCreditBanner">
      <PromotionalCreditBanner />
    </Piece>
    <Piece of="purchase/ExcursionPriceSummary">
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
    </Piece>
    <Piece of="purchase/BadgedSummary, purchase/InfoBanner">
      <BadgedSummary icon={<PriceIcon />} header="Price">
        <Body2>$219.00 for each guest</Body2>
      </BadgedSummary>
      <InfoBanner info="The sum goes to your account on board." />
    </Piece>
    <Piece of="purchase/PurchaseConfirmationPanel, purchase/RefundConfirmationPanel, purchase/CancellationPanel">
      <PurchaseConfirmationPanel
        paymentAmount="$438.00"
        label="Paid"
        codeLabel="Confirmation"
        confirmationCode="K7Q2"
        confirmationNote="We have sent you an e-mail."
      />
      <RefundConfirmationPanel refundAmount="$219.00" label="Comes back to your card" />
      <CancellationPanel label="Cancelled" title="A walk to the glacier" />
    </Piece>
    <Piece of="purchase/RefundDetails, purchase/ConfirmDeclineFooter">
      <RefundDetails dateLabel="Date" date="March 10" refundLabel="Refund" refund="$219.00" />
      <ConfirmDeclineFooter confirmLabel="Cancel it" declineLabel="Keep it" formName="" onDecline={nothing} />
    </Piece>
  </>
);
