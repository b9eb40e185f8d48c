import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { Field } from "#forms/Field";
import { FieldArray } from "#forms/FieldArray";
import { formActions } from "#forms/formActions";
import { useNamedForm } from "#forms/useNamedForm";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { DateField } from "#ui/forms/DateField";
import { Dropdown } from "#ui/forms/Dropdown";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { FormErrors } from "#ui/forms/FormErrors";
import { OptionLabel } from "#ui/forms/OptionLabel";
import { PartyCheckboxFields } from "#ui/forms/PartyCheckboxFields";
import { PasswordField } from "#ui/forms/PasswordField";
import { RadioButton } from "#ui/forms/RadioButton";
import { RadioGroupField } from "#ui/forms/RadioGroupField";
import { SelectField } from "#ui/forms/SelectField";
import { StepForm } from "#ui/forms/StepForm";
import { Switch } from "#ui/forms/Switch";
import { TermsField } from "#ui/forms/TermsField";
import { TextField } from "#ui/forms/TextField";
import { TimeDropdown } from "#ui/forms/TimeDropdown";
import { TimeField } from "#ui/forms/TimeField";
import { Choice } from "#ui/layout/Choice";
import { Body1 } from "#ui/text/Typography";
import { nothing, Piece, words } from "./Piece";

const required = (values: Record<string, unknown>) =>
  Object.fromEntries(
    ["email", "deck", "terms"].flatMap((name) => (values[name] ? [] : [[name, `Enter your ${name}`]])),
  );

const validate = (values: Record<string, unknown>) => ({ ...required(values), password: ["min", "digits"] });

const decks = ["Deck 4", "Deck 5", "Deck 10"].map((label) => ({ label, value: label }));

const tables = [
  { value: "", label: "Choose a table" },
  { value: "2", label: "Table for two", description: "At the window, if there is one" },
  { value: "6", label: "A table with others", description: "Up to six guests" },
  { value: "8", label: "The captain's table", disabled: true },
];

interface Look {
  labeled?: boolean;
  labelWithin?: boolean;
}

const fields = (look: Look) => [
  <Field key="email" name="email" component={TextField} label="E-mail" type="email" required {...look} />,
  <Field key="city" name="city" component={TextField} label="City" {...look} />,
  <Field key="cabin" name="cabin" component={TextField} label="Cabin" disabled {...look} />,
  <Field key="born" name="born" component={TextField} label="Date of birth" type="date" {...look} />,
  <Field key="deck" name="deck" component={SelectField} label="Deck" options={decks} required {...look} />,
  <Field key="notes" name="notes" component={TextField} label="Notes" multiline rows={3} {...look} />,
];

function Form({ name, look }: { name: string; look: Look }) {
  const dispatch = useDispatch();
  return (
    <AppForm form={name} validate={validate} initialValues={{ city: "Vell Harbour" }}>
      {look.labeled ? <FieldGrid>{fields(look)}</FieldGrid> : fields(look)}
      <Field name="terms" component={CheckboxField} label="I agree to the terms and conditions" />
      <Field name="news" component={CheckboxField} label="Send me news" isSwitch isSpecial />
      <Field name="table" component={Dropdown} label="Table" options={tables} />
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

const guests = [{ label: "Ann Vane" }, { label: "Ben Vane" }, { label: "Cleo Vane (too young)", disabled: true }];

/** A booking: who comes, when, and that they agree. */
function BookingForm() {
  const initialValues = { guests: guests.map((_, index) => ({ checked: index === 0 })) };
  return (
    <AppForm form="BOOK_NOW" initialValues={initialValues}>
      <Choice title="guests">
        <FieldArray name="guests" component={PartyCheckboxFields} partyCheckboxValues={guests} maxWeightAllowed={120} />
      </Choice>
      <FieldGrid>
        <Field name="date" component={DateField} label="Date" />
        <Field name="time" component={TimeField} label="Time" />
      </FieldGrid>
      <TermsField form="BOOK_NOW" name="terms" agreement={(link) => <>I agree to the {link}</>}>
        <Body1>{words.repeat(3)}</Body1>
      </TermsField>
      <br />
      <SubmitButton>Book now</SubmitButton>
    </AppForm>
  );
}

function Step() {
  const [activeStep, setActiveStep] = useState(0);
  const { provide, ...form } = useNamedForm({
    form: "REGISTRATION_STEP",
    onSubmit: () => setActiveStep((activeStep + 1) % 2),
  });
  return provide(
    <StepForm {...form} activeStep={activeStep} stepsLength={2}>
      <Field name="firstName" component={TextField} label="First name" />
    </StepForm>,
  );
}

export function Forms() {
  const [guest, setGuest] = useState("Ann");
  return (
    <>
      <Piece of="forms/AppForm, forms/FieldGrid with labeled fields: the form of most pages">
        <Form name="REGISTRATION" look={{ labeled: true }} />
      </Piece>
      <Piece of="forms/TextField, forms/SelectField, forms/PasswordField: sign-in and search">
        <Form name="LOGIN" look={{}} />
      </Piece>
      <Piece of="forms/TextField labelWithin: not in new forms">
        <Form name="FEEDBACK" look={{ labelWithin: true }} />
      </Piece>
      <Piece of="forms/PartyCheckboxFields, forms/DateField, forms/TimeField, forms/TermsField, layout/Choice, buttons/SubmitButton">
        <BookingForm />
      </Piece>
      <Piece of="forms/StepForm">
        <Step />
      </Piece>
      <Piece of="forms/RadioGroupField, forms/OptionLabel, forms/RadioButton">
        <RadioGroupField value={guest} onChange={({ target }) => setGuest(target.value)}>
          {["Ann", "Ben"].map((name) => (
            <OptionLabel key={name} control={<RadioButton value={name} />}>
              {name}
            </OptionLabel>
          ))}
        </RadioGroupField>
      </Piece>
      <Piece of="forms/Switch, forms/TimeDropdown">
        <Switch aria-label="Reminders" />
        <TimeDropdown label="Time" times={["9:00 AM", "10:30 AM"]} onChange={nothing} />
      </Piece>
      <Piece of="forms/FormErrors">
        <FormErrors label={appMessages.errorFormLabel} errors={{ email: "Enter your email" }} />
      </Piece>
    </>
  );
}
