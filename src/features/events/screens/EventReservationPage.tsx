import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { plainText } from "#core/plainText";
import { formatTime } from "#core/time";
import { formActions } from "#forms/formActions";
import { routerReplace } from "#state/actions/router";
import { selectActiveParty } from "#state/selectors/bookings";
import { selectEventsForSelectedDate } from "#state/selectors/events";
import type { PartyMember } from "#state/shapes/account";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { AppForm } from "#ui/forms/AppForm";
import { Checkbox } from "#ui/forms/Checkbox";
import { OptionLabel } from "#ui/forms/OptionLabel";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { AccessibleIcon } from "#ui/icons/AccessibleIcon";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { Choice } from "#ui/layout/Choice";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { reserveXDiningEvent } from "../actions";

const FORM = FORM_NAMES.RESERVE_EVENT;

interface Values {
  activeGuests: string[];
  isAccessible: boolean;
  accessibleSeats: number;
}

type ReservableEvent = ReturnType<typeof selectEventsForSelectedDate>[number];

/** Seats for an event that has tickets. */
export function EventReservationPage() {
  const dispatch = useDispatch();
  const { eventID } = useParams();
  const event = useSelector(selectEventsForSelectedDate).find(({ id }) => String(id) === eventID);
  const party = useSelector(selectActiveParty);
  const isMissing = !event;
  // The link is old, or another day is selected by now.
  useEffect(() => {
    if (isMissing) dispatch(routerReplace("/events"));
  }, [isMissing, dispatch]);
  return event && <Reservation event={event} party={party} />;
}

function Reservation({ event, party }: { event: ReservableEvent; party: readonly PartyMember[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { send, isHeldBack } = usePatientDispatch(reserveXDiningEvent.type);
  const title = plainText(event.title);
  usePageTitle(formatMessage(appMessages.eventReservation), title);
  const { startTime, endTime, location } = event;
  const seatsAvailable = event.xDiningEvent?.wheelchairs as number | undefined;

  const reserve = ({ activeGuests, isAccessible, accessibleSeats }: Values) => {
    const guestInfo = party.filter(({ userID }) => activeGuests.includes(userID));
    send(
      reserveXDiningEvent({
        eventId: event.id,
        partySize: Math.max(guestInfo.length, 1),
        wheelchairs: isAccessible && seatsWithin(accessibleSeats, activeGuests, seatsAvailable),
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
      <LoadingOverlay display={isHeldBack} />
      <ActionLayout action={<SubmitButton form={FORM}>{formatMessage(appMessages.reserve)}</SubmitButton>}>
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
                {formatTime(startTime, false)}
                {endTime.isValid && (
                  <>
                    <br /> - {formatTime(endTime, false)}
                  </>
                )}
              </>
            }
            action={{
              label: formatMessage(appMessages.change),
              onClick: () => dispatch(routerReplace("/events")),
            }}
          />
          <AppForm<Values>
            form={FORM}
            initialValues={{
              activeGuests: party.map(({ userID }) => userID),
              isAccessible: false,
              accessibleSeats: 1,
            }}
            // The party may come after the page.
            enableReinitialize
            keepDirtyOnReinitialize
            onSubmit={reserve}
            isSubmittingAction={reserveXDiningEvent.type}
          >
            <GuestChoice party={party} />
            <AccessibleSeatPicker seatsAvailable={seatsAvailable} />
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/** Nobody needs more accessible seats than guests come. */
const seatsWithin = (seats: number, guests: readonly string[], available = Number.POSITIVE_INFINITY) =>
  clamp(1, seats, Math.max(Math.min(available, guests.length), 1));

function GuestChoice({ party }: { party: readonly PartyMember[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { activeGuests = [] } = useFormValues(FORM) as Partial<Values>;
  const toggle = (id: string) => {
    const others = activeGuests.filter((guest) => guest !== id);
    // Somebody has to come.
    if (!others.length) return;
    const isChosen = activeGuests.includes(id);
    dispatch(formActions.change(FORM, "activeGuests", isChosen ? others : [...activeGuests, id]));
  };
  return (
    <Choice title={formatMessage(appMessages.selectGuests)}>
      <GuestButtons
        guests={party}
        isSelected={({ userID }) => activeGuests.includes(userID)}
        onSelect={({ userID }) => toggle(userID)}
      />
    </Choice>
  );
}

function AccessibleSeatPicker({ seatsAvailable = 0 }: { seatsAvailable?: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { activeGuests = [], isAccessible = false, accessibleSeats = 1 } = useFormValues(FORM) as Partial<Values>;
  if (!seatsAvailable) return null;
  const shown = seatsWithin(accessibleSeats, activeGuests, seatsAvailable);
  // What was asked for stays in the form, so that the warning can say why the number doesn't grow.
  const set = (seats: number) =>
    dispatch(formActions.change(FORM, "accessibleSeats", Math.min(seats, activeGuests.length)));
  return (
    <Seating>
      <OptionLabel
        control={
          <Checkbox
            checked={isAccessible}
            onChange={({ target }) => dispatch(formActions.change(FORM, "isAccessible", target.checked))}
          />
        }
      >
        <Badge>
          <AccessibleIcon width="20" height="20" />
        </Badge>
        <Body1 component="span">{formatMessage(appMessages.accessibleSeating)}</Body1>
      </OptionLabel>
      {isAccessible && (
        <Choice title={formatMessage(appMessages.accessibleSeatingPrompt)}>
          <QuantitySelector
            label={formatMessage(appMessages.accessibleSeating)}
            value={shown}
            onDecrement={() => set(shown - 1)}
            onIncrement={() => set(shown + 1)}
          />
          {accessibleSeats > seatsAvailable && (
            <Body2 color="error" bold role="alert" margin="0.5rem 0 0">
              {formatMessage(appMessages.accessibleSeatsAvailable, { number: seatsAvailable })}
            </Body2>
          )}
        </Choice>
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
