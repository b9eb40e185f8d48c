import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { renderScreen } from "#ui/renderScreen";
import { BillingInfoForm } from "./BillingInfoForm";
import { validateBillingAddress } from "./validateBillingAddress";

const home = {
  addressType: "H",
  street1: "5 Rue Haute",
  city: "Québec",
  countryCode: "CA",
  stateCode: "QC",
  zipCode: "G1R",
};

test("clears the province copied from the home address when the guest selects another country", () => {
  const checkin = { checkinGuests: [{ seqNumber: "1", addresses: [home] }] };
  const { getState } = renderScreen(<BillingInfoForm />, { account: { olci: { checkin } } });
  const values = () => getState().form[FORM_NAMES.BILLING_INFO_OLCI]?.values;
  fireEvent.change(screen.getByLabelText(/Name on card/), { target: { value: "Ann Lee" } });
  fireEvent.click(screen.getByText("Copy from Home Address", { selector: "button" }));
  const copied = { creditCardName: "Ann Lee", nameCity: "Québec", codeCountry: "ca", codeState: "QC", codeZip: "G1R" };
  expect(values()).toMatchObject(copied);
  fireEvent.change(screen.getByLabelText(/Country/), { target: { value: "us" } });
  expect(values()?.codeState ?? "").toBe("");
  expect(screen.getByText("Alaska", { selector: "option" })).toBeTruthy();

  expect(validateBillingAddress({ ...copied, address1: "5 Rue Haute" })).toEqual({});
  expect(validateBillingAddress({ ...copied, address1: " ", nameCity: "" })).toEqual({
    address1: appMessages.requiredField,
    nameCity: appMessages.cityValidation,
  });
  // Guests type the state in their home address, but select it here. The select field shows only states from its list.
  const american = { ...copied, address1: "18 Lantern Quay", codeCountry: "us" };
  expect(validateBillingAddress({ ...american, codeState: "WA" })).toEqual({});
  expect(validateBillingAddress({ ...american, codeState: "AE" })).toEqual({});
  expect(validateBillingAddress({ ...american, codeState: "Washington" })).toEqual({
    codeState: appMessages.requiredField,
  });
});
