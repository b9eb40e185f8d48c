/*
 * Renders a modal form for a test notification and hands the values to the caller, which does the
 * scheduling and owns the open state. Typed minutes pass through a normalizer before they are
 * stored, so validation sees a number or an empty string. Only the title and the delay are
 * checked; text and destination may stay empty.
 */
import { Field } from "#forms/Field";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { ResponsiveModal } from "#ui/overlays/ResponsiveModal";
import { Body3, H3 } from "#ui/text/Typography";

export interface TestNotificationValues {
  title?: string;
  text?: string;
  destination?: string;
  /** Delay in minutes, or an empty string if the field is empty. */
  triggerIn?: number | "";
}

interface Props {
  initialValues: TestNotificationValues;
  onSubmit: (values: TestNotificationValues) => void;
  isOpen: boolean;
  toggleIsOpen: () => void;
}

const FORM_NAME = "TestNotificationBuilder";
const REQUIRED_MESSAGE = "Required";

/**
 * Returns a key only for a field that fails, because spreading false adds nothing. A title of
 * spaces counts as missing. For the delay, 0 and 60 pass.
 */
function validate({ title, triggerIn }: TestNotificationValues) {
  const areMinutesValid =
    typeof triggerIn === "number" && Number.isInteger(triggerIn) && triggerIn >= 0 && triggerIn <= 60;
  // An empty field gets the required message, while 61, 2.5 or NaN gets the range message.
  const minutesError = triggerIn === undefined || triggerIn === "" ? REQUIRED_MESSAGE : "Enter 0 to 60 minutes";
  return { ...(!title?.trim() && { title: REQUIRED_MESSAGE }), ...(!areMinutesValid && { triggerIn: minutesError }) };
}

/**
 * Number("") is 0, so without the special case a cleared field would turn into a valid delay of
 * zero minutes.
 */
const toNumberOrEmpty = (typed: unknown) => (typed === "" ? "" : Number(typed));

/** Dialog for creating a test notification with a title, text, destination page and delay. */
export const TestNotificationBuilder = ({ initialValues, onSubmit, isOpen, toggleIsOpen }: Props) => (
  <ResponsiveModal isOpen={isOpen} onButtonPress={toggleIsOpen} contentLabel="Build Notification">
    <AppForm form={FORM_NAME} initialValues={initialValues} validate={validate} onSubmit={onSubmit}>
      <H3 margin="0">Build Notification</H3>
      <Field name="title" component={TextField} labeled label="Title" />
      <Field name="text" component={TextField} labeled label="Text" />
      <Field name="destination" component={TextField} labeled label="Destination" autoCapitalize="none" />
      <Field
        name="triggerIn"
        component={TextField}
        labeled
        label="Trigger in"
        type="number"
        min={0}
        max={60}
        step={1}
        normalize={toNumberOrEmpty}
        companion={
          <Body3 component="span" margin="0 1rem">
            Minutes
          </Body3>
        }
      />
      <SubmitButton>Schedule</SubmitButton>
    </AppForm>
  </ResponsiveModal>
);
