import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { Body1 } from "#ui/text/Typography";
import { setEmergencyContact } from "../actions";
import { selectCheckinGuests, selectEmergencyContacts } from "../selectors";
import { OlciForm } from "../wizard/OlciForm";
import { OlciStepLayout } from "../wizard/OlciStepLayout";
import { OlciStepsHeader } from "../wizard/OlciTitleBlock";
import { useNextStepButton } from "../wizard/useNextStepButton";
import { useWizardNavigation } from "../wizard/useWizardNavigation";
import { type EmergencyContactValues, validateEmergencyContact } from "./validateEmergencyContact";

const { OLCI_EMERGENCY_CONTACT } = FORM_NAMES;
const NEXT_STEP = "./paymentMethod";
const countries = countryOptions();

/** Wizard step for the guest's emergency contact. */
export function EmergencyContactStep() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { guestIndex } = useParams();
  const seqNumber = useSelector(selectCheckinGuests)[Number(guestIndex)]?.seqNumber;
  const contact = useSelector(selectEmergencyContacts).find(
    ({ sequenceNumber }) => Number(sequenceNumber) === seqNumber,
  );
  const nextStepButton = useNextStepButton(OLCI_EMERGENCY_CONTACT, appMessages.OLCIPaymentMethod);
  // The name differs from the stored one if another device has saved a different contact, or if the guest has edited
  // it. In that case, update either all fields or none. Otherwise, the form could show one person's name with another
  // person's number.
  const hasContactNameChanged = useFormState(
    OLCI_EMERGENCY_CONTACT,
    ({ values }) => values.lastName !== (contact?.lastName ?? ""),
  );
  const initialValues: EmergencyContactValues = {
    seqNumber,
    lastName: contact?.lastName ?? "",
    number: contact?.contactPhones?.[0]?.number ?? "",
    // The app doesn't save the contact's country, so most stored contacts have none. Default to the US.
    countryCode: contact?.address?.countryCode?.toLowerCase() ?? "us",
    email: contact?.email ?? "",
  };

  const save = ({ lastName, number = "", email }: EmergencyContactValues) => {
    const contactPhones = [{ typeCode: "D", typeDescription: "Daytime", value: null, number }];
    const emergencyContacts = { sequenceNumber: seqNumber, lastName, contactPhones, email };
    dispatch(setEmergencyContact({ emergencyContacts, successPath: NEXT_STEP }));
  };
  // The prefix "section-emergency" keeps the browser from filling in the guest's own data.
  const getFieldProps = (name: keyof EmergencyContactValues, label: MessageDescriptor, autofill: string) => ({
    name,
    label: formatMessage(label),
    labeled: true,
    autoComplete: `section-emergency ${autofill}`,
  });
  return (
    <OlciStepLayout {...useWizardNavigation()} action={nextStepButton}>
      <OlciStepsHeader current={5} title={appMessages.emergencyContact} />
      <OlciForm
        form={OLCI_EMERGENCY_CONTACT}
        nextStep={NEXT_STEP}
        initialValues={initialValues}
        fieldGroups={hasContactNameChanged ? [["lastName", "countryCode", "number", "email"]] : []}
        validate={validateEmergencyContact}
        isSubmittingAction={setEmergencyContact.type}
        onSave={save}
      >
        <Body1>{formatMessage(appMessages.emergencyContactSubtext)}</Body1>
        <FieldGrid style={{ gridTemplateColumns: "minmax(0, 1fr)" }}>
          <Field
            component={TextField}
            {...getFieldProps("lastName", appMessages.fullNameEmergencyContact, "name")}
            required
          />
          <Field
            component={SelectField}
            {...getFieldProps("countryCode", appMessages.country, "country")}
            options={countries}
            required
          />
          <Field
            component={TextField}
            {...getFieldProps("number", appMessages.phoneNumber, "tel")}
            type="tel"
            required
          />
          <Field component={TextField} {...getFieldProps("email", appMessages.email, "email")} type="email" />
        </FieldGrid>
      </OlciForm>
    </OlciStepLayout>
  );
}
