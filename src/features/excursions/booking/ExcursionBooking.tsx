import styled from "@emotion/styled";
import { useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice } from "#core/money";
import { getExcursionPricing } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import type { PartyMember } from "#state/types/account";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { useSyncGuestsWithParty } from "#ui/forms/useSyncGuestsWithParty";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body2 } from "#ui/text/Typography";
import type { DatedExcursion } from "../selectors";
import { type BookingValues, excursionTotalPrice } from "./bookingRules";
import { ExcursionBookingForm } from "./ExcursionBookingForm";
import { useDepartureOptions } from "./useDepartureOptions";
import { useGuestOptions } from "./useGuestOptions";
import { useInitialBookingValues } from "./useInitialBookingValues";
import { useRedirectOnLateConfirmation } from "./useRedirectOnLateConfirmation";
import { useSubmitExcursionBooking } from "./useSubmitExcursionBooking";
import { useSyncDepartureToUrl } from "./useSyncDepartureToUrl";

interface Props {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
}

/** Booking form for an excursion, with the total price and the submit button below it. */
export function ExcursionBooking({ excursion, party }: Props) {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isCartMode = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  const user = useSelector(selectCurrentUser);

  const { formValues, hasValues } = useTourFormValues(excursion);
  const [isNew] = useState(!hasValues);
  const departures = useDepartureOptions(excursion);
  const defaultDeparture = (departures.find(({ disabled }) => !disabled) ?? departures[0])?.value ?? null;
  const departureId = formValues.departure ?? defaultDeparture ?? excursion.departure.idTourDprt;
  const { guestOptions, hasOverlap } = useGuestOptions({ excursion, party, isCartMode, departureId });
  const initialValues = useInitialBookingValues({ excursion, party, guestOptions, defaultDeparture });

  useSyncGuestsWithParty(FORM_NAMES.BOOK_NOW, party);
  useSyncDepartureToUrl(formValues.departure);
  useRedirectOnLateConfirmation(formValues.departure);
  usePageTitle(
    formatMessage(appMessages.bookNow),
    excursion.nameExcursion,
    excursion.departure.dateDprt.toFormat("MMM d, yyyy"),
    formatMessage(appMessages.shoreExcursion),
  );

  const totalPrice = excursionTotalPrice({
    party,
    guests: formValues.guests ?? initialValues.guests,
    guestOptions,
    pricing: getExcursionPricing({ excursion, user }),
    pricingImpactors: excursion.pricingImpactors,
  });
  const submit = useSubmitExcursionBooking({
    excursion,
    party,
    guestOptions,
    totalPrice,
    isCartMode,
    isPreCruise,
  });
  return (
    <PageContainer>
      <ActionLayout
        action={
          <Footer>
            <Body2 align="center">
              {formatMessage(appMessages.totalPrice)}:{" "}
              <Body2 component="span" color="secondary" bold>
                {formatPrice(totalPrice)}
              </Body2>
            </Body2>
            <SubmitButton
              form={FORM_NAMES.BOOK_NOW}
              normalCase
              disabled={guestOptions.every(({ disabled }) => disabled)}
            >
              {formatMessage(isCartMode ? appMessages.addToCart : appMessages.confirmBooking)}
            </SubmitButton>
          </Footer>
        }
      >
        <PageColumn>
          <ExcursionBookingForm
            excursion={excursion}
            party={party}
            departures={departures}
            guestOptions={guestOptions}
            initialValues={initialValues}
            isNew={isNew}
            hasOverlap={hasOverlap}
            isCartMode={isCartMode}
            onSubmit={submit}
          />
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/**
 * Returns the current values of the booking form. After a reload, the store may still contain the values for another
 * tour. In that case, `formValues` is empty and `hasValues` is false.
 */
function useTourFormValues({ excursionDepartures }: DatedExcursion) {
  const storedValues = useFormValues(FORM_NAMES.BOOK_NOW) as Partial<BookingValues>;
  const hasValues = excursionDepartures.some(({ idTourDprt }) => String(idTourDprt) === String(storedValues.departure));
  const formValues: Partial<BookingValues> = hasValues ? storedValues : {};
  return { formValues, hasValues };
}

const Footer = styled.div({ display: "grid", justifyItems: "center", gap: "0.5rem", width: "100%" });
