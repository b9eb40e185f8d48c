import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { futureYearOptions, monthOptions } from "#brand/dateOptions";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "../buttons/Button";
import { FieldHelperText } from "../fields/FieldHelperText";
import { getPlainBoxStyles } from "../fields/fieldStyles";
import { QuestionSolidIcon } from "../icons/QuestionSolidIcon";
import { CardPaymentFields, FieldRow, TwoColumnFields } from "../layout/grids";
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
 * The card's number, security code and expiry: the gateway puts its own fields in the place of these, and the app never
 * reads what is typed. A component under `withPaymentSession` passes its two properties on.
 */
export function HostedCardFields(props: Partial<Pick<WithPaymentSessionProps, "fieldErrors" | "toggleCVVModal">>) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const context = usePaymentSession();
  const { fieldErrors = context.fieldErrors, toggleCVVModal = context.toggleCVVModal } = props;

  const field = (name: CardField, label: string, input: ReactNode, help?: ReactNode) => (
    <div className={name}>
      <FieldRow>
        <Body2 component="span" aria-hidden>
          {label}
        </Body2>
        {help}
      </FieldRow>
      {input}
      <FieldHelperText touched error={fieldErrors[name]} />
    </div>
  );
  const input = (name: CardField, type: string, id: string, label: string, autoComplete: string) => (
    <FieldPlaceholder
      type={type}
      id={id}
      aria-label={label}
      aria-describedby={ERROR_IDS[name]}
      autoComplete={autoComplete}
      tabIndex={0}
      readOnly
    />
  );
  const select = (name: CardField, id: string, label: string, autoComplete: string, options: typeof months) => (
    <FieldPlaceholder
      as="select"
      id={id}
      aria-label={label}
      aria-describedby={ERROR_IDS[name]}
      autoComplete={autoComplete}
      tabIndex={0}
      defaultValue=""
    >
      {options.map(({ value, label: text, disabled }) => (
        <option key={value} value={value} disabled={disabled}>
          {text}
        </option>
      ))}
    </FieldPlaceholder>
  );
  const months = monthOptions(intl);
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
          {field(
            "cardNumber",
            formatMessage(appMessages.cardNumber),
            input("cardNumber", "text", "card-number", formatMessage(appMessages.cardNumberAria), "cc-number"),
          )}
          {field(
            "securityCode",
            formatMessage(appMessages.cvv),
            input("securityCode", "password", "security-code", formatMessage(appMessages.cvvAria), "cc-csc"),
            <HelpButton kind="icon" type="button" aria-label="faq" onClick={() => toggleCVVModal()}>
              <QuestionSolidIcon width="14" height="14" />
            </HelpButton>,
          )}
        </CardPaymentFields>
        <TwoColumnFields>
          {field(
            "expiryMonth",
            formatMessage(appMessages.expiryMonth),
            select("expiryMonth", "expiry-month", formatMessage(appMessages.expiryMonthAria), "cc-exp-month", months),
          )}
          {field(
            "expiryYear",
            formatMessage(appMessages.expiryYear),
            select(
              "expiryYear",
              "expiry-year",
              formatMessage(appMessages.expiryYearAria),
              "cc-exp-year",
              futureYearOptions(intl),
            ),
          )}
        </TwoColumnFields>
      </Rows>
    </>
  );
}

const Rows = styled.div({ display: "grid", gap: "1.25rem", margin: "1.25rem 0" });

const FieldPlaceholder = styled.input({
  ...getPlainBoxStyles(),
  borderColor: brandTheme.inputField.borderColor,
  display: "block",
  boxSizing: "border-box",
  width: "100%",
  margin: 0,
});

const HelpButton = styled(Button)({ marginLeft: "0.5rem" });
