import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { CheckboxField } from "#ui/forms/CheckboxField";
import type { SelectOption } from "#ui/forms/options/SelectOption";
import { SelectField } from "#ui/forms/SelectField";
import { Body2, H3 } from "#ui/text/Typography";
import { FlightSegmentFields } from "./FlightSegmentFields";

/** 0 before the cruise, 1 after it. */
export type SectionIndex = 0 | 1;

interface Props {
  /** The other guests with a flight here, below a first line that names none. */
  copyOptions: readonly SelectOption[];
  onCopy: (guestIndex: number, section: SectionIndex) => void;
}

const SECTIONS = [
  {
    name: "before",
    noFlight: "noBeforeCruise",
    copy: "beforeCopyFlightDetails",
    title: appMessages.beforeTheCruise,
    text: appMessages.enterFlightInformationPreCruise,
    noFlightLabel: appMessages.notTakingFlightPreCruise,
  },
  {
    name: "after",
    noFlight: "noAfterCruise",
    copy: "afterCopyFlightDetails",
    title: appMessages.afterTheCruise,
    text: appMessages.enterFlightInformationPostCruise,
    noFlightLabel: appMessages.notTakingFlightPostCruise,
  },
] as const;

function FlightSection({ index, copyOptions, onCopy }: Props & { index: SectionIndex }) {
  const { formatMessage } = useIntl();
  const { name, noFlight, copy, title, text, noFlightLabel } = SECTIONS[index];
  const isFlying = useFormState(FORM_NAMES.OLCI_FLIGHT_DETAILS, ({ values }) => values[noFlight] === false);
  const isOnFile = useFormState(FORM_NAMES.OLCI_FLIGHT_DETAILS, ({ initial }) => initial[noFlight] === false);
  return (
    <section>
      <H3 component="h3">{formatMessage(title)}</H3>
      <Body2>{formatMessage(text)}</Body2>
      <Field component={CheckboxField} name={noFlight} label={formatMessage(noFlightLabel)} />
      {!isFlying && isOnFile && (
        <Body2 role="status" margin="0 0 1rem">
          {formatMessage(appMessages.flightStaysOnFile)}
        </Body2>
      )}
      {isFlying && (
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
