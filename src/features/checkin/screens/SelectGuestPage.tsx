import { useMemo } from "react";
import { useSelector, useStore } from "react-redux";
import { Navigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { logApp } from "#core/loggers";
import { formatFullName, toTitleCase } from "#core/text";
import { refreshOlciData } from "#state/actions/checkin";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import {
  selectCheckin,
  selectCheckinGuests,
  selectCheckinPassengers,
  selectCheckinPayers,
  selectCoveredPassengers,
  selectEmergencyContacts,
} from "#state/selectors/checkin";
import { CheckinStatusBanner } from "../components/CheckinStatusBanner";
import { GuestCheckinCarousel } from "../components/GuestCheckinCarousel";
import { OlciStepLayout } from "../components/OlciStepLayout";
import { OlciTitleBlock } from "../components/OlciTitleBlock";
import { completionOf } from "../model/completion";
import { selectGuest } from "../selectGuest";
import { useWaysOut } from "../useWaysOut";

/** Who of the party has still to do what. Every step leads back here. */
export function SelectGuestPage() {
  const { formatMessage } = useIntl();
  const store = useStore<RootState>();
  const { onClose } = useWaysOut();
  const { bookingNumber, itineraryName } = useSelector(selectCheckin);
  const isFetching = useSelector((state: RootState) => selectIsWaitingForAny(state, [refreshOlciData.type]));
  const guests = useSelector(selectCheckinGuests);
  const contacts = useSelector(selectEmergencyContacts);
  const passengers = useSelector(selectCheckinPassengers);
  const payers = useSelector(selectCheckinPayers);
  const covered = useSelector(selectCoveredPassengers);

  const checkIns = useMemo(
    () =>
      guests.map((guest, guestIndex) => ({
        guest: { name: formatFullName({ firstName: guest.firstName, lastName: guest.lastName }), guestIndex },
        complete: completionOf(guest, guestIndex, { contacts, passengers, payers, covered }),
        selectGuest: () => {
          logApp("OLCI selected guest", { guestIndex });
          selectGuest(store, guestIndex);
        },
      })),
    [guests, contacts, passengers, payers, covered, store],
  );
  // There it is said that nothing was found.
  if (!bookingNumber && !isFetching) return <Navigate to="/checkin/overview" replace />;
  const sections = checkIns.flatMap(({ complete }) => Object.values(complete));
  return (
    <OlciStepLayout onClose={onClose}>
      <OlciTitleBlock title={toTitleCase(itineraryName)} subtitle={formatMessage(appMessages.selectAGuest)} />
      {sections.some(Boolean) && <CheckinStatusBanner isComplete={sections.every(Boolean)} />}
      <GuestCheckinCarousel checkIns={checkIns} />
    </OlciStepLayout>
  );
}
