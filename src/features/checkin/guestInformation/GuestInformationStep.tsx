import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { selectFormError } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { selectNextBooking } from "#state/selectors/bookings";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { Collapsible } from "#ui/layout/Collapsible";
import { selectCheckinGuests, selectOlciSelectedGuest } from "../selectors";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useNextStepButton } from "../wizard/useNextStepButton";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { GuestInfoCard } from "./GuestInfoCard";
import { GuestInfoForm } from "./GuestInfoForm";

export function GuestInformationStep() {
  const { formatMessage } = useIntl();
  const { guestIndex } = useParams();
  const guest = useSelector(selectCheckinGuests)[Number(guestIndex)];
  const selectedGuest = useSelector(selectOlciSelectedGuest);
  const booking = useSelector(selectNextBooking);
  const hasFormError = useSelector((state: RootState) => !!selectFormError(state, FORM_NAMES.OLCI_GUEST_INFO));
  const nextStepButton = useNextStepButton(FORM_NAMES.OLCI_GUEST_INFO, appMessages.verifyTravelDocument);
  return (
    <OlciStepLayout {...useWizardNavigation()} action={nextStepButton}>
      <div>
        <OlciStepsHeader current={2} title={appMessages.guestInformation} />
        <Collapsible isOpen={hasFormError}>
          <TitledAlert
            severity="error"
            icon={null}
            title={formatMessage(appMessages.wereSorry)}
            style={{ marginTop: "1.5rem" }}
          >
            {formatMessage(appMessages.OlciGeneralError)}
          </TitledAlert>
        </Collapsible>
      </div>
      {guest && <GuestInfoCard bookingId={booking?.bookingNumber} userDetails={guest} />}
      <GuestInfoForm selectedGuest={selectedGuest} />
    </OlciStepLayout>
  );
}
