import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatFullName } from "#core/text";
import { ActionLink } from "#ui/buttons/ActionLink";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { MediaQueryView } from "#ui/layout/MediaQueryView";
import { Body1, Link } from "#ui/text/Typography";
import { removeCoveredPassengerAction, removePaymentMethodAction } from "../actions";
import { selectFullCheckin } from "../record";
import { CheckinTerms } from "./CheckinTerms";
import { FormButtonRow } from "./FormButtonRow";
import { findCoverage, findPayer } from "./payers";
import { useSavePayment } from "./useSavePayment";

/** The selected guest's stored payment method, with a link to remove it. */
export function PaymentOnFile() {
  const { formatMessage } = useIntl();
  const { save } = useSavePayment();
  const checkin = useSelector(selectFullCheckin);
  const payer = findPayer(checkin);
  const coverage = findCoverage(checkin);
  const coveringPayer = checkin.payers.find(({ idCheckinPayer }) => idCheckinPayer === coverage?.idCheckinPayer);

  const renderRemoveLink = (
    label: MessageDescriptor,
    remove: typeof removePaymentMethodAction | typeof removeCoveredPassengerAction,
  ) => (
    <Link component={ActionLink} callback={() => save(remove())}>
      {formatMessage(label)}
    </Link>
  );
  const ownCardMessage =
    payer?.creditCardLastFour &&
    formatMessage(appMessages.cardOnFile, {
      paymentDataCreditCardType: payer.creditCardType ?? "",
      paymentDataCreditCardLastFour: payer.creditCardLastFour,
      formattedExpirationDate: [payer.creditCardExpireMonth, payer.creditCardExpireYear].join("/"),
    });
  const coverageMessage = coveringPayer?.creditCardLastFour
    ? formatMessage(appMessages.alreadyCovered, {
        firstName: coveringPayer.firstName ?? "",
        lastName: coveringPayer.lastName ?? "",
        payerDataCreditCardType: coveringPayer.creditCardType ?? "",
        payerDataCreditCardLastFour: coveringPayer.creditCardLastFour,
      })
    : `${formatFullName(coveringPayer ?? {})}: ${formatMessage(appMessages.payingCash)}`;
  return (
    <>
      <Body1>
        {ownCardMessage && (
          <>
            {ownCardMessage} {renderRemoveLink(appMessages.delete, removePaymentMethodAction)}
          </>
        )}
        {payer && !ownCardMessage && (
          <>
            {formatMessage(appMessages.payingCash)} {renderRemoveLink(appMessages.undo, removePaymentMethodAction)}
          </>
        )}{" "}
        {coverage && (
          <>
            {coverageMessage} {renderRemoveLink(appMessages.delete, removeCoveredPassengerAction)}
          </>
        )}
      </Body1>
      <CheckinTerms terms={formatMessage(appMessages.prepaidOnboardTermsAndConditions)} />
      <MediaQueryView breakpoint="TABLET">
        <FormButtonRow>
          <SubmitButton form={FORM_NAMES.OLCI_PAYMENT_METHOD}>
            {formatMessage(appMessages.saveAndContinue)}
          </SubmitButton>
        </FormButtonRow>
      </MediaQueryView>
    </>
  );
}
