import { useEffect, useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice, sumMoney } from "#core/money";
import { ageOfNamesake, formatFullName } from "#core/text";
import { FieldArray } from "#forms/FieldArray";
import { selectFormValues } from "#forms/formSelectors";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { fetchPurchasesAction, PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { getExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import { selectActiveParty } from "#state/selectors/bookings";
import { selectUserShorex } from "#state/selectors/schedule";
import type { PartyMember } from "#state/shapes/account";
import { AppForm } from "#ui/forms/AppForm";
import { PartyCheckboxFields } from "#ui/forms/PartyCheckboxFields";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { CancellationPanel } from "#ui/purchase/CancellationPanel";
import { ConfirmDeclineFooter } from "#ui/purchase/ConfirmDeclineFooter";
import { DetailLayout } from "#ui/purchase/DetailLayout";
import { FormSection } from "#ui/purchase/FormSection";
import { RefundDetails } from "#ui/purchase/RefundDetails";
import { isUserBookedOnDeparture } from "../bookingRules";
import type { DatedExcursion } from "../selectors";
import { toPlainExcursion } from "../toPlainExcursion";
import { useCancellation } from "../useCancellation";
import { useFetchedExcursion } from "../useFetchedExcursion";

const FORM = FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST;
const CANCELLING = [startShorexBookingCancellation.type, PURCHASE_IN_DOUBT];
const BUSY = [...CANCELLING, fetchPurchasesAction.type];

interface Values {
  /** Another phone may change who is booked: a tick belongs to its guest, not to its place. */
  selectedToCancel: { userID: string; checked?: boolean }[];
}

const validateShorexCancellation = ({ selectedToCancel }: Partial<Values>) =>
  selectedToCancel && !selectedToCancel.some(({ checked }) => checked)
    ? { selectedToCancel: appMessages.selectAtLeastOneGuestCancel }
    : {};

/** Guests give up their places, and see what comes back. The planner leads here; an address typed in doesn't. */
export function ShorexCancellationForm() {
  const { excursion, isSearching } = useFetchedExcursion();
  const { guests, itemIds } = useBookedParty(excursion);
  const { pathname, state } = useLocation();
  const isValid = !!(state as { validCancel?: boolean } | null)?.validCancel;
  const goBack = useGoBack();
  const isMisplaced = !excursion || !guests.length || !itemIds || !isValid;
  // Once cancelled, the guests are gone, and the answer leads on.
  const isCancelling = useIsWaitingFor(CANCELLING);
  useEffect(() => {
    if (isMisplaced && !isSearching && !isCancelling && window.location.pathname === pathname) goBack();
  }, [isMisplaced, isSearching, isCancelling, pathname, goBack]);
  if (isMisplaced) return <LoadingOverlay display />;
  return <Cancellation excursion={excursion} guests={guests} itemIds={itemIds} />;
}

/** Who of the party goes, what each would get back, and the items to cancel by guest. */
function useBookedParty(excursion?: DatedExcursion) {
  const user = useSelector(selectCurrentUser);
  const party = useSelector(selectActiveParty);
  const booked = useSelector(selectUserShorex);
  return useMemo(() => {
    if (!excursion) return { guests: [] };
    const id = excursion.departure.idTourDprt;
    const pricing = getExcursionPricing({ excursion, user });
    // Who was added later has an entry of their own.
    const own = booked.filter(({ idTourDprt }) => String(idTourDprt) === String(id));
    const entries = own.flatMap(({ guestItemId = [] }) => guestItemId);
    const items = booked.map(({ idTourDprt, bookedUsers }) => ({ idTourDprt, bookedUsers }));
    return {
      guests: party
        .filter(({ userID }) => isUserBookedOnDeparture(id, userID, items))
        .map((guest) => ({
          ...guest,
          name: formatFullName(guest) + ageOfNamesake(guest, party),
          refund: guestExcursionPrice(guest, pricing),
        })),
      itemIds: entries.length ? new Map(entries.map((entry) => entry.split(":") as [string, string])) : undefined,
    };
  }, [excursion, user, party, booked]);
}

type BookedParty = ReturnType<typeof useBookedParty>;

interface Props {
  excursion: DatedExcursion;
  guests: BookedParty["guests"];
  itemIds: NonNullable<BookedParty["itemIds"]>;
}

function Cancellation({ excursion, guests, itemIds }: Props) {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const { cancel, isHeldBack } = useCancellation();
  const { selectedToCancel = [] } = useFormValues(FORM) as Partial<Values>;
  const store = useStore<RootState>();
  const initialValues = useMemo(() => {
    const { selectedToCancel: former = [] } = selectFormValues(store.getState(), FORM) as Partial<Values>;
    const tickOf = ({ userID }: PartyMember) => former.find((tick) => tick.userID === userID);
    return { selectedToCancel: guests.map((guest) => tickOf(guest) ?? { userID: guest.userID, checked: true }) };
  }, [guests, store]);
  usePageTitle(formatMessage(appMessages.confirmCancellation), excursion.nameExcursion);

  const cancelledGuests = guests.filter(({ userID }) =>
    selectedToCancel.some((tick) => tick.userID === userID && tick.checked),
  );
  const totalRefund = sumMoney(...cancelledGuests.map(({ refund }) => refund));
  const submit = () =>
    cancel(
      startShorexBookingCancellation({
        cancelledGuests,
        excursion: toPlainExcursion(excursion),
        guestItemIds: cancelledGuests.flatMap(({ userID }) => itemIds.get(userID) ?? []),
        totalRefund,
      }),
    );
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack} />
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
              <AppForm<Values>
                form={FORM}
                initialValues={initialValues}
                enableReinitialize
                validate={validateShorexCancellation}
                isSubmittingAction={BUSY}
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
            formName={FORM}
            onDecline={goBack}
          />
        </DetailLayout.Action>
      </DetailLayout>
    </PageContainer>
  );
}
