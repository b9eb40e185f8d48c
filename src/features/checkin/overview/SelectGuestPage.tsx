import { useCallback, useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { Navigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { logApp } from "#core/loggers";
import { formatFullName, toTitleCase } from "#core/text";
import { getBoardingPassAction } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useOnAppResume } from "#ui/hooks/useOnAppResume";
import { refreshOlciData } from "../actions";
import { selectFullCheckin } from "../record";
import { selectGuest } from "../selectGuest";
import { OlciErrorModal } from "../wizard/OlciErrorModal";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciTitleBlock } from "../wizard/OlciTitleBlock";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { CheckinStatusBanner } from "./CheckinStatusBanner";
import { getSectionCompletion } from "./completion";
import { GuestCheckinCarousel } from "./GuestCheckinCarousel";

/** Page that shows each guest's check-in progress. The back button in every step returns to this page. */
export function SelectGuestPage() {
  const { formatMessage } = useIntl();
  const store = useStore<RootState>();
  const { onClose } = useWizardNavigation();
  const checkin = useSelector(selectFullCheckin);
  const { bookingNumber, itineraryName } = checkin.record;
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const passes = useSelector(selectNextBoardingPasses);
  const isFetchingPasses = useIsWaitingFor([getBoardingPassAction.type]);

  // Fetch the boarding passes each time the page opens, because guests receive theirs after completing the last
  // section.
  const refreshPasses = useCallback(() => {
    if (bookingNumber) store.dispatch(getBoardingPassAction(bookingNumber, { force: true }));
  }, [store, bookingNumber]);
  useEffect(refreshPasses, [refreshPasses]);

  // While the app was in the background, another guest may have continued the check-in on another device.
  useOnAppResume(
    useCallback(() => {
      store.dispatch(refreshOlciData({ force: true }));
      refreshPasses();
    }, [store, refreshPasses]),
  );

  const checkIns = checkin.guests.map((guest, guestIndex) => ({
    guest: {
      name: formatFullName({ firstName: guest.firstName, lastName: guest.lastName }),
      guestIndex,
      seqNumber: guest.seqNumber,
    },
    complete: getSectionCompletion(guest, guestIndex, checkin, passes),
    selectGuest: () => {
      logApp("OLCI selected guest", { guestIndex });
      selectGuest(store, guestIndex);
    },
  }));
  // Open the overview page, which tells the guest that no booking was found.
  if (!bookingNumber && !isFetchingCheckin) return <Navigate to="/checkin/overview" replace />;
  return (
    <>
      <OlciStepLayout onClose={onClose}>
        <OlciTitleBlock title={toTitleCase(itineraryName)} subtitle={formatMessage(appMessages.selectAGuest)} />
        <CheckinStatusBanner party={checkIns.map(({ complete }) => complete)} isFetchingPasses={isFetchingPasses} />
        <GuestCheckinCarousel checkIns={checkIns} />
      </OlciStepLayout>
      {/* Shows an error if the save of a step fails after the guest has returned to this page. */}
      <OlciErrorModal />
    </>
  );
}
