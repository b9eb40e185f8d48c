/*
 * Looks after guest accounts: registration, contact details, password reset and the linking of
 * bookings. Registration ties the account to a person on the ship's list if the body identifies
 * one, and then opens a session at once. The open routes find an account by the email in the
 * request, while the signed-in ones receive it with the call and change it in place. A password
 * can be set only at registration or with a reset code, and a chosen one passes the same strength
 * test in both.
 */
import { requireString } from "../http/fields";
import { conflict, HttpError, notFound } from "../http/HttpError";
import type { Call, Service, SignedInCall } from "../http/Service";
import { type Account, findAccount, GUEST_ROLE, SECRET_QUESTIONS } from "../world/accounts";
import { SHIP } from "../world/brand";
import { buildUserRecord } from "../world/buildUserRecord";
import { fromCompactDay } from "../world/days";
import { findBooking, findPersonById, getAge, getBirthDate, getBookings, PEOPLE } from "../world/people";
import { issueResetCode, redeemResetCode } from "../world/resetCodes";
import { openSession } from "../world/sessions";
import { toBookingSummary } from "../world/voyages";

/**
 * Compared with "less than", so a guest of exactly 13 may register.
 */
const MIN_AGE = 13;

/**
 * The lookaheads each demand one kind of character: digit, small letter, capital, and one that is
 * neither letter nor digit. The rest sets the length, 7 to 15 without white space. "Abcdef1" fails
 * for want of the fourth kind, "Abcde1!" passes.
 */
const isStrongPassword = (password: string) =>
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[^A-Za-z0-9])\S{7,15}$/.test(password) && !/password/i.test(password);

/**
 * Hands the same string back, which lets callers check and assign in one step.
 */
const requireStrongPassword = (password: string) => {
  if (!isStrongPassword(password)) throw new HttpError(400, "5005", "The password doesn't meet the criteria");
  return password;
};

/** Finds a guest by the id from a scanned key card or, if there is none, by suite, last name and date of birth. */
function findGuestInBody({ world, body }: Call) {
  // An id that finds nobody ends the call with 404 and doesn't fall through to suite and name. The
  // search by details, in contrast, returns undefined when nobody fits, and registration accepts
  // that.
  if (body.fidelioId) {
    const person = findPersonById(String(body.fidelioId));
    if (!person) throw new HttpError(404, "ZOVID-1000", "No such guest");
    return person;
  }
  // The body has the date in compact form, so it is converted before it is compared with
  // getBirthDate.
  const born = fromCompactDay(String(body.birthDate ?? ""));
  const lastName = String(body.lastName ?? "").toLowerCase();
  return PEOPLE.find(
    (person) =>
      person.cabin === body.cabinNumber &&
      person.lastName.toLowerCase() === lastName &&
      getBirthDate(world, person) === born,
  );
}

function registerAccount(call: Call) {
  const { world, root, body } = call;
  const userName = requireString(body, "userName").toLowerCase();
  // Runs before the guest is looked up, so an address in use is reported whatever the other
  // details are.
  if (findAccount(world, userName)) throw conflict("ZOVID-2013", "The address has an account");
  const person = findGuestInBody(call);
  // Uses || rather than ??, so an empty result of the conversion also gives way to the person's
  // date.
  const born = fromCompactDay(String(body.birthDate ?? "")) || person?.born;
  if (born && getAge(world, { born }) < MIN_AGE) throw new HttpError(403, "ZOVID-1001", "The guest is too young");
  // With a person found, names come from the ship's list, the country is "US" and the bookings are
  // attached at once. Without one, the names and country are read from the body and the list of
  // bookings starts empty. A birth date is stored only if it is a string.
  const account: Account = {
    userName,
    password: body.ownIdData ? "" : requireStrongPassword(requireString(body, "password")),
    firstName: person?.firstName ?? requireString(body, "firstName"),
    lastName: person?.lastName ?? requireString(body, "lastName"),
    countryCode: person ? "US" : requireString(body, "countryCode"),
    postalCode: String(body.postalCode ?? ""),
    birthDate: typeof born === "string" ? born : undefined,
    person,
    bookings: person ? getBookings(person) : [],
    roles: [GUEST_ROLE],
    phoneNumber: "",
    address: { addressLine1: "", addressLine2: "", city: "", state: "" },
    secrets: [
      { code: String(body.secretQuestionCode), answer: String(body.secretAnswer) },
      { code: String(body.secretQuestion2Code), answer: String(body.secretAnswer2) },
    ],
  };
  // Everything that can refuse the registration stands above this line, and the session is opened
  // for the stored account.
  world.accounts.push(account);
  return buildUserRecord(world, openSession(world, account), root);
}

/**
 * Also serves as the reply to an update, so both routes answer in the same shape. The account's
 * own values win over the person's; with neither a date nor a person, birthDate is undefined.
 */
const getContactDetails = ({ world, account }: SignedInCall) => ({
  userInformation: {
    firstName: account.firstName,
    lastName: account.lastName,
    title: account.title ?? account.person?.title ?? "",
    gender: account.gender ?? account.person?.gender ?? "",
    ...account.address,
    zip: account.postalCode,
    country: account.countryCode,
    phoneNumber: account.phoneNumber,
    birthDate: account.birthDate ?? (account.person && getBirthDate(world, account.person)),
  },
  emailAddress: account.userName,
});

function updateContactDetails(call: SignedInCall) {
  const { world, account, body } = call;
  const newEmail = String(body.newEmailAddress ?? "").toLowerCase();
  // An empty or absent new address skips both this test and the change, and the account keeps its
  // name.
  if (newEmail && findAccount(world, newEmail)) throw conflict("ZOVID-2013", "The address has an account");
  if (newEmail) account.userName = newEmail;
  account.firstName = requireString(body, "firstName");
  account.lastName = requireString(body, "lastName");
  account.title = String(body.title ?? "");
  account.gender = String(body.gender ?? "");
  account.postalCode = String(body.postalCode ?? "");
  account.countryCode = String(body.countryCode ?? account.countryCode);
  account.phoneNumber = String(body.phoneNumber ?? "");
  // All four parts are overwritten: one that the body leaves out becomes an empty string and
  // doesn't keep its old value.
  for (const name of ["addressLine1", "addressLine2", "city", "state"] as const) {
    account.address[name] = String(body[name] ?? "");
  }
  return getContactDetails(call);
}

/**
 * Throws rather than returning undefined, so the reset steps can use the result without a test of
 * their own.
 */
const requireAccountByEmail = ({ world, body }: Call) => {
  const account = findAccount(world, requireString(body, "email"));
  if (!account) throw new HttpError(404, "ZOVID-5017", "No such account");
  return account;
};

function getPasswordResetOptions(call: Call) {
  const { secrets } = requireAccountByEmail(call);
  // Without the wish for a security question the reply names only the email option, and the
  // account's secrets aren't looked at.
  if (!call.body.useSecurityQuestion) return { data: { emailOption: { sent: true } } };
  if (!secrets.length) throw new HttpError(404, "ZOVID-5006", "The account has no security questions");
  // Only questions whose id is among the account's codes are offered, so two stored codes give at
  // most two questions if the ids are unique.
  const securityQuestions = SECRET_QUESTIONS.filter(({ questionId }) =>
    secrets.some(({ code }) => code === questionId),
  );
  return {
    data: {
      securityOption: {
        securityQuestions: securityQuestions.map(({ questionId, question }) => ({
          code: questionId,
          description: question,
        })),
      },
    },
  };
}

function verifySecurityAnswer(call: Call) {
  const givenAnswer = requireString(call.body, "answer").trim().toLowerCase();
  // The code in the body picks which of the account's answers counts. If none has that code, the
  // comparison below is with undefined and fails.
  const secret = requireAccountByEmail(call).secrets.find(({ code }) => code === call.body.code);
  if (secret?.answer.toLowerCase() !== givenAnswer) throw new HttpError(403, "ZOVID-5005", "Wrong answer");
  // The code is issued only after the answer has matched; resetPassword needs it in a later call.
  return { data: { confirmationResetCode: issueResetCode(call.world, requireAccountByEmail(call)) } };
}

function resetPassword(call: Call) {
  const account = requireAccountByEmail(call);
  // Stands before the code is redeemed, so a password that fails the test doesn't reach
  // redeemResetCode.
  const password = requireStrongPassword(requireString(call.body, "newPassword"));
  if (!redeemResetCode(call.world, account, String(call.body.resetCode ?? "").trim())) {
    throw new HttpError(403, "ZOVID-5006", "The code is wrong or has run out");
  }
  account.password = password;
}

/** Adds a booking to the guest's account. The first name and date of birth identify the guest within the party. */
function linkBooking({ world, account, body }: SignedInCall) {
  const booking = findBooking(requireString(body, "bookingNumber"));
  // An unknown booking makes person undefined too, and both cases end in the refusal below.
  const person = booking?.party.find(
    (guest) => getBirthDate(world, guest) === body.birthDate && guest.firstName === body.firstName,
  );
  if (!booking || !person) throw new HttpError(404, "Zovid-4001", "The booking can't be linked");
  // The first person linked stays. The reply still names the person matched in this call as
  // principal, who may differ from the account's.
  account.person ??= person;
  // The test is by object identity and keeps a repeated link from listing a booking twice.
  if (!account.bookings.includes(booking)) account.bookings.push(booking);
  return {
    principal: person.id,
    shipCode: SHIP.code,
    details: { bookings: account.bookings.map((linked) => toBookingSummary(world, linked)) },
  };
}

export const registrationService: Service = {
  open: {
    "POST /registration/v2.0.0/companyCode/QMR": registerAccount,
    "POST /registration/v2.0.0/companyCode/QMR/multiAuth": registerAccount,
    "GET /registration/v2.0.0/companyCode/QMR/mycruise/verify": ({ world, query }) => ({
      verified: findAccount(world, requireString(query, "email")) !== undefined,
    }),
    "GET /registration/v2.0.0/companyCode/QMR/mycruise/questions": () => SECRET_QUESTIONS,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/resetPasswordOption": getPasswordResetOptions,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/verifySecurityQuestion": verifySecurityAnswer,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/resetPassword": resetPassword,
  },
  signedIn: {
    "PUT /registration/v2.0.0/companyCode/QMR/syncUserData/tollardId/:tollardId": ({
      world,
      root,
      session,
      account,
      params,
    }) => {
      // The number in the path must be that of the account's own person, so another member's
      // number gives "not found".
      if (account.person?.memberNumber !== params.tollardId) throw notFound("Member");
      const record = buildUserRecord(world, session, root);
      // Omit the ship's code from the cloud's response. If it differed from the active ship's code, the app would
      // restart.
      return root === "ship" ? record : { ...record, shipCode: undefined };
    },
    "GET /registration/v2.0.0/companyCode/QMR/contact": getContactDetails,
    "POST /registration/v2.0.0/companyCode/QMR/contact/token/:token": updateContactDetails,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/linkBooking": linkBooking,
  },
};
