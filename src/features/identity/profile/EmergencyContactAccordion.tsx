import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatUsPhone, joinNames } from "#core/text";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { editEmergencyContactInfo } from "../actions";
import { ContactEditButton } from "./ContactEditButton";
import { ContactInfoFields, type ContactRow, FIELD_VIEWS, toContactFields } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { formatAddressLines } from "./formatAddressLines";
import { NestedListItem } from "./NestedListItem";

interface EmergencyContact {
  firstName?: string;
  lastName?: string;
  /** Not shown. The list shows `firstName` and `lastName` instead. */
  contactName: string;
  relationship: string;
  phoneNumber: string;
  email: string;
  address: Record<"addressLine1" | "addressLine2" | "city" | "country" | "state" | "zip", string>;
}

const { VIEW, EDIT, BOTH } = FIELD_VIEWS;

const countries = countryOptions();

const toFormValues = ({ address, ...contact }: EmergencyContact) => ({
  firstName: contact.firstName ?? "",
  lastName: contact.lastName ?? "",
  relationship: contact.relationship,
  addressLine1: address.addressLine1,
  addressLine2: address.addressLine2,
  city: address.city,
  state: address.state,
  postalCode: address.zip,
  country: address.country.toLowerCase(),
  phoneNumber: contact.phoneNumber,
  email: contact.email,
});

/** Returns the section's rows in display order. */
function getEmergencyContactRows(values: ReturnType<typeof toFormValues>): ContactRow[] {
  const { firstName, lastName, addressLine1, addressLine2, city, state, postalCode, country, phoneNumber } = values;
  const countryName = countries.find(({ value }) => value && value === country)?.label;
  const addressLines = formatAddressLines(addressLine1, addressLine2, city, state, postalCode);
  return [
    { name: "contactName", label: appMessages.contactName, view: VIEW, content: joinNames({ firstName, lastName }) },
    { name: "firstName", label: appMessages.fName, view: EDIT },
    { name: "lastName", label: appMessages.lName, view: EDIT },
    { name: "relationship", label: appMessages.relationship, view: BOTH },
    { name: "addressLine1", label: appMessages.addressLine1, view: EDIT },
    { name: "addressLine2", label: appMessages.addressLine2, view: EDIT },
    { name: "city", label: appMessages.city, view: EDIT },
    { name: "state", label: appMessages.state, view: EDIT },
    { name: "postalCode", label: appMessages.zip, view: EDIT },
    { name: "country", label: appMessages.country, view: EDIT, options: countries },
    {
      name: "address",
      label: appMessages.address,
      view: VIEW,
      content: [...addressLines, countryName].filter(Boolean).join("\n"),
    },
    { name: "phoneNumber", label: appMessages.phoneNumber, view: BOTH, displayName: formatUsPhone(phoneNumber) },
    { name: "email", label: appMessages.email, view: BOTH },
  ];
}

/** Profile section with the guest's emergency contact. */
export function EmergencyContactAccordion({ contact }: { contact: EmergencyContact }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const values = toFormValues(contact);
  const fields = toContactFields(getEmergencyContactRows(values), values, formatMessage);
  const [isOpen, setIsOpen] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  const toggleRow = () => {
    setIsOpen(!isOpen);
    setIsEditing(false);
  };
  return (
    <NestedListItem title={formatMessage(appMessages.emergencyContact)} open={isOpen} onClick={toggleRow}>
      <ContactEditButton isEditing={isEditing} onClick={() => setIsEditing(!isEditing)} />
      {isEditing ? (
        <ContactInfoForm<Record<string, unknown>>
          form={FORM_NAMES.EMERGENCY_CONTACT}
          fields={fields}
          initialValues={values}
          onSubmit={(newValues) => {
            // Nothing saves the contact yet, so the feature flag `EMERGENCY_CONTACT_MY_ACCOUNT` must stay off.
            dispatch(editEmergencyContactInfo(newValues));
            setIsEditing(false);
          }}
        />
      ) : (
        <ContactInfoFields edit={false} fields={fields} />
      )}
    </NestedListItem>
  );
}
