import { useEffect, useMemo } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice, sumMoney } from "#core/money";
import { formatFullName } from "#core/text";
import { FieldArray } from "#forms/FieldArray";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import { getExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import { selectActiveParty } from "#state/selectors/bookings";
import { selectUserShorex } from "#state/selectors/schedule";
import { AppForm } from "#ui/forms/AppForm";
import { PartyCheckboxFields } from "#ui/forms/PartyCheckboxFields";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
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
import { useFetchedExcursion } from "../useFetchedExcursion";

const FORM = FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST;
const WAITING = ACTION_TYPES.START_SHOREX_BOOKING_CANCELLATION;

interface Values {
  selectedToCancel: { checked?: boolean }[];
}

const validateShorexCancellation = ({ selectedToCancel }: Partial<Values>) =>
  selectedToCancel && !selectedToCancel.some(({ checked }) => checked)
    ? { selectedToCancel: appMessages.selectAtLeastOneGuestCancel }
    : {};

/** Guests give up their places, and see what comes back. The planner leads here; an address typed in doesn't. */
export function ShorexCancellationForm() {
  const { excursion, isSearching } = useFetchedExcursion();
  const { guests, itemIds } = useBookedParty(excursion);
  const isValid = !!(useLocation().state as { validCancel?: boolean } | null)?.validCancel;
  const goBack = useGoBack();
  const isMisplaced = !excursion || !guests.length || !itemIds || !isValid;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once cancelled, the guests are gone while the answer leads on
  useEffect(() => {
    if (isMisplaced && !isSearching) goBack();
  }, [isSearching]);
  if (isSearching) return <LoadingOverlay display />;
  return excursion && itemIds && isValid && <Cancellation excursion={excursion} guests={guests} itemIds={itemIds} />;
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
        .map((guest) => ({ ...guest, name: formatFullName(guest), refund: guestExcursionPrice(guest, pricing) })),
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
  const { send, isHeldBack } = usePatientDispatch(WAITING);
  const { selectedToCancel } = useFormValues(FORM) as Partial<Values>;
  usePageTitle(formatMessage(appMessages.confirmCancellation), excursion.nameExcursion);

  const refundOf = (choice?: Values["selectedToCancel"]) =>
    sumMoney(...guests.filter((_, index) => choice?.[index]?.checked).map(({ refund }) => refund));
  const submit = ({ selectedToCancel: choice }: Values) => {
    const cancelledGuests = guests.filter((_, index) => choice[index]?.checked);
    send(
      startShorexBookingCancellation({
        cancelledGuests,
        excursion: toPlainExcursion(excursion),
        guestItemIds: cancelledGuests.flatMap(({ userID }) => itemIds.get(userID) ?? []),
        totalRefund: refundOf(choice),
      }),
    );
  };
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
              refund={formatPrice(refundOf(selectedToCancel))}
            />
          </DetailLayout.Info>
          <DetailLayout.Details>
            <FormSection label="Selected Guest(s)">
              <AppForm<Values>
                form={FORM}
                initialValues={useMemo(() => ({ selectedToCancel: guests.map(() => ({ checked: true })) }), [guests])}
                validate={validateShorexCancellation}
                isSubmittingAction={[WAITING, PURCHASE_IN_DOUBT]}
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
