import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { clamp } from "#core/numbers";
import { formatTime } from "#core/time";
import { formActions } from "#forms/formActions";
import { routerReplace } from "#state/actions/router";
import type { PartyMember } from "#state/types/account";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { Checkbox } from "#ui/fields/Checkbox";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { AppForm } from "#ui/forms/AppForm";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AccessibleIcon } from "#ui/icons/AccessibleIcon";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { reserveXDiningEvent } from "./actions";
import { selectEventsForSelectedDate } from "./selectors";

const FORM_NAME = FORM_NAMES.RESERVE_EVENT;

interface EventReservationValues {
  activeGuests: string[];
  isAccessible: boolean;
  accessibleSeats: number;
}

type ReservableEvent = ReturnType<typeof selectEventsForSelectedDate>[number];

/** Page for reserving seats at a ticketed event. */
export function EventReservationPage() {
  const dispatch = useDispatch();
  const { eventID } = useParams();
  const event = useSelector(selectEventsForSelectedDate).find(({ id }) => String(id) === eventID);
  const { party, isSearching, search } = useBookingParty();
  const isEventMissing = !event;
  // The event is missing if the link is outdated, or if the guest has since selected another day.
  useEffect(() => {
    if (isEventMissing) dispatch(routerReplace("/events"));
  }, [isEventMissing, dispatch]);
  if (!event) return null;
  if (isSearching) return <LoadingOverlay display />;
  // Without the party, the form would reserve a seat for nobody.
  if (!party.length) return <ScreenUnavailable onRetry={search} />;
  return <ReservationForm event={event} party={party} />;
}

function ReservationForm({ event, party }: { event: ReservableEvent; party: readonly PartyMember[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const title = htmlToPlainText(event.title);
  usePageTitle(formatMessage(appMessages.eventReservation), title);
  const { startTime, endTime, location } = event;
  const seatsAvailable = event.xDiningEvent?.wheelchairs as number | undefined;

  const reserve = ({ activeGuests, isAccessible, accessibleSeats }: EventReservationValues) => {
    const guestInfo = party.filter(({ userID }) => activeGuests.includes(userID));
    dispatch(
      reserveXDiningEvent({
        eventId: event.id,
        partySize: Math.max(guestInfo.length, 1),
        wheelchairs: isAccessible && limitAccessibleSeats(accessibleSeats, activeGuests, seatsAvailable),
        startTime: startTime.toISO() ?? undefined,
        endTime: endTime.toISO() ?? undefined,
        title,
        location,
        guestInfo,
      }),
    );
  };
  return (
    <PageContainer>
      <ActionLayout action={<SubmitButton form={FORM_NAME}>{formatMessage(appMessages.reserve)}</SubmitButton>}>
        <PageColumn>
          <H1 margin="0" textTransform="capitalize">
            {formatMessage(appMessages.eventReservation)}
          </H1>
          <HorizontalCard
            title={title}
            component="h2"
            content={location}
            image={{ src: featureImages.events }}
            overlayContent={
              <>
                {formatTime(startTime)}
                {endTime.isValid && (
                  <>
                    <br /> - {formatTime(endTime)}
                  </>
                )}
              </>
            }
            action={{
              label: formatMessage(appMessages.change),
              onClick: () => dispatch(routerReplace("/events")),
            }}
          />
          <AppForm<EventReservationValues>
            form={FORM_NAME}
            initialValues={{
              activeGuests: party.map(({ userID }) => userID),
              isAccessible: false,
              accessibleSeats: 1,
            }}
            // The party may load again while the page is open. Reinitialize the form if it has changed.
            enableReinitialize
            keepDirtyOnReinitialize
            onSubmit={reserve}
            isSubmittingAction={reserveXDiningEvent.type}
          >
            <GuestSelector party={party} />
            <AccessibleSeatPicker seatsAvailable={seatsAvailable} />
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/** Limits the accessible seats to the number of guests and the number of available seats. */
const limitAccessibleSeats = (seats: number, guests: readonly string[], available = Number.POSITIVE_INFINITY) =>
  clamp(1, seats, Math.max(Math.min(available, guests.length), 1));

function GuestSelector({ party }: { party: readonly PartyMember[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { activeGuests = [] } = useFormValues(FORM_NAME) as Partial<EventReservationValues>;
  const toggleGuest = (id: string) => {
    const otherGuests = activeGuests.filter((guest) => guest !== id);
    // At least one guest must stay selected.
    if (!otherGuests.length) return;
    const isChosen = activeGuests.includes(id);
    dispatch(formActions.change(FORM_NAME, "activeGuests", isChosen ? otherGuests : [...activeGuests, id]));
  };
  return (
    <ChoiceSection title={formatMessage(appMessages.selectGuests)}>
      <GuestButtons
        guests={party}
        isSelected={({ userID }) => activeGuests.includes(userID)}
        onSelect={({ userID }) => toggleGuest(userID)}
      />
    </ChoiceSection>
  );
}

function AccessibleSeatPicker({ seatsAvailable = 0 }: { seatsAvailable?: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const {
    activeGuests = [],
    isAccessible = false,
    accessibleSeats = 1,
  } = useFormValues(FORM_NAME) as Partial<EventReservationValues>;
  if (!seatsAvailable) return null;
  const shownSeats = limitAccessibleSeats(accessibleSeats, activeGuests, seatsAvailable);
  // Store the requested number even if fewer seats are available, because the warning below compares the two numbers.
  const changeSeats = (seats: number) =>
    dispatch(formActions.change(FORM_NAME, "accessibleSeats", Math.min(seats, activeGuests.length)));
  return (
    <Seating>
      <OptionLabel
        control={
          <Checkbox
            checked={isAccessible}
            onChange={({ target }) => dispatch(formActions.change(FORM_NAME, "isAccessible", target.checked))}
          />
        }
      >
        <Badge>
          <AccessibleIcon width="20" height="20" />
        </Badge>
        <Body1 component="span">{formatMessage(appMessages.accessibleSeating)}</Body1>
      </OptionLabel>
      {isAccessible && (
        <ChoiceSection title={formatMessage(appMessages.accessibleSeatingPrompt)}>
          <QuantitySelector
            label={formatMessage(appMessages.accessibleSeating)}
            value={shownSeats}
            onDecrement={() => changeSeats(shownSeats - 1)}
            onIncrement={() => changeSeats(shownSeats + 1)}
          />
          {accessibleSeats > seatsAvailable && (
            <Body2 color="error" bold role="alert" margin="0.5rem 0 0">
              {formatMessage(appMessages.accessibleSeatsAvailable, { number: seatsAvailable })}
            </Body2>
          )}
        </ChoiceSection>
      )}
    </Seating>
  );
}

const Seating = styled.section({ display: "grid", justifyItems: "start", gap: "0.5rem", marginTop: "1.5rem" });

const Badge = styled.span({
  display: "grid",
  placeItems: "center",
  width: "2rem",
  height: "2rem",
  borderRadius: "3px",
  background: brandTheme.background,
  color: brandTheme.white,
});
