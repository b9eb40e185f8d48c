import { useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { hasText, hasValue, isValidCity, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { formatUsPhone, joinNames, toTitleCase } from "#core/text";
import { WAITING_FOR } from "#core/waitingFor";
import { selectFormValues } from "#forms/formSelectors";
import type { ErrorsByField } from "#forms/formState";
import type { RootState } from "#state/RootState";
import { selectContactInfo, selectUserDetails } from "#state/selectors/account";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { GENDER_OPTIONS } from "#ui/fields/options/genderOptions";
import { titleOptions } from "#ui/fields/options/titleOptions";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { type ContactFormValues, editContactInfo } from "../actions";
import { ContactEditButton } from "./ContactEditButton";
import { type ContactField, ContactInfoFields, FIELD_VIEWS } from "./ContactInfoFields";
import { ContactInfoForm } from "./ContactInfoForm";
import { formatAddressLines } from "./formatAddressLines";
import { getContactChanges, toContactFormValues } from "./getContactChanges";
import { NestedListItem } from "./NestedListItem";

const validateContactInfo = (values: ContactFormValues): ErrorsByField => {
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
  const { title, gender, email, phoneNumber, postalCode, country, ...text } = toContactFormValues(contact, details);
  const { firstName, lastName, addressLine1, addressLine2, city, state } = text;
  const countries = countryOptions();
  const findOptionLabel = (options: readonly { value: string; label: string }[], code: string) =>
    options.find(({ value }) => value === code)?.label;
  const toEditableField = (name: keyof typeof text, label: string, autoComplete: string): ContactField => ({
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
    { ...toEditableField("firstName", formatMessage(appMessages.fName), "given-name"), normalize: toTitleCase },
    { ...toEditableField("lastName", formatMessage(appMessages.lName), "family-name"), normalize: toTitleCase },
    {
      name: "title",
      label: formatMessage(appMessages.title),
      content: title,
      // Once changed here, it comes back as the choice's value.
      displayName: toTitleCase(contact.title ?? ""),
      view: BOTH,
      options: titleOptions(),
    },
    {
      name: "gender",
      label: formatMessage(appMessages.gender),
      content: gender,
      displayName: toTitleCase(findOptionLabel(GENDER_OPTIONS, gender) ?? ""),
      view: BOTH,
      options: GENDER_OPTIONS,
    },
    {
      name: "email",
      label: formatMessage(appMessages.email),
      content: email,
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
    toEditableField("addressLine1", formatMessage(appMessages.addressLine1), "address-line1"),
    toEditableField("addressLine2", formatMessage(appMessages.addressLine2), "address-line2"),
    toEditableField("city", formatMessage(appMessages.city), "address-level2"),
    toEditableField("state", formatMessage(appMessages.state), "address-level1"),
    {
      name: "postalCode",
      label: formatMessage(appMessages.zip),
      content: postalCode,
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
      displayName: contact.country ? findOptionLabel(countries, country) : country,
      view: BOTH,
      options: countries,
      autoComplete: "country",
    },
  ];
}

const SAVE_REQUESTS = [editContactInfo.type, WAITING_FOR.UPDATE_CONTACT_INFO];

/** Where the guest can be reached. */
export const ContactInfoAccordion = withMyCruiseVerification(
  ({ verificationRequired, verifyMyCruise }: MyCruiseVerificationProps) => {
    const { formatMessage } = useIntl();
    const dispatch = useDispatch();
    const { getState } = useStore<RootState>();
    const fields = useContactFields();
    const contact = useSelector(selectContactInfo);
    const details = useSelector(selectUserDetails);
    const isSaving = useIsWaitingFor(SAVE_REQUESTS);
    const [isOpen, setIsOpen] = useState(false);
    const [isEditing, setIsEditing] = useState(false);
    /** What the guest wants to save although it changes the way to sign in. */
    const [unconfirmedChanges, setUnconfirmedChanges] = useState<ContactFormValues>();
    /** What was changed and isn't saved, though the form has gone: it needn't be entered again. */
    const [unsavedChanges, setUnsavedChanges] = useState<ContactFormValues>();
    const getChanges = (values: ContactFormValues) => getContactChanges(values, contact, details);

    if (isEditing && (!isOpen || verificationRequired)) {
      setIsEditing(false);
      if (isOpen) setUnsavedChanges(getChanges(selectFormValues(getState(), FORM_NAMES.EDIT_CONTACT_INFO)));
    }
    const isSaved =
      unsavedChanges &&
      !Object.keys(getChanges({ ...toContactFormValues(contact, details), ...unsavedChanges })).length;
    if (isSaved) setUnsavedChanges(undefined);

    const toggleEditing = () => {
      if (isEditing) {
        setUnsavedChanges(undefined);
        return setIsEditing(false);
      }
      verifyMyCruise({
        callback: () => setIsEditing(true),
        message: formatMessage(appMessages.enterPasswordToUpdateInfo),
      });
    };
    const save = (changes: ContactFormValues) => {
      dispatch(editContactInfo(changes));
      setUnsavedChanges(changes);
      setIsEditing(false);
    };
    const toggleRow = () => {
      setIsOpen(!isOpen);
      setUnsavedChanges(undefined);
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
                content: unsavedChanges?.[field.name as keyof ContactFormValues] ?? field.content,
              }))}
              validate={validateContactInfo}
              onSubmit={(values) => {
                const changes = getChanges(values);
                if (changes.email) setUnconfirmedChanges(changes);
                else save(changes);
              }}
            />
          ) : (
            <ContactInfoFields edit={false} fields={fields} />
          )}
        </NestedListItem>
        <NativeModal
          type="CONFIRM"
          isOpen={!!unconfirmedChanges}
          title={formatMessage(appMessages.confirm)}
          message={formatMessage(appMessages.changeEmailWarning)}
          buttons={{ ok: { label: formatMessage(appMessages.submit) } }}
          onButtonPress={(code) => {
            if (code === DIALOG_BUTTON.FIRST && unconfirmedChanges) save(unconfirmedChanges);
            setUnconfirmedChanges(undefined);
            setIsEditing(false);
          }}
        />
      </>
    );
  },
);
