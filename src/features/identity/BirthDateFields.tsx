import styled from "@emotion/styled";
import { birthYearOptions, dayOptions, monthOptions } from "#brand/dateOptions";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { SelectField } from "#ui/fields/SelectField";
import { CTA } from "#ui/text/Typography";

interface Props {
  /** Prefix for the ids of the three fields. Without it, the ids are "month", "day" and "year". */
  idPrefix?: string;
}

/** Select fields for a date of birth. They set `month`, `day` and `year` in the surrounding form. */
export function BirthDateFields({ idPrefix = "" }: Props) {
  const intl = useIntl();
  const selects = [
    { name: "month", label: appMessages.month, options: monthOptions(intl) },
    { name: "day", label: appMessages.day, options: dayOptions(intl) },
    { name: "year", label: appMessages.year, options: birthYearOptions(intl) },
  ];
  return (
    <BirthDate>
      <CTA component="legend" margin="0 0 7px" style={{ padding: 0 }}>
        <FormattedMessage {...appMessages.dob} />
      </CTA>
      {selects.map(({ name, label, options }) => (
        <Field
          key={name}
          name={name}
          id={idPrefix + name}
          component={SelectField}
          showLabel={false}
          label={intl.formatMessage(label)}
          options={options}
          autoComplete={`bday-${name}`}
        />
      ))}
    </BirthDate>
  );
}

/** Shows the fields in one row if they have enough room for values like "September" and "1980". */
const BirthDate = styled.fieldset({
  display: "flex",
  flexWrap: "wrap",
  columnGap: "0.5rem",
  "& > div": { flex: "1 1 5.5rem", margin: "0 0 10px" },
  "& > div:first-of-type": { flexBasis: "9.25rem" },
  minWidth: 0,
  margin: "10px 0 0",
  padding: 0,
  border: "none",
});
