import styled from "@emotion/styled";
import type { AriaAttributes, ReactNode } from "react";
import { futureYearOptions, monthOptions } from "#brand/dateOptions";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { FieldHelperText } from "../fields/FieldHelperText";
import { getPlainBoxStyles } from "../fields/fieldStyles";
import { QuestionSolidIcon } from "../icons/QuestionSolidIcon";
import { Body2, ScreenReaderOnly } from "../text/Typography";
import type { CardField } from "./hostedSession";
import { usePaymentSession } from "./PaymentSessionContext";
import type { WithPaymentSessionProps } from "./withPaymentSession";

const ERROR_IDS: Record<CardField, string> = {
  cardNumber: "cardNumberError",
  securityCode: "cvvError",
  expiryMonth: "expMonthError",
  expiryYear: "expYearError",
};

/**
 * Fields for the card number, security code and expiry date. The card gateway replaces them with its own fields, so
 * that the app never reads the card details. Inside a `PaymentSessionProvider`, as on the payment page, pass no props.
 * In a component wrapped in `withPaymentSession`, as in the check-in, pass on its props `fieldErrors` and
 * `toggleCVVModal`.
 */
export function HostedCardFields(props: Partial<Pick<WithPaymentSessionProps, "fieldErrors" | "toggleCVVModal">>) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const context = usePaymentSession();
  const { fieldErrors = context.fieldErrors, toggleCVVModal = context.toggleCVVModal } = props;

  return (
    <>
      <div aria-live="assertive">
        {(Object.keys(ERROR_IDS) as CardField[]).map(
          (name) =>
            fieldErrors[name] && (
              <ScreenReaderOnly key={name} id={ERROR_IDS[name]}>
                {fieldErrors[name]}
              </ScreenReaderOnly>
            ),
        )}
      </div>
      <Rows>
        <CardPaymentFields>
          <CardFieldFrame
            name="cardNumber"
            label={formatMessage(appMessages.cardNumber)}
            error={fieldErrors.cardNumber}
          >
            <FieldPlaceholder
              type="text"
              id="card-number"
              autoComplete="cc-number"
              aria-label={formatMessage(appMessages.cardNumberAria)}
              aria-describedby={ERROR_IDS.cardNumber}
              tabIndex={0}
              readOnly
            />
          </CardFieldFrame>
          <CardFieldFrame
            name="securityCode"
            label={formatMessage(appMessages.cvv)}
            help={
              <HelpButton kind="icon" type="button" aria-label="faq" onClick={() => toggleCVVModal()}>
                <QuestionSolidIcon width="14" height="14" />
              </HelpButton>
            }
            error={fieldErrors.securityCode}
          >
            <FieldPlaceholder
              type="password"
              id="security-code"
              autoComplete="cc-csc"
              aria-label={formatMessage(appMessages.cvvAria)}
              aria-describedby={ERROR_IDS.securityCode}
              tabIndex={0}
              readOnly
            />
          </CardFieldFrame>
        </CardPaymentFields>
        <TwoColumnFields>
          <CardFieldFrame
            name="expiryMonth"
            label={formatMessage(appMessages.expiryMonth)}
            error={fieldErrors.expiryMonth}
          >
            <SelectPlaceholder
              id="expiry-month"
              autoComplete="cc-exp-month"
              aria-label={formatMessage(appMessages.expiryMonthAria)}
              aria-describedby={ERROR_IDS.expiryMonth}
              options={monthOptions(intl)}
            />
          </CardFieldFrame>
          <CardFieldFrame
            name="expiryYear"
            label={formatMessage(appMessages.expiryYear)}
            error={fieldErrors.expiryYear}
          >
            <SelectPlaceholder
              id="expiry-year"
              autoComplete="cc-exp-year"
              aria-label={formatMessage(appMessages.expiryYearAria)}
              aria-describedby={ERROR_IDS.expiryYear}
              options={futureYearOptions(intl)}
            />
          </CardFieldFrame>
        </TwoColumnFields>
      </Rows>
    </>
  );
}

interface CardFieldFrameProps {
  name: CardField;
  label: string;
  /** Button next to the label. */
  help?: ReactNode;
  error?: string;
  children: ReactNode;
}

/** Label and error message around a card field. */
const CardFieldFrame = ({ name, label, help, error, children }: CardFieldFrameProps) => (
  <div className={name}>
    <FieldRow>
      <Body2 component="span" aria-hidden>
        {label}
      </Body2>
      {help}
    </FieldRow>
    {children}
    <FieldHelperText touched error={error} />
  </div>
);

interface SelectPlaceholderProps extends AriaAttributes {
  id: string;
  autoComplete: string;
  options: ReturnType<typeof monthOptions>;
}

const SelectPlaceholder = ({ options, ...attributes }: SelectPlaceholderProps) => (
  <FieldPlaceholder as="select" tabIndex={0} defaultValue="" {...attributes}>
    {options.map(({ value, label, disabled }) => (
      <option key={value} value={value} disabled={disabled}>
        {label}
      </option>
    ))}
  </FieldPlaceholder>
);

const Rows = styled.div({ display: "grid", gap: "1.25rem", margin: "1.25rem 0" });

const { devices, grid } = brandTheme;

/**
 * Grid for the card number and security code. Both fields are iframes, in elements with the classes `cardNumber` and
 * `securityCode`.
 */
const CardPaymentFields = styled.div({
  display: "grid",
  gap: grid.gap,
  "& iframe": { maxWidth: "none" },
  [`@media ${devices.mobileL}`]: {
    gridTemplateColumns: "2fr 1fr",
    "& .cardNumber iframe": { maxWidth: "60vw" },
    "& .securityCode iframe": { maxWidth: "30vw" },
  },
});

/** Grid for the expiry month and year, which are iframes, too. At large font sizes, the year wraps below the month. */
const TwoColumnFields = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(100%, 7rem), 1fr))",
  gap: grid.gap,
  "& > * > iframe": { maxWidth: "43vw" },
});

/** Row for the label above a field. */
const FieldRow = styled.div({ display: "flex", alignItems: "center", minHeight: "1.75rem" });

const FieldPlaceholder = styled.input({
  ...getPlainBoxStyles(),
  borderColor: brandTheme.inputField.borderColor,
  display: "block",
  boxSizing: "border-box",
  width: "100%",
  margin: 0,
});

const HelpButton = styled(Button)({ marginLeft: "0.5rem" });
