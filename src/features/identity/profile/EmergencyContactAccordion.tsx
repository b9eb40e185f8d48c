import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatUsPhone, joinNames } from "#core/text";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { editEmergencyContactInfo } from "../actions";
import { ContactEditButton } from "./ContactEditButton";
import { type ContactField, ContactInfoFields, FIELD_VIEWS } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { formatAddressLines } from "./formatAddressLines";
import { NestedListItem } from "./NestedListItem";

interface EmergencyContact {
  firstName?: string;
  lastName?: string;
  contactName: string;
  relationship: string;
  phoneNumber: string;
  email: string;
  address: Record<"addressLine1" | "addressLine2" | "city" | "country" | "state" | "zip", string>;
}

const { VIEW, EDIT, BOTH } = FIELD_VIEWS;

function useEmergencyContactFields({ address, ...contact }: EmergencyContact): ContactField[] {
  const { formatMessage } = useIntl();
  const { firstName = "", lastName = "", phoneNumber } = contact;
  const { addressLine1, addressLine2, city, state, zip, country } = address;
  const countries = countryOptions();
  const countryName = countries.find(({ value }) => value && value === country.toLowerCase())?.label;
  const addressLines = [...formatAddressLines(addressLine1, addressLine2, city, state, zip), countryName].filter(
    Boolean,
  );
  const fields: [name: string, label: MessageDescriptor, content: string, view: number][] = [
    ["contactName", appMessages.contactName, joinNames(contact), VIEW],
    ["firstName", appMessages.fName, firstName, EDIT],
    ["lastName", appMessages.lName, lastName, EDIT],
    ["relationship", appMessages.relationship, contact.relationship, BOTH],
    ["addressLine1", appMessages.addressLine1, addressLine1, EDIT],
    ["addressLine2", appMessages.addressLine2, addressLine2, EDIT],
    ["city", appMessages.city, city, EDIT],
    ["state", appMessages.state, state, EDIT],
    ["postalCode", appMessages.zip, zip, EDIT],
    ["country", appMessages.country, country.toLowerCase(), EDIT],
    ["address", appMessages.address, addressLines.join("\n"), VIEW],
    ["phoneNumber", appMessages.phoneNumber, phoneNumber, BOTH],
    ["email", appMessages.email, contact.email, BOTH],
  ];
  return fields.map(([name, label, content, view]) => ({
    name,
    label: formatMessage(label),
    content,
    view,
    ...(name === "country" && { options: countries }),
    ...(name === "phoneNumber" && phoneNumber.length === 10 && { displayName: formatUsPhone(phoneNumber) }),
  }));
}

/** Whom to call when something has happened to the guest. */
export function EmergencyContactAccordion({ contact }: { contact: EmergencyContact }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const fields = useEmergencyContactFields(contact);
  const [isOpen, setIsOpen] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  if (isEditing && !isOpen) setIsEditing(false);
  return (
    <NestedListItem
      title={formatMessage(appMessages.emergencyContact)}
      open={isOpen}
      onClick={() => setIsOpen(!isOpen)}
    >
      <ContactEditButton isEditing={isEditing} onClick={() => setIsEditing(!isEditing)} />
      {isEditing ? (
        <ContactInfoForm<Record<string, unknown>>
          form={FORM_NAMES.EMERGENCY_CONTACT}
          fields={fields}
          onSubmit={(values) => {
            dispatch(editEmergencyContactInfo(values));
            setIsEditing(false);
          }}
        />
      ) : (
        <ContactInfoFields edit={false} fields={fields} />
      )}
    </NestedListItem>
  );
}
