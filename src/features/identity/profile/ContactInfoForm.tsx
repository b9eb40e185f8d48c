import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { ErrorsByField } from "#forms/formState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { FormActions } from "../FormActions";
import { type ContactField, ContactInfoFields, getInitialContactValues } from "./ContactInfoFields";

interface Props<Values> {
  form: string;
  fields: readonly ContactField[];
  validate?: (values: Values) => ErrorsByField;
  onSubmit: (values: Values) => void;
}

/** Changes what is known of a person, also if it comes or changes only then: what the guest has typed stays. */
export const ContactInfoForm = <Values extends object>({ fields, ...form }: Props<Values>) => (
  <AppForm<Values>
    {...form}
    initialValues={getInitialContactValues(fields) as Partial<Values>}
    enableReinitialize
    keepDirtyOnReinitialize
  >
    <ContactInfoFields edit fields={fields} />
    <FormActions>
      <SubmitButton>
        <FormattedMessage {...appMessages.saveChanges} />
      </SubmitButton>
    </FormActions>
  </AppForm>
);
