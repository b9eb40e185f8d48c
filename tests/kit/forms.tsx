/*
 * Shows the form components in their typical combinations: a general form in three label styles, a
 * booking form, a form in steps, and some controls standing alone. The general form's parts come
 * from shared option lists, a shared validator and renderFields, and only the label variant
 * differs. Form state is kept under the form's name, so the names must differ between examples on
 * the same page. The examples need a Redux Provider above them, because the Fail button takes its
 * dispatch from there.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { Field } from "#forms/Field";
import { FieldArray } from "#forms/FieldArray";
import { formActions } from "#forms/formActions";
import { useNamedForm } from "#forms/useNamedForm";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { DateField } from "#ui/fields/DateField";
import { Dropdown } from "#ui/fields/Dropdown";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { PartyCheckboxFields } from "#ui/fields/PartyCheckboxFields";
import { PasswordField } from "#ui/fields/PasswordField";
import { RadioButton } from "#ui/fields/RadioButton";
import { RadioGroupField } from "#ui/fields/RadioGroupField";
import { SelectField } from "#ui/fields/SelectField";
import { Switch } from "#ui/fields/Switch";
import { TermsField } from "#ui/fields/TermsField";
import { TextField } from "#ui/fields/TextField";
import { TimeDropdown } from "#ui/fields/TimeDropdown";
import { TimeField } from "#ui/fields/TimeField";
import { AppForm } from "#ui/forms/AppForm";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { FormErrors } from "#ui/forms/FormErrors";
import { StepForm } from "#ui/forms/StepForm";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { Body1 } from "#ui/text/Typography";
import { ComponentExample, noop, SAMPLE_TEXT } from "./ComponentExample";

/**
 * flatMap removes one level of nesting, which is why a missing field returns [[name, message]]:
 * the inner pair survives for Object.fromEntries, and a filled field returns [] and vanishes. With
 * { email: "x", deck: "Deck 4" } only terms is left, giving { terms: "Enter your terms" }. Any
 * falsy value counts as missing, including false from an unticked checkbox.
 */
const validateRequiredFields = (values: Record<string, unknown>) =>
  Object.fromEntries(
    ["email", "deck", "terms"].flatMap((name) => (values[name] ? [] : [[name, `Enter your ${name}`]])),
  );

/**
 * Adds the two password codes whatever the values are, so there is always at least one error and
 * the result is never empty. The codes form a list, unlike the sentences for the other fields.
 * Being declared at module level, the function keeps its identity between renders.
 */
const validate = (values: Record<string, unknown>) => ({
  ...validateRequiredFields(values),
  password: ["min", "digits"],
});

/**
 * Each label is its own value, so the form stores "Deck 10" and not the number 10.
 */
const deckOptions = ["Deck 4", "Deck 5", "Deck 10"].map((label) => ({ label, value: label }));

/**
 * One entry of each kind: without a description, with one, and disabled. The table field has no
 * rule in the validator, so any choice passes.
 */
const tableOptions = [
  { value: "", label: "Choose a table" },
  { value: "2", label: "Table for two", description: "At the window, if there is one" },
  { value: "6", label: "A table with others", description: "Up to six guests" },
  { value: "8", label: "The captain's table", disabled: true },
];

/**
 * Picks how the labels are drawn. The examples set one flag at most: an empty object for sign-in,
 * labeled for registration, and labelWithin for feedback.
 */
interface LabelVariant {
  /**
   * Also decides the layout: FormExample puts the fields into a FieldGrid only when this is true.
   */
  labeled?: boolean;
  labelWithin?: boolean;
}

/**
 * A plain function that returns an array, not a component, so the fields become direct children of
 * either FieldGrid or AppForm with no wrapper between them. Elements in an array need keys, hence
 * the key beside each name. The look comes last in the spread and would override an equal prop set
 * before it.
 */
const renderFields = (look: LabelVariant) => [
  <Field key="email" name="email" component={TextField} label="E-mail" type="email" required {...look} />,
  <Field key="city" name="city" component={TextField} label="City" {...look} />,
  <Field key="cabin" name="cabin" component={TextField} label="Cabin" disabled {...look} />,
  <Field key="born" name="born" component={TextField} label="Date of birth" type="date" {...look} />,
  <Field key="deck" name="deck" component={SelectField} label="Deck" options={deckOptions} required {...look} />,
  <Field key="notes" name="notes" component={TextField} label="Notes" multiline rows={3} {...look} />,
];

/**
 * The name is passed to AppForm and again to stopSubmit, and both must be the same for Fail to act
 * on this form. Fail sends an _error object with status 504 as if a server had answered, and no
 * request is made. The initial value of city is found by the field's name, so renaming that field
 * means changing the key here too.
 */
function FormExample({ name, look }: { name: string; look: LabelVariant }) {
  const dispatch = useDispatch();
  return (
    <AppForm form={name} validate={validate} initialValues={{ city: "Vell Harbour" }}>
      {look.labeled ? <FieldGrid>{renderFields(look)}</FieldGrid> : renderFields(look)}
      <Field name="terms" component={CheckboxField} label="I agree to the terms and conditions" />
      <Field name="news" component={CheckboxField} label="Send me news" isSwitch isSpecial />
      <Field name="table" component={Dropdown} label="Table" options={tableOptions} />
      <PasswordField showHidePassword showRequirements />
      <Button kind="PRIMARY_CTA" type="submit">
        Send
      </Button>{" "}
      <Button
        type="button"
        onClick={() => dispatch(formActions.stopSubmit(name, { _error: { status: 504, data: { mdcKey: "K7" } } }))}
      >
        Fail
      </Button>
    </AppForm>
  );
}

/**
 * The position in this list links a guest to the form's values, as the entries have no id. The
 * third is disabled to show a guest who can't be chosen.
 */
const guests = [{ label: "Ann Vane" }, { label: "Ben Vane" }, { label: "Cleo Vane (too young)", disabled: true }];

/** Example of a booking form with guests, date, time and terms. */
function BookingForm() {
  // Builds one entry per guest in the same order, with only the first ticked: three guests give
  // checked as true, false, false. The key guests has to match the name of the FieldArray below.
  const initialValues = { guests: guests.map((_, index) => ({ checked: index === 0 })) };
  // "BOOK_NOW" appears on both AppForm and TermsField and must be changed in both places together.
  // The agreement is a function because TermsField supplies the link that goes inside the
  // sentence.
  return (
    <AppForm form="BOOK_NOW" initialValues={initialValues}>
      <ChoiceSection title="guests">
        <FieldArray name="guests" component={PartyCheckboxFields} partyCheckboxValues={guests} maxWeightAllowed={120} />
      </ChoiceSection>
      <FieldGrid>
        <Field name="date" component={DateField} label="Date" />
        <Field name="time" component={TimeField} label="Time" />
      </FieldGrid>
      <TermsField form="BOOK_NOW" name="terms" agreement={(link) => <>I agree to the {link}</>}>
        <Body1>{SAMPLE_TEXT.repeat(3)}</Body1>
      </TermsField>
      <br />
      <SubmitButton>Book now</SubmitButton>
    </AppForm>
  );
}

/**
 * Runs a form without AppForm: useNamedForm returns the form's props together with provide, which
 * is kept apart so that it isn't passed on to StepForm as a prop.
 */
function StepFormExample() {
  const [activeStep, setActiveStep] = useState(0);
  // The form's name is separate from the "REGISTRATION" example's, which sits on the same page.
  const { provide, ...form } = useNamedForm({
    form: "REGISTRATION_STEP",
    // Steps go round and never run past the end: from 0 to (0 + 1) % 2 = 1, then to (1 + 1) % 2 =
    // 0. The divisor has to equal stepsLength below. The field is the same on both steps, so only
    // the step number changes.
    onSubmit: () => setActiveStep((activeStep + 1) % 2),
  });
  // What provide returns is rendered, not StepForm itself, so the step form and its field sit
  // inside whatever provide puts around them.
  return provide(
    <StepForm {...form} activeStep={activeStep} stepsLength={2}>
      <Field name="firstName" component={TextField} label="First name" />
    </StepForm>,
  );
}

/**
 * Lays out the examples in order. Only the radio group needs state here; the named forms keep
 * theirs under their form names, and TimeDropdown gets a handler that is not tied to any state.
 */
export function Forms() {
  // The starting value must equal one of the radio values, "Ann" or "Ben", for a button to be
  // chosen at first. A change stores the target's value, and the group is drawn again from it.
  const [guest, setGuest] = useState("Ann");
  return (
    <>
      <ComponentExample of="forms/AppForm, forms/FieldGrid with labeled fields: the form of most pages">
        <FormExample name="REGISTRATION" look={{ labeled: true }} />
      </ComponentExample>
      <ComponentExample of="fields/TextField, fields/SelectField, fields/PasswordField: sign-in and search">
        <FormExample name="LOGIN" look={{}} />
      </ComponentExample>
      <ComponentExample of="fields/TextField labelWithin: not in new forms">
        <FormExample name="FEEDBACK" look={{ labelWithin: true }} />
      </ComponentExample>
      <ComponentExample of="fields/PartyCheckboxFields, fields/DateField, fields/TimeField, fields/TermsField, layout/ChoiceSection, buttons/SubmitButton">
        <BookingForm />
      </ComponentExample>
      <ComponentExample of="forms/StepForm">
        <StepFormExample />
      </ComponentExample>
      <ComponentExample of="fields/RadioGroupField, fields/OptionLabel, fields/RadioButton">
        <RadioGroupField value={guest} onChange={({ target }) => setGuest(target.value)}>
          {["Ann", "Ben"].map((name) => (
            <OptionLabel key={name} control={<RadioButton value={name} />}>
              {name}
            </OptionLabel>
          ))}
        </RadioGroupField>
      </ComponentExample>
      <ComponentExample of="fields/Switch, fields/TimeDropdown">
        <Switch aria-label="Reminders" />
        <TimeDropdown label="Time" times={["9:00 AM", "10:30 AM"]} onChange={noop} />
      </ComponentExample>
      <ComponentExample of="forms/FormErrors">
        <FormErrors label={appMessages.errorFormLabel} errors={{ email: "Enter your email" }} />
      </ComponentExample>
    </>
  );
}
