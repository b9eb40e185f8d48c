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

// The tables are filled before the first test.
vi.setSystemTime("2026-03-10T10:00:00Z");
afterAll(() => {
  vi.useRealTimers();
});

test.each([
  ["a level by its tier", formatLoyaltyLevel("THREE_STAR_TOLLARD"), "3 Star Tollard"],
  ["a level that has no tier", formatLoyaltyLevel("Friend"), "Friend"],
  ["the party's level for a new member", formatLoyaltyLevel("NEW_MEMBER", "GOLD"), "Gold Member"],
  ["a credit by either mark", isActiveCredit({ status: "O", statusDescription: "Used" }), true],
  ["a used credit", isActiveCredit({ status: "U", statusDescription: "Used" }), false],
  [
    "an address without a second line",
    formatAddressLines("1 Quay", "", "Sitka", "", "99835"),
    ["1 Quay", "Sitka, 99835"],
  ],
  ["a path of the registration", shouldKeepRegistrationForm("/Registration/step/0"), true],
  ["the terms", shouldKeepRegistrationForm("/termsOfUse"), true],
  ["the sign-in", shouldKeepRegistrationForm("/login"), false],
])("reads %s", (_, read, expected) => {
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
  ["nothing", {}, {}],
  ["a city with a blank behind it", { city: "Sitka " }, {}],
  ["an emptied line", { addressLine2: undefined }, { addressLine2: "" }],
  ["the login in capitals", { email: "A@b.c" }, {}],
  ["the contact address", { email: "c@b.c" }, {}],
  ["another address", { email: "d@b.c", phoneNumber: "5 " }, { email: "d@b.c", phoneNumber: "5" }],
])("of the contact data a guest has changed %s", (_, entered, changes) => {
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
  ["a full account step, thirteen years old today", validateRegistration(account), []],
  ["thirteen tomorrow", validateRegistration({ ...account, day: "11" }), ["_error"]],
  ["a broken address", validateRegistration({ ...account, username: "a@b" }), ["username"]],
  ["the word alone", validateRegistration({ ...account, password: "Password-1" }), ["_error", "not", "password"]],
  ["a sign that no header holds", validateRegistration({ ...account, password: "Kelp–9wren" }), ["password", "spaces"]],
  ["no password", validateRegistration({ ...account, password: "" }), ["password"]],
  ["a passkey", validateRegistration({ ...account, password: "", ownIdData: {} }, { isPasswordOptional: true }), []],
  [
    "a passkey without a network",
    validateRegistration({ ...account, password: "", ownIdData: {} }),
    ["digits", "has", "lowercase", "min", "password", "uppercase"],
  ],
  ["no suite on board", validateRegistration({ ...account, cabinNumber: " " }, { onboard: true }), ["cabinNumber"]],
  ["two answers", validateRegistrationFinalStep({ ...home, secretAnswer: "Pip", secretAnswer2: "Mole" }), []],
  [
    "the same answer",
    validateRegistrationFinalStep({ ...home, secretAnswer: "Pip", secretAnswer2: " pip" }),
    ["_error"],
  ],
])("finds what is wrong with %s", (_, errors, wrong) => {
  expect(Object.keys(errors).sort()).toEqual(wrong);
});

test("a passkey goes in the place of the password, and only where it may", () => {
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

test("the crew see each guest's excursions, waiting before booked, and not each other", () => {
  const walk = { name: "Walk", dateDprt: "2026-03-10", timeDprt: "13:30", idTourDprt: 7 };
  const days = [
    { schedule: [{ type: "SPA", data: [] }] },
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
