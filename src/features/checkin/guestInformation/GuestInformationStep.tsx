import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { selectFormError } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCheckinGuests, selectOlciSelectedGuest } from "#state/selectors/checkin";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { Fold } from "#ui/layout/Fold";
import { OlciStepLayout } from "../components/OlciStepLayout";
import { OlciStepsHeader } from "../components/OlciTitleBlock";
import { useNextAction } from "../useNextAction";
import { useWaysOut } from "../useWaysOut";
import { GuestInfoCard } from "./GuestInfoCard";
import { GuestInfoForm } from "./GuestInfoForm";

export function GuestInformationStep() {
  const { formatMessage } = useIntl();
  const { guestIndex } = useParams();
  const guest = useSelector(selectCheckinGuests)[Number(guestIndex)];
  const selectedGuest = useSelector(selectOlciSelectedGuest);
  const booking = useSelector(selectNextBooking);
  const hasFailed = useSelector((state: RootState) => !!selectFormError(state, FORM_NAMES.OLCI_GUEST_INFO));
  const action = useNextAction(FORM_NAMES.OLCI_GUEST_INFO, appMessages.verifyTravelDocument);
  return (
    <OlciStepLayout {...useWaysOut()} action={action}>
      <div>
        <OlciStepsHeader current={2} title={appMessages.guestInformation} />
        <Fold isOpen={hasFailed}>
          <TitledAlert
            severity="error"
            icon={null}
            title={formatMessage(appMessages.wereSorry)}
            style={{ marginTop: "1.5rem" }}
          >
            {formatMessage(appMessages.OlciGeneralError)}
          </TitledAlert>
        </Fold>
      </div>
      {guest && <GuestInfoCard bookingId={booking?.bookingNumber} userDetails={guest} />}
      <GuestInfoForm selectedGuest={selectedGuest} />
    </OlciStepLayout>
  );
}
