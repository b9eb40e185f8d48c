import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { routerReplace } from "#state/actions/router";
import { selectIsOffline } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCheckin } from "#state/selectors/checkin";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { Body1, H1 } from "#ui/text/Typography";
import { refreshOlciData, retryOlciData } from "../actions";
import { selectCheckinGuests, selectIsCheckinKnown } from "../selectors";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciTitleBlock } from "../wizard/OlciTitleBlock";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { CheckinRequirementsList } from "./CheckinRequirementsList";
import { OlciBookingSummaryCard } from "./OlciBookingSummaryCard";

/** First page of the check-in, with a summary of the booking and a list of the sections to complete. */
export function CheckinOverviewPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { onClose } = useWizardNavigation();
  const checkIn = useSelector(selectCheckin);
  const booking = useSelector(selectNextBooking);
  const guestCount = useSelector(selectCheckinGuests).length;
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const isOffline = useSelector(selectIsOffline);
  const isCheckinKnown = useSelector(selectIsCheckinKnown);

  if (!Object.keys(checkIn).length) {
    // The guest has a booking, but the check-in couldn't be loaded. Show an error instead of "no booking found".
    const hasFetchFailed = !!booking && !isCheckinKnown;
    const retry = () => dispatch(retryOlciData());
    return (
      <OlciStepLayout onClose={onClose}>
        {!isFetchingCheckin && hasFetchFailed && (
          <ScreenUnavailable text={isOffline ? undefined : appMessages.OlciGeneralError} onRetry={retry} />
        )}
        {!isFetchingCheckin && !hasFetchFailed && (
          <div>
            <H1 textTransform="capitalize">{formatMessage(appMessages.OLCINoBookingHeader)}</H1>
            <Body1>{formatMessage(appMessages.OLCINoBookingSubheader)}</Body1>
          </div>
        )}
      </OlciStepLayout>
    );
  }
  const action = {
    label: formatMessage(appMessages.continue),
    onClick: () => dispatch(routerReplace("/checkin/select")),
  };
  return (
    <OlciStepLayout onClose={onClose} action={action}>
      <OlciTitleBlock
        title={formatMessage(appMessages.onlineCheckInFor)}
        subtitle={toTitleCase(checkIn.itineraryName)}
      />
      <OlciBookingSummaryCard booking={booking} checkIn={checkIn} />
      <CheckinRequirementsList guestCount={guestCount} />
    </OlciStepLayout>
  );
}
