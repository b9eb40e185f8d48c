import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { useNavigate, useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectCheckin } from "#state/selectors/checkin";
import { Button } from "#ui/buttons/Button";
import { ButtonGroup } from "#ui/buttons/ButtonGroup";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { Price } from "#ui/text/Price";
import { Body1 } from "#ui/text/Typography";
import { CreditCardPaymentForm } from "./CreditCardPaymentForm";
import { PrepaidCashForm } from "./PrepaidCashForm";

/** Payment method for purchases on board. Empty until the guest selects one. */
export type PaymentMethod = "" | "creditcard" | "prepaid";

const DOLLARS_PER_DAY = 60;
const DOLLARS_PER_DAY_OF_LONG_VOYAGE = 30;
const isLongVoyage = (tripDays: number) => tripDays > 25;

/** Returns the amount in dollars that is reserved on the guest's card, or that the guest must bring in cash. */
const getPreauthorizedAmount = (tripDays = 0) =>
  tripDays * (isLongVoyage(tripDays) ? DOLLARS_PER_DAY_OF_LONG_VOYAGE : DOLLARS_PER_DAY);

interface Props {
  paymentForm: PaymentMethod;
  setPaymentForm: (method: PaymentMethod) => void;
}

/** Buttons for paying by card or in cash, with the required amount and the form for the selected method. */
export function PaymentMethodChooser({ paymentForm, setPaymentForm }: Props) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const { guestIndex } = useParams();
  const { tripDays } = useSelector(selectCheckin);
  const isPayingByCard = paymentForm === "creditcard";
  const amount = isPayingByCard
    ? appMessages.preauthorizedCardPaymentCredit
    : appMessages.preauthorizedCardPaymentPrepaid;
  return (
    <>
      <PaymentMethodButtons>
        <Button
          kind="TERTIARY_CTA"
          type="button"
          aria-pressed={isPayingByCard}
          onClick={() => setPaymentForm("creditcard")}
        >
          {formatMessage(appMessages.creditCard)}
        </Button>
        <Button
          kind="SECONDARY_CTA"
          type="button"
          aria-pressed={paymentForm === "prepaid"}
          onClick={() => setPaymentForm("prepaid")}
        >
          {formatMessage(appMessages.cashPrepaidCard)}
        </Button>
      </PaymentMethodButtons>
      <Amount>
        <Body1>
          {formatMessage(amount, { totalCost: <Price key="amount" price={getPreauthorizedAmount(tripDays)} /> })}
        </Body1>
        <Button
          kind="icon"
          type="button"
          aria-label="Info Icon"
          onClick={() => navigate(`/checkin/${guestIndex}/onboardAccounts`)}
        >
          <AboutIcon width="25" height="25" />
        </Button>
      </Amount>
      {isPayingByCard && <CreditCardPaymentForm buttonText={appMessages.saveAndContinue} />}
      {paymentForm === "prepaid" && <PrepaidCashForm />}
    </>
  );
}

/** Buttons for the payment methods. The selected one has a bar at its bottom edge. */
const PaymentMethodButtons = styled(ButtonGroup)({
  overflowWrap: "anywhere",
  "& [aria-pressed=true]": { boxShadow: `inset 0 -4px ${brandTheme.buttons.primaryCTA.default.background}` },
});

const Amount = styled.div({ display: "flex", alignItems: "start", justifyContent: "space-between", gap: "1rem" });
