import { afterAll, expect, test, vi } from "vitest";
import type { ScheduleDay } from "#state/types/account";
import { guestExcursions } from "./crew/guestExcursions";
import { toCrewUserOptions } from "./crew/toCrewUserOptions";
import { formatAddressLines } from "./profile/formatAddressLines";
import { formatLoyaltyLevel } from "./profile/formatLoyaltyLevel";
import { getContactChanges, toContactFormValues } from "./profile/getContactChanges";
import { isActiveCredit } from "./profile/isActiveCredit";
import { buildRegistrationBody } from "./registration/buildRegistrationBody";
import { shouldKeepRegistrationForm } from "./registration/shouldKeepRegistrationForm";
import { validateRegistration, validateRegistrationFinalStep } from "./registration/validateRegistration";

// Set the clock here instead of in a hook: the tables below are evaluated before the first test runs.
vi.setSystemTime("2026-03-10T10:00:00Z");
afterAll(() => {
  vi.useRealTimers();
});

test.each([
  ["formats a loyalty tier", formatLoyaltyLevel("THREE_STAR_TOLLARD"), "3 Star Tollard"],
  ["keeps a loyalty level that isn't a tier", formatLoyaltyLevel("Friend"), "Friend"],
  ["uses the party's loyalty level for a new member", formatLoyaltyLevel("NEW_MEMBER", "GOLD"), "Gold Member"],
  ["treats a credit with the status O as active", isActiveCredit({ status: "O", statusDescription: "Used" }), true],
  ["doesn't treat a used credit as active", isActiveCredit({ status: "U", statusDescription: "Used" }), false],
  [
    "formats an address without a second line",
    formatAddressLines("1 Quay", "", "Sitka", "", "99835"),
    ["1 Quay", "Sitka, 99835"],
  ],
  ["keeps the registration form during the registration", shouldKeepRegistrationForm("/Registration/step/0"), true],
  ["keeps the registration form on the terms of use page", shouldKeepRegistrationForm("/termsOfUse"), true],
  ["doesn't keep the registration form on the login page", shouldKeepRegistrationForm("/login"), false],
])("%s", (_, read, expected) => {
  expect(read).toEqual(expected);
});

const contact = {
  emailAddress: "C@b.c",
  addressLine1: "1 Quay",
  addressLine2: "B",
  city: "Sitka",
  state: "AK",
  zip: "",
};

test.each([
  ["finds no changes if the guest hasn't edited anything", {}, {}],
  ["ignores an added trailing space", { city: "Sitka " }, {}],
  ["finds an address line that was cleared", { addressLine2: undefined }, { addressLine2: "" }],
  ["ignores case when the email address matches the login", { email: "A@b.c" }, {}],
  ["ignores case when the email address matches the stored one", { email: "c@b.c" }, {}],
  [
    "finds a new email address and phone number",
    { email: "d@b.c", phoneNumber: "5 " },
    { email: "d@b.c", phoneNumber: "5" },
  ],
])("comparing contact details %s", (_, entered, changes) => {
  const known = { ...contact, phoneNumber: "" };
  const details = { userName: "a@B.c", postalCode: "99835" };
  const values = { ...toContactFormValues(known, details), ...entered };
  expect(getContactChanges(values, known, details)).toEqual(changes);
});

const account = {
  username: "a@b.c",
  password: "Kelp-9wren",
  firstName: "Nella",
  lastName: "Brask",
  month: "03",
  day: "10",
  year: "2013",
};
const home = {
  countryCode: "us",
  postalCode: "1",
  termsOfUse: true,
  secretQuestionCode: "Q1",
  secretQuestion2Code: "Q2",
};

test.each([
  ["accepts a complete first step from a guest who turns 13 today", validateRegistration(account), []],
  ["rejects a guest who turns 13 tomorrow", validateRegistration({ ...account, day: "11" }), ["_error"]],
  ["rejects an invalid email address", validateRegistration({ ...account, username: "a@b" }), ["username"]],
  [
    "rejects a password that contains the word 'password'",
    validateRegistration({ ...account, password: "Password-1" }),
    ["_error", "not", "password"],
  ],
  [
    "rejects a password with characters that HTTP headers can't contain",
    validateRegistration({ ...account, password: "Kelp–9wren" }),
    ["password", "spaces"],
  ],
  ["requires a password", validateRegistration({ ...account, password: "" }), ["password"]],
  [
    "accepts a passkey instead of a password",
    validateRegistration({ ...account, password: "", ownIdData: {} }, { isPasswordOptional: true }),
    [],
  ],
  [
    "rejects a passkey if a password is required",
    validateRegistration({ ...account, password: "", ownIdData: {} }),
    ["digits", "has", "lowercase", "min", "password", "uppercase"],
  ],
  [
    "requires the cabin number on board",
    validateRegistration({ ...account, cabinNumber: " " }, { onboard: true }),
    ["cabinNumber"],
  ],
  [
    "doesn't require the name and date of birth after the scan of a key card",
    validateRegistration({ username: "a@b.c", password: "Kelp-9wren" }, { hasScannedKeycard: true }),
    [],
  ],
  [
    "doesn't require the address after the scan of a key card",
    validateRegistrationFinalStep(
      { ...home, countryCode: "", postalCode: "", secretAnswer: "Pip", secretAnswer2: "Mole" },
      { hasScannedKeycard: true },
    ),
    [],
  ],
  [
    "accepts two different security answers",
    validateRegistrationFinalStep({ ...home, secretAnswer: "Pip", secretAnswer2: "Mole" }),
    [],
  ],
  [
    "rejects the same answer to both security questions",
    validateRegistrationFinalStep({ ...home, secretAnswer: "Pip", secretAnswer2: " pip" }),
    ["_error"],
  ],
])("registration validation %s", (_, errors, wrong) => {
  expect(Object.keys(errors).sort()).toEqual(wrong);
});

test("registers with a passkey instead of a password only if passwords are optional", () => {
  const values = { ...account, ...home, username: " A@b.c ", ownIdData: { token: "x" } };
  const known = { secretQuestions: [{ questionId: "Q2", question: "Which ship?" }], fidelioId: null };
  expect(buildRegistrationBody(values, known)).toMatchObject({
    password: "Kelp-9wren",
    birthDate: "20130310",
    countryCode: "US",
    marketingOptOut: true,
    secretQuestion2: "Which ship?",
    userName: "a@b.c",
  });
  expect(JSON.stringify(buildRegistrationBody(values, known, true))).toMatch(
    /"brand":"QMR","ownIdData":\{"token":"x"\}\}$/,
  );
  expect(JSON.stringify(buildRegistrationBody(values, known, true))).not.toMatch(/password|fidelioId/);
});

test("groups excursions by guest for the crew", () => {
  const walk = { name: "Walk", dateDprt: "2026-03-10", timeDprt: "13:30", idTourDprt: 7 };
  const days = [
    // The server may send null instead of an empty list, and the API client removes nulls.
    {},
    { schedule: [{ type: "SPA" }] },
    { schedule: [{ type: "SHOREX", data: [{ ...walk, waitingUsers: ["2", "1"], bookedUsers: ["1"] }] }] },
  ] as unknown as ScheduleDay[];
  expect(guestExcursions(days)).toEqual([
    { userID: "2", waiting: 1, booked: 0, excursions: [{ ...walk, type: "waiting" }] },
    {
      userID: "1",
      waiting: 1,
      booked: 1,
      excursions: [
        { ...walk, type: "waiting" },
        { ...walk, type: "booked" },
      ],
    },
  ]);
  const users = [
    { userID: "1", firstName: "Pell", lastName: "Tessaly", cabin: "7042" },
    { userID: "2", firstName: "Ada", lastName: "Brask", cabin: "1" },
    { userID: "3", firstName: "Hesta", lastName: "Ollrin", cabin: "A", crewId: "9" },
  ];
  expect(toCrewUserOptions(users)).toEqual([
    { userID: "2", label: "Ada Brask (1)" },
    { userID: "1", label: "Pell Tessaly (7042)" },
  ]);
});
