import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { joinNames } from "#core/text";
import { changeFormFields } from "#forms/changeFormFields";
import { formActions } from "#forms/formActions";
import { Divider } from "#ui/layout/boxes";
import { setFlightDetailsAction } from "../actions";
import { selectCheckinGuests } from "../selectors";
import { OlciForm } from "../wizard/OlciForm";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useNextStepButton } from "../wizard/useNextStepButton";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import {
  AfterCruiseSection,
  BeforeCruiseSection,
  FLIGHT_SECTIONS,
  type FlightSectionIndex,
} from "./CruiseFlightSection";
import { type FlightsFormValues, toApiFlightSegment, toFlightFormValues, toYesNo } from "./flightValues";
import { type Direction, findStoredFlight } from "./storedFlights";
import { validateFlightDetails } from "./validateFlightDetails";

const { OLCI_FLIGHT_DETAILS } = FORM_NAMES;
const NEXT_STEP = "./emergencyContact";
const NO_GUEST_INDEX = -1;

export function FlightDetailsStep() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const guestIndex = Number(useParams().guestIndex);
  const guests = useSelector(selectCheckinGuests);
  const flights = guests[guestIndex]?.guestFlightDetails;
  const nextStepButton = useNextStepButton(OLCI_FLIGHT_DETAILS, appMessages.OLCIEmergencyContact);

  const storedBefore = findStoredFlight(flights, "O");
  const storedAfter = findStoredFlight(flights, "T");
  const initialValues = {
    noBeforeCruise: !storedBefore,
    noAfterCruise: !storedAfter,
    before: toFlightFormValues(storedBefore),
    after: toFlightFormValues(storedAfter),
    beforeCopyFlightDetails: NO_GUEST_INDEX,
    afterCopyFlightDetails: NO_GUEST_INDEX,
  };

  /** Returns the option "Select a guest", followed by the other guests who have a flight in this direction. */
  const getCopyOptions = (direction: Direction) => [
    { label: formatMessage(appMessages.selectAGuest), value: String(NO_GUEST_INDEX) },
    ...guests.flatMap((guest, index) =>
      index !== guestIndex && findStoredFlight(guest.guestFlightDetails, direction)
        ? { label: joinNames(guest), value: String(index) }
        : [],
    ),
  ];

  const copyFlight = async (fromGuestIndex: number, section: FlightSectionIndex) => {
    const { name, direction } = FLIGHT_SECTIONS[section];
    if (fromGuestIndex === NO_GUEST_INDEX) return dispatch(formActions.resetSection(OLCI_FLIGHT_DETAILS, name));
    const flight = findStoredFlight(guests[fromGuestIndex]?.guestFlightDetails, direction);
    const fields = Object.fromEntries(
      Object.entries(toFlightFormValues(flight)).map(([field, value]) => [`${name}.${field}`, value]),
    );
    await changeFormFields(OLCI_FLIGHT_DETAILS, fields)(dispatch);
    dispatch(formActions.touch(OLCI_FLIGHT_DETAILS, ...Object.keys(fields)));
  };

  const save = ({ noBeforeCruise, noAfterCruise, before, after }: FlightsFormValues) => {
    const takenFlights = {
      ...(!noBeforeCruise && before && { before: toApiFlightSegment(before) }),
      ...(!noAfterCruise && after && { after: toApiFlightSegment(after) }),
    };
    dispatch(setFlightDetailsAction(takenFlights, toYesNo(!noBeforeCruise), toYesNo(!noAfterCruise), NEXT_STEP));
  };

  return (
    <OlciStepLayout {...useWizardNavigation()} action={nextStepButton}>
      <OlciStepsHeader current={4} title={appMessages.OLCIFlightDetails} />
      <OlciForm<FlightsFormValues>
        form={OLCI_FLIGHT_DETAILS}
        nextStep={NEXT_STEP}
        initialValues={initialValues}
        validate={validateFlightDetails}
        isSubmittingAction={setFlightDetailsAction.type}
        showErrorElement={false}
        onSave={save}
      >
        <Divider />
        <BeforeCruiseSection copyOptions={getCopyOptions("O")} onCopy={copyFlight} />
        <Divider />
        <AfterCruiseSection copyOptions={getCopyOptions("T")} onCopy={copyFlight} />
      </OlciForm>
    </OlciStepLayout>
  );
}
