import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field, type FieldRenderProps } from "#forms/Field";
import { useNamedForm } from "#forms/useNamedForm";
import type { Amenity } from "#state/types/venues";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { SelectField } from "#ui/fields/SelectField";
import { useFormValues } from "#ui/hooks/useFormValues";
import { getQuantityFieldName, getSelectedAmenities } from "./getSelectedAmenities";

interface Props {
  /** Name of the form. Its values are kept when the section closes. */
  form: string;
  amenities: readonly Amenity[];
  /** Whether the guest can choose a quantity for each amenity. */
  hasQuantities?: boolean;
}

/** List of checkboxes for amenities or services. */
export function AmenityForm({ form, amenities, hasQuantities }: Props) {
  const { formatMessage } = useIntl();
  const { provide } = useNamedForm({ form, destroyOnUnmount: false });
  const selected = new Set(getSelectedAmenities(useFormValues(form)).map(({ name }) => name));
  return provide(
    <List>
      {amenities.map(({ id, name, data: { maxQuantity = 1 } }) => (
        <li key={id}>
          <div>
            <Field name={name} component={CheckboxField} label={name} noMargin />
          </div>
          {hasQuantities && selected.has(name) && (
            <Field
              name={getQuantityFieldName(name)}
              component={QuantitySelect}
              label={`${name}, ${formatMessage(appMessages.orderQuantity)}`}
              most={maxQuantity}
            />
          )}
        </li>
      ))}
    </List>,
  );
}

interface QuantitySelectProps extends FieldRenderProps {
  label: string;
  most: number;
}

/** Select field for the quantity, which defaults to 1. */
function QuantitySelect({ input, meta, label, most }: QuantitySelectProps) {
  const numbers = Array.from({ length: most }, (_, index) => String(index + 1));
  return (
    <SelectField
      input={{ ...input, value: input.value || "1" }}
      meta={meta}
      label={label}
      showLabel={false}
      displayMargin={false}
      options={numbers.map((number) => ({ label: number, value: number }))}
    />
  );
}

const List = styled.ul({
  display: "grid",
  gap: "0.25rem",
  margin: 0,
  padding: "0.5rem 1rem 1rem",
  listStyle: "none",
  "& > li": { display: "grid", gridTemplateColumns: "2fr 1fr", alignItems: "center", minHeight: "3rem" },
});
