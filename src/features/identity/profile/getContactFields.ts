import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { formatUsPhone, joinNames, toTitleCase } from "#core/text";
import type { ContactInfo } from "#state/types/account";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { GENDER_OPTIONS } from "#ui/fields/options/genderOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";
import { titleOptions } from "#ui/fields/options/titleOptions";
import { type ContactField, type ContactRow, FIELD_VIEWS, toContactFields } from "./ContactInfoFields";
import { formatAddressLines } from "./formatAddressLines";
import type { toContactFormValues } from "./getContactChanges";

const { VIEW, EDIT, BOTH } = FIELD_VIEWS;
const countries = countryOptions();

const findOptionLabel = (options: readonly SelectOption[], code: string) =>
  options.find(({ value }) => value === code)?.label;

/** Returns the guest's contact fields in display order. */
export function getContactFields(
  contact: ContactInfo,
  values: ReturnType<typeof toContactFormValues>,
  formatMessage: IntlShape["formatMessage"],
): ContactField[] {
  const { firstName, lastName, gender, phoneNumber, addressLine1, addressLine2, city, state, country } = values;
  const rows: ContactRow[] = [
    { name: "name", label: appMessages.name, view: VIEW, content: toTitleCase(joinNames({ firstName, lastName })) },
    { name: "firstName", label: appMessages.fName, view: EDIT, autoComplete: "given-name", normalize: toTitleCase },
    { name: "lastName", label: appMessages.lName, view: EDIT, autoComplete: "family-name", normalize: toTitleCase },
    {
      name: "title",
      label: appMessages.title,
      view: BOTH,
      // After the guest has saved this form, the server returns the title in lower case.
      displayName: toTitleCase(contact.title ?? ""),
      options: titleOptions(),
    },
    {
      name: "gender",
      label: appMessages.gender,
      view: BOTH,
      displayName: toTitleCase(findOptionLabel(GENDER_OPTIONS, gender) ?? ""),
      options: GENDER_OPTIONS,
    },
    {
      name: "email",
      label: appMessages.email,
      view: BOTH,
      normalize: (typed) => String(typed).toLowerCase(),
      type: "email",
      autoComplete: "email",
    },
    {
      name: "phoneNumber",
      label: appMessages.phoneNumber,
      view: BOTH,
      displayName: formatUsPhone(phoneNumber),
      type: "tel",
      autoComplete: "tel",
    },
    { name: "addressLine1", label: appMessages.addressLine1, view: EDIT, autoComplete: "address-line1" },
    { name: "addressLine2", label: appMessages.addressLine2, view: EDIT, autoComplete: "address-line2" },
    { name: "city", label: appMessages.city, view: EDIT, autoComplete: "address-level2" },
    { name: "state", label: appMessages.state, view: EDIT, autoComplete: "address-level1" },
    { name: "postalCode", label: appMessages.zip, view: EDIT, autoComplete: "postal-code" },
    {
      name: "address",
      label: appMessages.address,
      view: VIEW,
      // Don't use `values.postalCode`. Without a stored address, it comes from the account, and the list would show an
      // address that is only a postal code.
      content: formatAddressLines(addressLine1, addressLine2, city, state, contact.zip).join("\n"),
    },
    {
      name: "country",
      label: appMessages.country,
      view: BOTH,
      displayName: contact.country ? findOptionLabel(countries, country) : country,
      options: countries,
      autoComplete: "country",
    },
  ];
  return toContactFields(rows, values, formatMessage);
}
