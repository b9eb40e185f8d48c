import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { ErrorsByField } from "#forms/formState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { FormActions } from "../FormActions";
import { type ContactField, ContactInfoFields } from "./ContactInfoFields";

interface Props<Values> {
  form: string;
  fields: readonly ContactField[];
  initialValues: Partial<Values>;
  validate?: (values: Values) => ErrorsByField;
  onSubmit: (values: Values) => void;
}

/** Form for a person's contact details. New data from the server doesn't replace what the guest has typed. */
export const ContactInfoForm = <Values extends object>({ fields, ...form }: Props<Values>) => (
  <AppForm<Values> {...form} enableReinitialize keepDirtyOnReinitialize>
    <ContactInfoFields edit fields={fields} />
    <FormActions>
      <SubmitButton>
        <FormattedMessage {...appMessages.saveChanges} />
      </SubmitButton>
    </FormActions>
  </AppForm>
);
