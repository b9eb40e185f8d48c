import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { CheckboxField } from "#ui/fields/CheckboxField";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { SelectField } from "#ui/fields/SelectField";
import { Body2, H3 } from "#ui/text/Typography";
import { FlightSegmentFields } from "./FlightSegmentFields";

/** Index in `FLIGHT_SECTIONS`: 0 for the flight before the cruise, 1 for the flight after it. */
export type FlightSectionIndex = 0 | 1;

interface Props {
  /** Options for copying another guest's flight. The first option is "Select a guest". */
  copyOptions: readonly SelectOption[];
  onCopy: (guestIndex: number, section: FlightSectionIndex) => void;
}

/** The two sections of the flight form. `direction` is the server's code for the flight. */
export const FLIGHT_SECTIONS = [
  {
    name: "before",
    direction: "O",
    noFlight: "noBeforeCruise",
    copy: "beforeCopyFlightDetails",
    title: appMessages.beforeTheCruise,
    text: appMessages.enterFlightInformationPreCruise,
    noFlightLabel: appMessages.notTakingFlightPreCruise,
  },
  {
    name: "after",
    direction: "T",
    noFlight: "noAfterCruise",
    copy: "afterCopyFlightDetails",
    title: appMessages.afterTheCruise,
    text: appMessages.enterFlightInformationPostCruise,
    noFlightLabel: appMessages.notTakingFlightPostCruise,
  },
] as const;

function FlightSection({ index, copyOptions, onCopy }: Props & { index: FlightSectionIndex }) {
  const { formatMessage } = useIntl();
  const { name, noFlight, copy, title, text, noFlightLabel } = FLIGHT_SECTIONS[index];
  const isTakingFlight = useFormState(FORM_NAMES.OLCI_FLIGHT_DETAILS, ({ values }) => values[noFlight] === false);
  const isFlightOnFile = useFormState(FORM_NAMES.OLCI_FLIGHT_DETAILS, ({ initial }) => initial[noFlight] === false);
  return (
    <section>
      <H3 component="h3">{formatMessage(title)}</H3>
      <Body2>{formatMessage(text)}</Body2>
      <Field component={CheckboxField} name={noFlight} label={formatMessage(noFlightLabel)} />
      {!isTakingFlight && isFlightOnFile && (
        <Body2 role="status" margin="0 0 1rem">
          {formatMessage(appMessages.flightStaysOnFile)}
        </Body2>
      )}
      {isTakingFlight && (
        <>
          <Field
            component={SelectField}
            name={copy}
            label={formatMessage(appMessages.copyFlightDetails)}
            labeled
            options={copyOptions}
            disabled={copyOptions.length < 2}
            normalize={Number}
            onChange={(guestIndex) => onCopy(Number(guestIndex), index)}
          />
          <FlightSegmentFields section={name} />
        </>
      )}
    </section>
  );
}

export const BeforeCruiseSection = (props: Props) => <FlightSection index={0} {...props} />;
export const AfterCruiseSection = (props: Props) => <FlightSection index={1} {...props} />;
