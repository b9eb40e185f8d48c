import { expect, test } from "vitest";
import type { CheckinGuest } from "#state/types/checkin";
import { validatePassport } from "./documents/validateDocuments";
import { validateEmergencyContact } from "./emergencyContact/validateEmergencyContact";
import { AIRLINE_OPTIONS } from "./flights/airlines";
import { AIRPORT_OPTIONS } from "./flights/airports";
import { toApiFlightSegment, toFlightFormValues } from "./flights/flightValues";
import { findStoredFlight } from "./flights/storedFlights";
import { validateFlightDetails } from "./flights/validateFlightDetails";
import { type GuestInfoValues, toGuestInfo, toGuestInfoValues } from "./guestInformation/guestInfoValues";
import { validateGuestInfo } from "./guestInformation/validateGuestInfo";
import { buildTravelDocumentBody } from "./record";
import { findFilledInvalidFields } from "./wizard/fieldErrors";

const livingIn = (code: string, number: string): CheckinGuest => ({
  seqNumber: 1,
  middleName: "nmn",
  countryOfResidence: { code },
  addresses: [{ phones: [{ typeCode: "H", typeDescription: "HOME", number }] }],
});

test.each([
  ["that contains its calling code", "US", "12065550142", ["1", "2065550142"], "12065550142"],
  ["that has no calling code", "US", "2065550142", ["1", "2065550142"], "12065550142"],
  ["that has hyphens but no calling code", "US", "206-555-0142", ["1", "206-555-0142"], "1206-555-0142"],
  ["that has another country's calling code", "US", "447700900123", ["44", "7700900123"], "447700900123"],
  ["that has no calling code but starts with the same digits", "EG", "2065550", ["20", "2065550"], "202065550"],
  [
    "that starts with a calling code's digits, but is too short to contain it",
    "NO",
    "47612345",
    ["47", "47612345"],
    "4747612345",
  ],
  ["that starts with a plus sign", "US", "+447700900123", ["44", "7700900123"], "447700900123"],
  ["that starts with a plus sign and is short", "US", "+4512345678", ["45", "12345678"], "4512345678"],
  ["that has six digits after its calling code", "GL", "299123456", ["299", "123456"], "299123456"],
])("shows and saves a phone number %s", (_, country, number, shown, saved) => {
  const values = toGuestInfoValues(livingIn(country, number));
  expect([values.primaryNumberCode, values.primaryNumber]).toEqual(shown);
  const { addresses, middleName } = toGuestInfo(values);
  expect(addresses?.[0]?.phones?.map((phone) => phone.number)).toEqual([saved, ""]);
  expect(middleName).toBe("NMN");
});

test.each([
  ["1", "+44 7700 900123", "44 7700 900123"],
  ["1", "0044 7700 900123", "44 7700 900123"],
  ["1", "00 44 7700 900123", "44 7700 900123"],
  ["1", "1 (206) 555-0100", "1 (206) 555-0100"],
  ["1", "206 555 0100", "1206 555 0100"],
  ["1787", "555 0100", "1787555 0100"],
  ["1787", "(787) 555-0100", "1(787) 555-0100"],
  ["1809", "1 829 555 0100", "1 829 555 0100"],
  ["20", "2012345678", "202012345678"],
])(
  "saves the calling code only once when the guest selects %s and enters %s",
  (primaryNumberCode, primaryNumber, saved) => {
    const { addresses } = toGuestInfo({ primaryNumberCode, primaryNumber });
    expect(addresses?.[0]?.phones?.[0]?.number).toBe(saved);
  },
);

test.each(["1", "44", "+1"])("leaves the phone number field empty if only the calling code %s is stored", (stored) => {
  expect(toGuestInfoValues(livingIn("US", stored))).toMatchObject({ primaryNumberCode: "1", primaryNumber: "" });
});

test("treats null values in the check-in record as missing", () => {
  const nothing = null as never;
  const { addresses, ...known } = livingIn("US", nothing);
  const record: CheckinGuest = { ...known, addresses, immigrationDocInfos: [{ documentType: nothing }] };
  expect(toGuestInfoValues(record).primaryNumber).toBe("");
  expect(toFlightFormValues({ flightNumber: nothing, departureTime: nothing })).toMatchObject({ departureTime: "" });
  expect(findStoredFlight([{ flightSegmentDetail: nothing }], "O")).toBeUndefined();
  const checkin = { record: {}, guests: [record], passengers: [], payers: [], covered: [], selected: 0 };
  const body = buildTravelDocumentBody(checkin, { documentType: "P" });
  expect(body.checkinGuests[0]?.immigrationDocInfos).toEqual([{ documentType: "P" }]);
});

const guest: GuestInfoValues = {
  middleName: "Ann",
  nationality: "us",
  countryOfResidence: "us",
  countryCode: "us",
  street1: "18 Lantern Quay",
  city: "Seattle",
  stateCode: "WA",
  zipCode: "98101",
  eref: "ann@example.com",
  primaryNumberCode: "1",
  primaryNumber: "206 555 0142",
};
const contact = { lastName: "Ilse Marrowby", countryCode: "us", number: "5035550188" };
const flight = {
  carrierCode: "AS",
  flightNumber: "2071",
  departCityCode: "PDX",
  arriveCityCode: "SEA",
  departureDate: "2026-05-01",
  arrivalDate: "2026-05-01",
  departureTime: "09:05",
  arrivalTime: "10:00",
};
const ofGuest = (change: GuestInfoValues) => validateGuestInfo({ ...guest, ...change });
const ofContact = (change: object) => validateEmergencyContact({ ...contact, ...change });
const ofFlight = (change: object) => validateFlightDetails({ before: { ...flight, ...change } }).before ?? {};

test.each<[string, object, Record<string, string>]>([
  ["accepts complete guest information", ofGuest({}), {}],
  ["accepts a phone number from Greenland", ofGuest({ primaryNumberCode: "299", primaryNumber: "12 34 56" }), {}],
  [
    "rejects a phone number with six digits from a country with longer ones",
    ofGuest({ primaryNumber: "555 010" }),
    { primaryNumber: "Invalid phone number" },
  ],
  ["requires a middle name", ofGuest({ middleName: "" }), { middleName: "Enter your middle name." }],
  ["accepts a guest who has no middle name", ofGuest({ middleName: "", noMiddleName: true }), {}],
  [
    "rejects an email address that is too long",
    ofGuest({ eref: `${"a".repeat(40)}@example.com` }),
    { eref: "Input is too long." },
  ],
  ["requires an email address", ofGuest({ eref: "" }), { eref: "Enter an email address" }],
  ["rejects a blank street", ofGuest({ street1: " " }), { street1: "Enter an address" }],
  [
    "rejects a second phone number without a calling code",
    ofGuest({ secondaryNumber: "2065550143", secondaryNumberCode: "" }),
    { secondaryNumber: "Invalid phone number" },
  ],
  ["accepts an emergency contact without an email address", ofContact({}), {}],
  ["rejects an emergency contact's invalid email address", ofContact({ email: "x" }), { email: "Invalid email" }],
  [
    "requires the emergency contact's name",
    ofContact({ lastName: "" }),
    { lastName: "Enter full name of emergency contact" },
  ],
  ["accepts a complete flight", ofFlight({}), {}],
  [
    "rejects a flight number with five digits",
    ofFlight({ flightNumber: "20711" }),
    { flightNumber: "Input is too long." },
  ],
  [
    "rejects a flight date with a two-digit year",
    ofFlight({ arrivalDate: "0026-05-01" }),
    { arrivalDate: "Date is invalid or missing" },
  ],
  ["requires a flight's arrival time", ofFlight({ arrivalTime: "" }), { arrivalTime: "Time is invalid or missing" }],
])("form validation %s", (_, errors, expected) => {
  const texts = Object.entries(errors).map(([name, error]) => [name, error.defaultMessage]);
  expect(Object.fromEntries(texts)).toEqual(expected);
});

test("finds stored form values that are no longer valid", () => {
  const passport = { documentNumber: "510077201", expirationDate: "2020-01-01" };
  const flights = { before: { ...flight, arrivalTime: "" } };
  const toMend = [
    findFilledInvalidFields(passport, validatePassport(passport, { disembarkDate: "2026-05-08T00:00:00.000Z" })),
    findFilledInvalidFields(flights, validateFlightDetails(flights)),
    findFilledInvalidFields({}, validateGuestInfo({})),
  ];
  expect(toMend).toEqual([["expirationDate"], ["before.arrivalTime"], []]);
});

test("a flight stays the same when converted to the server's format and back", () => {
  const sent = toApiFlightSegment(flight);
  expect(sent).toMatchObject({ departureDate: "2026-05-01T00:00:00.000Z", departureTime: "0905" });
  expect(toFlightFormValues(sent)).toEqual(flight);
  expect(toFlightFormValues({ departureTime: "2571" })).toMatchObject({ departureTime: "", departureDate: undefined });
});

test("every airline and airport has a name and a code", () => {
  const wrong = [
    ...AIRLINE_OPTIONS.slice(1).filter(({ value, label }) => !/^[A-Z\d]{2}$/.test(value) || label.length < 2),
    ...AIRPORT_OPTIONS.slice(1).filter(
      ({ value, label }) => !/^[A-Z]{2}[A-Z\d]$/.test(value) || !/^\S.* \(...\)$/.test(label),
    ),
  ];
  expect(wrong).toEqual([]);
  expect(AIRPORT_OPTIONS.filter(({ value }) => value === "HND")).toHaveLength(2);
  // These airlines have the same code, so the select field always shows the first one.
  const named = AIRLINE_OPTIONS.filter(({ value }) => value === "SQ").map(({ label }) => label);
  expect(named).toEqual(["SIA", "SIA Cargo", "Singapore Airlines"]);
});
