import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { shallowEqual, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import type { FieldArrayRenderProps } from "#forms/FieldArray";
import { selectFormValues } from "#forms/formSelectors";
import { valueAt } from "#forms/valuePath";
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
const GuestField = ({
  input,
  disabled,
  isFixed,
  ...field
}: ComponentProps<typeof CheckboxField> & { isFixed?: boolean }) => (
  <CheckboxField {...field} input={{ ...input, value: !!input.value && !disabled }} disabled={disabled || isFixed} />
);

/** A name of two lines keeps as clear of the next one as a short name does. */
const Guest = styled.div({ "& label": { boxSizing: "border-box", paddingBottom: "0.75rem" } });

/** Under the guest's name. */
const Weight = styled.div({ maxWidth: "16rem", margin: "-0.25rem 0 1rem 36px" });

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
    (state: RootState) => fields.filter((name) => valueAt(selectFormValues(state, meta.form), `${name}.checked`)),
    shallowEqual,
  );
  const asksForWeight = !!maxWeightAllowed || !!priceIsWeightDependent;
  return (
    <>
      {fields.map((name, index) => (
        <Guest key={name}>
          <Field
            name={`${name}.checked`}
            component={GuestField}
            alignItems="start"
            noMargin
            {...partyCheckboxValues[index]}
          />
          {asksForWeight && checked.includes(name) && !partyCheckboxValues[index]?.disabled && (
            <Weight>
              <Field
                name={`${name}.weight`}
                displayMargin={false}
                component={TextField}
                id={`${name}.weight`}
                inputMode="numeric"
                placeholder={formatMessage(appMessages.weight)}
                aria-label={`${partyCheckboxValues[index]?.label}, ${formatMessage(appMessages.weight)}`}
              />
            </Weight>
          )}
        </Guest>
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
