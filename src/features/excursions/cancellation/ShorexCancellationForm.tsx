import { useEffect, useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice, sumMoney } from "#core/money";
import { formatAgeIfNameShared, formatFullName } from "#core/text";
import { FieldArray } from "#forms/FieldArray";
import { selectFormValues } from "#forms/formSelectors";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { fetchPurchasesAction, PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { getExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { parseGuestItemId } from "#state/rules/schedule";
import { selectCurrentUser } from "#state/selectors/account";
import { selectActiveParty } from "#state/selectors/bookings";
import { selectUserShorex } from "#state/selectors/schedule";
import type { PartyMember } from "#state/types/account";
import { PartyCheckboxFields } from "#ui/fields/PartyCheckboxFields";
import { AppForm } from "#ui/forms/AppForm";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";
import { isUserBookedOnDeparture } from "../booking/bookingRules";
import type { DatedExcursion } from "../selectors";
import { toSerializableExcursion } from "../toSerializableExcursion";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import { CancellationPanel } from "./CancellationPanel";
import { ConfirmDeclineFooter } from "./ConfirmDeclineFooter";
import { DetailLayout } from "./DetailLayout";
import { FormSection } from "./FormSection";
import { RefundDetails } from "./RefundDetails";
import { useCancelExcursionBooking } from "./useCancelExcursionBooking";

const FORM_NAME = FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST;
const CANCELLATION_REQUESTS = [startShorexBookingCancellation.type, PURCHASE_IN_DOUBT];
const SUBMIT_REQUESTS = [...CANCELLATION_REQUESTS, fetchPurchasesAction.type];

interface CancellationValues {
  /**
   * Each entry contains the guest's id, because positions in the list change when someone cancels on another device.
   */
  selectedToCancel: { userID: string; checked?: boolean }[];
}

const validateShorexCancellation = ({ selectedToCancel }: Partial<CancellationValues>) =>
  selectedToCancel && !selectedToCancel.some(({ checked }) => checked)
    ? { selectedToCancel: appMessages.selectAtLeastOneGuestCancel }
    : {};

/**
 * Form for cancelling an excursion for one or more guests. It shows the total refund. Guests can open it from the
 * planner, but not by entering its URL.
 */
export function ShorexCancellationForm() {
  const { excursion, isSearching } = useFetchRouteExcursion();
  const { guests, itemIds } = useExcursionGuests(excursion);
  const { pathname, state } = useLocation();
  const isCancellationAllowed = !!(state as { validCancel?: boolean } | null)?.validCancel;
  const goBack = useGoBack();
  const hasNothingToCancel = !excursion || !guests.length || !itemIds.size || !isCancellationAllowed;
  // After a successful cancellation, there may be no guests left. Don't go back in this case, because the app is about
  // to open the confirmation page.
  const isCancelling = useIsWaitingFor(CANCELLATION_REQUESTS);
  useEffect(() => {
    if (hasNothingToCancel && !isSearching && !isCancelling && window.location.pathname === pathname) goBack();
  }, [hasNothingToCancel, isSearching, isCancelling, pathname, goBack]);
  if (hasNothingToCancel) return <LoadingOverlay display />;
  return <ExcursionCancellation excursion={excursion} guests={guests} itemIds={itemIds} />;
}

/**
 * Returns the guests who are booked on the excursion, with their refunds, and a map from guest ids to the ids of the
 * items to cancel.
 */
function useExcursionGuests(excursion?: DatedExcursion) {
  const user = useSelector(selectCurrentUser);
  const party = useSelector(selectActiveParty);
  const bookedExcursions = useSelector(selectUserShorex);
  return useMemo(() => {
    const itemIds = new Map<string, string | undefined>();
    if (!excursion) return { guests: [], itemIds };
    const departureId = excursion.departure.idTourDprt;
    const pricing = getExcursionPricing({ excursion, user });
    // Guests who were booked later are in a separate schedule entry.
    const departureBookings = bookedExcursions.filter(({ idTourDprt }) => String(idTourDprt) === String(departureId));
    for (const entry of departureBookings.flatMap(({ guestItemId = [] }) => guestItemId)) {
      const { guestId, itemId } = parseGuestItemId(entry);
      itemIds.set(guestId, itemId);
    }
    const guests = party
      .filter(({ userID }) => isUserBookedOnDeparture(departureId, userID, departureBookings))
      .map((guest) => ({
        ...guest,
        name: formatFullName(guest) + formatAgeIfNameShared(guest, party),
        refund: guestExcursionPrice(guest, pricing),
      }));
    return { guests, itemIds };
  }, [excursion, user, party, bookedExcursions]);
}

interface Props extends ReturnType<typeof useExcursionGuests> {
  excursion: DatedExcursion;
}

function ExcursionCancellation({ excursion, guests, itemIds }: Props) {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const cancel = useCancelExcursionBooking();
  const { selectedToCancel = [] } = useFormValues(FORM_NAME) as Partial<CancellationValues>;
  const initialValues = useInitialValues(guests);
  usePageTitle(formatMessage(appMessages.confirmCancellation), excursion.nameExcursion);

  const cancelledGuests = guests.filter(({ userID }) =>
    selectedToCancel.some((selection) => selection.userID === userID && selection.checked),
  );
  const totalRefund = sumMoney(...cancelledGuests.map(({ refund }) => refund));
  const submit = () =>
    cancel(
      startShorexBookingCancellation({
        cancelledGuests,
        excursion: toSerializableExcursion(excursion),
        guestItemIds: cancelledGuests.flatMap(({ userID }) => itemIds.get(userID) ?? []),
        totalRefund,
      }),
    );
  return (
    <PageContainer>
      <DetailLayout backgroundColor="white">
        <DetailLayout.Content>
          <DetailLayout.Header>
            <CancellationPanel
              label={formatMessage(appMessages.shorexCancellationFor)}
              title={excursion.nameExcursion}
            />
          </DetailLayout.Header>
          <DetailLayout.Info>
            <RefundDetails
              dateLabel={formatMessage(appMessages.date)}
              date={excursion.departure.dateDprt.toFormat("MMM d, yyyy")}
              refundLabel={formatMessage(appMessages.refundAmount)}
              refund={formatPrice(totalRefund)}
            />
          </DetailLayout.Info>
          <DetailLayout.Details>
            <FormSection label="Selected Guest(s)">
              <AppForm<CancellationValues>
                form={FORM_NAME}
                initialValues={initialValues}
                enableReinitialize
                validate={validateShorexCancellation}
                isSubmittingAction={SUBMIT_REQUESTS}
                onSubmit={submit}
              >
                <FieldArray
                  name="selectedToCancel"
                  component={PartyCheckboxFields}
                  partyCheckboxValues={guests.map(({ name }) => ({ label: name }))}
                />
              </AppForm>
            </FormSection>
          </DetailLayout.Details>
        </DetailLayout.Content>
        <DetailLayout.Action>
          <ConfirmDeclineFooter
            confirmLabel={formatMessage(appMessages.confirmCancellation)}
            declineLabel={formatMessage(appMessages.noCancel)}
            formName={FORM_NAME}
            onDecline={goBack}
          />
        </DetailLayout.Action>
      </DetailLayout>
    </PageContainer>
  );
}

/**
 * Returns initial values with all guests selected. When the list of guests changes, the remaining guests keep their
 * current selection, and guests who have been booked since the form opened aren't selected.
 */
function useInitialValues(guests: readonly PartyMember[]): CancellationValues {
  const store = useStore<RootState>();
  return useMemo(() => {
    const currentValues = selectFormValues(store.getState(), FORM_NAME) as Partial<CancellationValues>;
    const findCurrentSelection = (id: string) => currentValues.selectedToCancel?.find(({ userID }) => userID === id);
    return {
      selectedToCancel: guests.map(
        ({ userID }) => findCurrentSelection(userID) ?? { userID, checked: !currentValues.selectedToCancel },
      ),
    };
  }, [guests, store]);
}
