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
  /** For each entry of the field, in its order. */
  partyCheckboxValues: readonly {
    label: string;
    disabled?: boolean;
    isSpecial?: boolean;
    /** Stays as it is: chosen, if the form begins so. */
    isFixed?: boolean;
  }[];
  maxWeightAllowed?: number;
  priceIsWeightDependent?: boolean;
}

/** A guest who can't come along doesn't look chosen either. */
const GuestCheckboxField = ({
  input,
  disabled,
  isFixed,
  ...field
}: ComponentProps<typeof CheckboxField> & { isFixed?: boolean }) => (
  <CheckboxField {...field} input={{ ...input, value: !!input.value && !disabled }} disabled={disabled || isFixed} />
);

/** A name of two lines keeps as clear of the next one as a short name does. */
const GuestRow = styled.div({ "& label": { boxSizing: "border-box", paddingBottom: "0.75rem" } });

/** Under the guest's name. */
const WeightRow = styled.div({ maxWidth: "16rem", margin: "-0.25rem 0 1rem 36px" });

/** Renders the guests of a party to choose from, and asks for the weight of those chosen where it matters. */
export function PartyCheckboxFields({
  fields,
  meta,
  partyCheckboxValues,
  maxWeightAllowed,
  priceIsWeightDependent,
}: PartyCheckboxFieldsProps) {
  const { formatMessage } = useIntl();
  const checked = useSelector(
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
          {shouldAskForWeight && checked.includes(name) && !partyCheckboxValues[index]?.disabled && (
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
