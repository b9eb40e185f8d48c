import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { hasText, hasValue, isValidCity, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { formatUsPhone, joinNames, toTitleCase } from "#core/text";
import { WAITING_FOR } from "#core/waitingFor";
import type { ErrorsByField } from "#forms/formState";
import { selectContactInfo, selectUserDetails } from "#state/selectors/account";
import { countryOptions } from "#ui/forms/options/countryOptions";
import { GENDER_OPTIONS } from "#ui/forms/options/genderOptions";
import { titleOptions } from "#ui/forms/options/titleOptions";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { NativeModal } from "#ui/overlays/NativeModal";
import { type MyCruiseVerification, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { type ContactValues, editContactInfo } from "../actions";
import { formatAddressLines } from "../model/formatAddressLines";
import { holdsContactInfo } from "../model/holdsContactInfo";
import { newEmailAddress } from "../model/newEmailAddress";
import { ContactEditButton } from "./ContactEditButton";
import { type ContactField, ContactInfoFields, FIELD_VIEWS } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { NestedListItem } from "./NestedListItem";

const validateContactInfo = (values: ContactValues): ErrorsByField => {
  const { email, phoneNumber, addressLine1, city, country, state, postalCode } = values;
  return {
    ...(!isValidEmail(email) && { email: email ? appMessages.invalidEmail : appMessages.errorEnterEmailAddress }),
    ...(!isValidPhoneNumber(phoneNumber) && { phoneNumber: appMessages.invalidPhoneNumber }),
    ...(!hasText(addressLine1) && { addressLine1: appMessages.addressLine1Validation }),
    ...(!isValidCity(city) && { city: city ? appMessages.invalidCity : appMessages.cityValidation }),
    ...(!hasValue(country) && { country: appMessages.countryValidation }),
    ...(!hasText(state) && { state: appMessages.stateValidation }),
    ...(!hasText(postalCode) && { postalCode: appMessages.postalCodeValidation }),
  };
};

const { VIEW, EDIT, BOTH } = FIELD_VIEWS;

function useContactFields(): ContactField[] {
  const { formatMessage } = useIntl();
  const contact = useSelector(selectContactInfo);
  const details = useSelector(selectUserDetails);
  // A guest who changes something before the contact data have come must not lose the name.
  const { firstName = details.firstName ?? "", lastName = details.lastName ?? "" } = contact;
  const { title = "", gender = "", phoneNumber = "" } = contact;
  const { addressLine1 = "", addressLine2 = "", city = "", state = "" } = contact;
  const zip = contact.zip || (details.postalCode ?? "");
  const country = (contact.country || details.countryCode || "us").toLowerCase();
  const countries = countryOptions();
  const nameOf = (options: readonly { value: string; label: string }[], code: string) =>
    options.find(({ value }) => value === code)?.label;
  const text = { firstName, lastName, city, state, addressLine1, addressLine2 };
  const editable = (name: keyof typeof text, label: string, autoComplete: string): ContactField => ({
    name,
    label,
    content: text[name],
    view: EDIT,
    autoComplete,
  });
  return [
    {
      name: "name",
      label: formatMessage(appMessages.name),
      content: toTitleCase(joinNames({ firstName, lastName })),
      view: VIEW,
    },
    { ...editable("firstName", formatMessage(appMessages.fName), "given-name"), normalize: toTitleCase },
    { ...editable("lastName", formatMessage(appMessages.lName), "family-name"), normalize: toTitleCase },
    {
      name: "title",
      label: formatMessage(appMessages.title),
      content: title.toLowerCase(),
      // Once changed here, it comes back as the choice's value.
      displayName: toTitleCase(title),
      view: BOTH,
      options: titleOptions(),
    },
    {
      name: "gender",
      label: formatMessage(appMessages.gender),
      content: gender,
      displayName: toTitleCase(nameOf(GENDER_OPTIONS, gender) ?? ""),
      view: BOTH,
      options: GENDER_OPTIONS,
    },
    {
      name: "email",
      label: formatMessage(appMessages.email),
      content: contact.emailAddress || (details.userName ?? ""),
      view: BOTH,
      normalize: (typed) => String(typed).toLowerCase(),
      type: "email",
      autoComplete: "email",
    },
    {
      name: "phoneNumber",
      label: formatMessage(appMessages.phoneNumber),
      content: phoneNumber,
      displayName: phoneNumber.length === 10 ? formatUsPhone(phoneNumber) : phoneNumber,
      view: BOTH,
      type: "tel",
      autoComplete: "tel",
    },
    editable("addressLine1", formatMessage(appMessages.addressLine1), "address-line1"),
    editable("addressLine2", formatMessage(appMessages.addressLine2), "address-line2"),
    editable("city", formatMessage(appMessages.city), "address-level2"),
    editable("state", formatMessage(appMessages.state), "address-level1"),
    {
      name: "postalCode",
      label: formatMessage(appMessages.zip),
      content: zip,
      view: EDIT,
      autoComplete: "postal-code",
    },
    {
      name: "address",
      label: formatMessage(appMessages.address),
      content: formatAddressLines(addressLine1, addressLine2, city, state, contact.zip).join("\n"),
      view: VIEW,
    },
    {
      name: "country",
      label: formatMessage(appMessages.country),
      content: country,
      displayName: contact.country ? nameOf(countries, country) : country,
      view: BOTH,
      options: countries,
      autoComplete: "country",
    },
  ];
}

/** Where the guest can be reached. */
export const ContactInfoAccordion = withMyCruiseVerification(
  ({ verificationRequired, verifyMyCruise }: MyCruiseVerification) => {
    const { formatMessage } = useIntl();
    const dispatch = useDispatch();
    const fields = useContactFields();
    const contact = useSelector(selectContactInfo);
    const { userName } = useSelector(selectUserDetails);
    const isSaving = useIsWaitingFor([WAITING_FOR.UPDATE_CONTACT_INFO]);
    const [isOpen, setIsOpen] = useState(false);
    const [isEditing, setIsEditing] = useState(false);
    /** What the guest wants to save although it changes the way to sign in. */
    const [unconfirmed, setUnconfirmed] = useState<ContactValues>();
    const [sent, setSent] = useState<ContactValues>();
    if (isEditing && (!isOpen || verificationRequired)) setIsEditing(false);

    const toggleEditing = () => {
      if (isEditing) return setIsEditing(false);
      verifyMyCruise({
        callback: () => setIsEditing(true),
        message: formatMessage(appMessages.enterPasswordToUpdateInfo),
      });
    };
    const save = (values: ContactValues, options?: { logout: boolean }) => {
      dispatch(editContactInfo(values, options));
      setSent(values);
      setIsEditing(false);
    };
    /** What was refused needn't be entered again. */
    const initial = sent && !holdsContactInfo(contact, sent) ? sent : {};
    const toggleRow = () => {
      setIsOpen(!isOpen);
      setSent(undefined);
    };
    return (
      <>
        <LoadingOverlay display={isSaving} />
        <NestedListItem title={formatMessage(appMessages.contactInfo)} open={isOpen} onClick={toggleRow}>
          <ContactEditButton isEditing={isEditing} onClick={toggleEditing} />
          {isEditing ? (
            <ContactInfoForm
              form={FORM_NAMES.EDIT_CONTACT_INFO}
              fields={fields.map((field) => ({
                ...field,
                content: initial[field.name as keyof ContactValues] ?? field.content,
              }))}
              validate={validateContactInfo}
              onSubmit={(values) =>
                newEmailAddress(values.email, [userName, contact.emailAddress]) ? setUnconfirmed(values) : save(values)
              }
            />
          ) : (
            <ContactInfoFields edit={false} fields={fields} />
          )}
        </NestedListItem>
        <NativeModal
          type="CONFIRM"
          isOpen={!!unconfirmed}
          title={formatMessage(appMessages.confirm)}
          message={formatMessage(appMessages.changeEmailWarning)}
          buttons={{ ok: { label: formatMessage(appMessages.submit) } }}
          onButtonPress={(code) => {
            if (code === 1 && unconfirmed) save(unconfirmed, { logout: true });
            setUnconfirmed(undefined);
            setIsEditing(false);
          }}
        />
      </>
    );
  },
);
