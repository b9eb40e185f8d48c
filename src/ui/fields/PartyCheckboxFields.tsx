import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import type { FieldArrayRenderProps } from "#forms/FieldArray";
import { selectFormValues } from "#forms/formSelectors";
import { getValueAt } from "#forms/valuePath";
import type { RootState } from "#state/RootState";
import { Body3 } from "../text/Typography";
import { CheckboxField } from "./CheckboxField";
import { FieldErrorText } from "./FieldErrorText";
import { HelperTextLine } from "./HelperTextLine";
import { TextField } from "./TextField";

interface PartyCheckboxFieldsProps extends FieldArrayRenderProps {
  /** One entry for each guest in `fields`, in the same order. */
  partyCheckboxValues: readonly {
    label: string;
    disabled?: boolean;
    isSpecial?: boolean;
    /** Whether the checkbox is locked at its initial value. */
    isFixed?: boolean;
  }[];
  maxWeightAllowed?: number;
  priceIsWeightDependent?: boolean;
}

/**
 * Checkbox for a guest in the party. If the guest can't take part, the checkbox is disabled and never appears checked.
 */
const GuestCheckboxField = ({
  input,
  disabled,
  isFixed,
  ...field
}: ComponentProps<typeof CheckboxField> & { isFixed?: boolean }) => (
  <CheckboxField {...field} input={{ ...input, value: !!input.value && !disabled }} disabled={disabled || isFixed} />
);

/** Leaves space below each name, to keep names apart when they wrap onto a second line. */
const GuestRow = styled.div({ "& label": { boxSizing: "border-box", paddingBottom: "0.75rem" } });

/** Row for the weight field, aligned with the guest's name. */
const WeightRow = styled.div({ maxWidth: "16rem", margin: "-0.25rem 0 1rem 36px" });

/**
 * Checkboxes for choosing guests from the party. If there is a weight limit, or if the price depends on the weight,
 * each chosen guest also gets a weight field.
 */
export function PartyCheckboxFields({
  fields,
  meta,
  partyCheckboxValues,
  maxWeightAllowed,
  priceIsWeightDependent,
}: PartyCheckboxFieldsProps) {
  const { formatMessage } = useIntl();
  const checkedFieldNames = useSelector(
    (state: RootState) => fields.filter((name) => getValueAt(selectFormValues(state, meta.form), `${name}.checked`)),
    shallowEqual,
  );
  const shouldAskForWeight = !!maxWeightAllowed || !!priceIsWeightDependent;
  return (
    <>
      {fields.map((name, index) => (
        <GuestRow key={name}>
          <Field
            name={`${name}.checked`}
            component={GuestCheckboxField}
            alignItems="start"
            noMargin
            {...partyCheckboxValues[index]}
          />
          {shouldAskForWeight && checkedFieldNames.includes(name) && !partyCheckboxValues[index]?.disabled && (
            <WeightRow>
              <Field
                name={`${name}.weight`}
                displayMargin={false}
                component={TextField}
                id={`${name}.weight`}
                inputMode="numeric"
                placeholder={formatMessage(appMessages.weight)}
                aria-label={`${partyCheckboxValues[index]?.label}, ${formatMessage(appMessages.weight)}`}
              />
            </WeightRow>
          )}
        </GuestRow>
      ))}
      {!!meta.error && (
        <HelperTextLine error role="alert">
          <Body3 component="span" color="error">
            <FieldErrorText error={meta.error} />
          </Body3>
        </HelperTextLine>
      )}
    </>
  );
}
