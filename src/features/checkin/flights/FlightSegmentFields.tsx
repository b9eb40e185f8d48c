import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { DateField } from "#ui/fields/DateField";
import { TextField } from "#ui/fields/TextField";
import { TimeField } from "#ui/fields/TimeField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { AIRLINE_OPTIONS } from "./airlines";
import { AIRPORT_OPTIONS } from "./airports";
import type { FlightValues } from "./flightValues";
import { LongSelectField } from "./LongSelectField";

const trim = (typed: unknown) => String(typed).trim();

/** Fields for one flight. `section` specifies whether the flight is before or after the cruise. */
export function FlightSegmentFields({ section }: { section: "before" | "after" }) {
  const { formatMessage } = useIntl();
  const getFieldProps = (name: keyof FlightValues, label: MessageDescriptor) => ({
    name: `${section}.${name}`,
    label: formatMessage(label),
    labeled: true,
    required: true,
    autoComplete: "off",
    textTransform: "none" as const,
  });
  return (
    <FieldGrid>
      <Field
        component={LongSelectField}
        {...getFieldProps("carrierCode", appMessages.carrierCode)}
        options={AIRLINE_OPTIONS}
      />
      <Field component={TextField} {...getFieldProps("flightNumber", appMessages.flightNumber)} normalize={trim} />
      <Field
        component={LongSelectField}
        {...getFieldProps("departCityCode", appMessages.departureAirport)}
        options={AIRPORT_OPTIONS}
      />
      <Field component={DateField} {...getFieldProps("departureDate", appMessages.departureDate)} />
      <Field component={TimeField} {...getFieldProps("departureTime", appMessages.flightDepartureTime)} />
      <Field
        component={LongSelectField}
        {...getFieldProps("arriveCityCode", appMessages.arrivalAirport)}
        options={AIRPORT_OPTIONS}
      />
      <Field component={DateField} {...getFieldProps("arrivalDate", appMessages.arrivalDate)} />
      <Field component={TimeField} {...getFieldProps("arrivalTime", appMessages.flightArrivalTime)} />
    </FieldGrid>
  );
}
