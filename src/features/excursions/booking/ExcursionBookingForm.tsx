import { useMemo } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice } from "#core/money";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { FieldArray } from "#forms/FieldArray";
import { cartActions } from "#state/actions/cart";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import type { PartyMember } from "#state/types/account";
import { PartyCheckboxFields } from "#ui/fields/PartyCheckboxFields";
import { SelectField } from "#ui/fields/SelectField";
import { TermsField } from "#ui/fields/TermsField";
import { AppForm } from "#ui/forms/AppForm";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { Body1, Body2, H1, H5 } from "#ui/text/Typography";
import type { DatedExcursion } from "../selectors";
import { type BookingValues, type GuestOption, validateExcursionBooking } from "./bookingRules";
import { ConnectedExcursionPrice } from "./ExcursionPrice";
import { PreCruiseMultiPurchaseNote } from "./PreCruiseMultiPurchaseNote";
import type { DepartureOption } from "./useDepartureOptions";

interface Props {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
  departures: readonly DepartureOption[];
  /** One checkbox option for each member of the party. */
  guestOptions: readonly GuestOption[];
  initialValues: BookingValues;
  hasOverlap: boolean;
  /** Whether the form adds the excursion to the cart. This is only possible before the voyage. */
  isCartMode: boolean;
  /** Whether the stored form values belong to another tour so that `initialValues` must replace them. */
  isNew: boolean;
  onSubmit: (values: BookingValues) => void;
}

const SUBMIT_REQUESTS = [WAITING_FOR.BOOK_SHOREX, cartActions.addItemToCart.type, fetchPurchasesAction.type];

/** Form with the departure, the guests and their weights, and the terms and conditions. */
export function ExcursionBookingForm(props: Props) {
  const { excursion, party, departures, guestOptions, initialValues, isNew, hasOverlap, isCartMode } = props;
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const { maxWeightAllowed, pricingImpactors = {}, nameExcursion, departure } = excursion;
  const { priceIsWeightDependent, surchargeAmount = 0, surchargeWeightLimit = 0 } = pricingImpactors;
  const formProps = useMemo(() => ({ excursion, partyCheckboxValues: guestOptions }), [excursion, guestOptions]);
  const departureLabel = formatMessage(appMessages.departureTime, { number: Math.max(departures.length, 1) });
  return (
    <AppForm<BookingValues>
      form={FORM_NAMES.BOOK_NOW}
      initialValues={initialValues}
      enableReinitialize={isNew}
      validate={validateExcursionBooking}
      props={formProps}
      isSubmittingAction={SUBMIT_REQUESTS}
      onSubmit={props.onSubmit}
    >
      <H1 margin="0 0 0.75rem">{nameExcursion}</H1>
      <LabelValueList>
        <LabelValue label={formatMessage(appMessages.date)} value={departure.dateDprt.toFormat("MMM d, yyyy")} />
        <ConnectedExcursionPrice excursionDetails={excursion} />
        {departures.length < 2 && (
          <LabelValue label={departureLabel} value={departures[0]?.label ?? formatMessage(appMessages.atYourLeisure)} />
        )}
      </LabelValueList>
      {!!maxWeightAllowed && (
        <Body2 margin="0.75rem 0 0">{formatMessage(appMessages.excursionWeightLimit, { max: maxWeightAllowed })}</Body2>
      )}
      {priceIsWeightDependent && (
        <Body2 margin="0.75rem 0 0">
          {formatMessage(appMessages.excursionWeightSurcharge, {
            weight: surchargeWeightLimit,
            price: formatPrice(surchargeAmount),
          })}
        </Body2>
      )}
      {hasOverlap && (
        <Body2 color="error" role="alert" margin="0.75rem 0 0">
          {formatMessage(appMessages.overlappingExcursionWarning)}
        </Body2>
      )}
      {departures.length > 1 && (
        <Field name="departure" component={SelectField} labeled label={departureLabel} options={departures} />
      )}
      {isCartMode && party.some(({ totalShxDollarAmountLeft = 0 }) => totalShxDollarAmountLeft > 0) && (
        <Body2 margin="1rem 0 0">
          <AboutIcon width="1rem" height="1rem" style={{ verticalAlign: "-0.15rem" }} />{" "}
          {formatMessage(appMessages.shorexCredit)}
        </Body2>
      )}
      <H5 component="h2" margin="1.5rem 0 0.5rem">
        {formatMessage(appMessages.selectGuests)}
      </H5>
      <FieldArray
        name="guests"
        component={PartyCheckboxFields}
        partyCheckboxValues={guestOptions}
        maxWeightAllowed={maxWeightAllowed}
        priceIsWeightDependent={priceIsWeightDependent}
      />
      {!isPreCruise && (
        <div style={{ marginTop: "1rem" }}>
          <TermsField
            form={FORM_NAMES.BOOK_NOW}
            name="termsAndConditions"
            agreement={(termsAndConditionsLink) =>
              formatMessage(appMessages.agreeToTermsAndConditions, { termsAndConditionsLink })
            }
          >
            <Body1 style={{ whiteSpace: "pre-line" }}>
              {formatMessage(appMessages.shorexTermsAndCondtions, { lineBreak: "\n\n" })}
            </Body1>
          </TermsField>
        </div>
      )}
      {!isCartMode && (
        <Body1 component="div" margin="1rem 0 0">
          <PreCruiseMultiPurchaseNote />
        </Body1>
      )}
    </AppForm>
  );
}
