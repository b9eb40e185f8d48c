/*
 * Creates accounts, changes their contact details, resets forgotten passwords and links bookings.
 * An account may have a person from the ship's list attached; where it has one, that person
 * supplies names, bookings and missing details. The password reset runs over several calls: the
 * options, the answer to a question, which yields a code, and the new password together with that
 * code. Accounts and reset codes are kept through the world, so each call finds the account again
 * by its email address.
 */
import { textField } from "../frame/fields";
import { conflict, notFound, Refusal } from "../frame/refusal";
import type { Call, Service, SignedInCall } from "../frame/Service";
import { type Account, findAccount, GUEST_ROLE, SECRET_QUESTIONS } from "../world/accounts";
import { SHIP } from "../world/brand";
import { fromCompactDay } from "../world/days";
import { ageOf, birthDate, bookingsOf, findBooking, PEOPLE, personById } from "../world/people";
import { issueResetCode, takeResetCode } from "../world/resetCodes";
import { openSession } from "../world/sessions";
import { userRecord } from "../world/userRecord";
import { listedBooking } from "../world/voyages";

/**
 * The lowest age allowed: 13 passes, 12 is refused.
 */
const YOUNGEST = 13;

/**
 * Requires a digit, a small letter, a capital and another character, with 7 to 15 characters in
 * all and no white space. "Abcde1!" has seven and passes; "Password1!" fails because it contains
 * "password", in whatever case.
 */
const isStrong = (password: string) =>
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[^A-Za-z0-9])\S{7,15}$/.test(password) && !/password/i.test(password);

/**
 * Returns the password it was given, so the check can stand inside an expression.
 */
const checkPassword = (password: string) => {
  if (!isStrong(password)) throw new Refusal(400, "5005", "The password doesn't meet the criteria");
  return password;
};

/** The ship knows its guests by the card that was scanned, else by suite, name and date of birth. */
function guestOf({ world, body }: Call) {
  // A given id decides alone: if it is unknown, the call is refused and the other details aren't
  // tried. Without an id, no match gives undefined, and the caller goes on without a person.
  if (body.fidelioId) {
    const person = personById(String(body.fidelioId));
    if (!person) throw new Refusal(404, "ZOVID-1000", "No such guest");
    return person;
  }
  const born = fromCompactDay(String(body.birthDate ?? ""));
  const lastName = String(body.lastName ?? "").toLowerCase();
  return PEOPLE.find(
    (person) =>
      person.cabin === body.cabinNumber &&
      person.lastName.toLowerCase() === lastName &&
      birthDate(world, person) === born,
  );
}

function register(call: Call) {
  const { world, root, body } = call;
  const userName = textField(body, "userName").toLowerCase();
  // Compared in lower case, as the name is stored, so one address can't be registered twice in
  // different spellings.
  if (findAccount(world, userName)) throw conflict("ZOVID-2013", "The address has an account");
  const person = guestOf(call);
  // The date in the body goes first; the person's own is used when the body yields none.
  const born = fromCompactDay(String(body.birthDate ?? "")) || person?.born;
  if (born && ageOf(world, { born }) < YOUNGEST) throw new Refusal(403, "ZOVID-1001", "The guest is too young");
  // The person's names take precedence, and the body's are read only where no person was found.
  // The whole object is built before anything is stored, so a refused password leaves no account
  // behind.
  const account: Account = {
    userName,
    password: body.ownIdData ? "" : checkPassword(textField(body, "password")),
    firstName: person?.firstName ?? textField(body, "firstName"),
    lastName: person?.lastName ?? textField(body, "lastName"),
    countryCode: person ? "US" : textField(body, "countryCode"),
    postalCode: String(body.postalCode ?? ""),
    birthDate: typeof born === "string" ? born : undefined,
    person,
    bookings: person ? bookingsOf(person) : [],
    roles: [GUEST_ROLE],
    phoneNumber: "",
    address: { addressLine1: "", addressLine2: "", city: "", state: "" },
    secrets: [
      { code: String(body.secretQuestionCode), answer: String(body.secretAnswer) },
      { code: String(body.secretQuestion2Code), answer: String(body.secretAnswer2) },
    ],
  };
  world.accounts.push(account);
  return userRecord(world, openSession(world, account), root);
}

/**
 * A title or gender that was never set falls back to the person's, but one saved as an empty
 * string stays empty, because ?? passes over only null and undefined.
 */
const contact = ({ world, account }: SignedInCall) => ({
  userInformation: {
    firstName: account.firstName,
    lastName: account.lastName,
    title: account.title ?? account.person?.title ?? "",
    gender: account.gender ?? account.person?.gender ?? "",
    ...account.address,
    zip: account.postalCode,
    country: account.countryCode,
    phoneNumber: account.phoneNumber,
    birthDate: account.birthDate ?? (account.person && birthDate(world, account.person)),
  },
  emailAddress: account.userName,
});

function changeContact(call: SignedInCall) {
  const { world, account, body } = call;
  const newAddress = String(body.newEmailAddress ?? "").toLowerCase();
  // Tested before the first assignment, so an address in use leaves the account as it was.
  if (newAddress && findAccount(world, newAddress)) throw conflict("ZOVID-2013", "The address has an account");
  if (newAddress) account.userName = newAddress;
  account.firstName = textField(body, "firstName");
  account.lastName = textField(body, "lastName");
  account.title = String(body.title ?? "");
  account.gender = String(body.gender ?? "");
  account.postalCode = String(body.postalCode ?? "");
  // The country keeps its old value when the body has none, unlike the postal code or phone
  // number, which become empty.
  account.countryCode = String(body.countryCode ?? account.countryCode);
  account.phoneNumber = String(body.phoneNumber ?? "");
  for (const name of ["addressLine1", "addressLine2", "city", "state"] as const) {
    account.address[name] = String(body[name] ?? "");
  }
  return contact(call);
}

/**
 * Shared by the steps of the password reset, which run without a session and know the account only
 * by its email.
 */
const accountOf = ({ world, body }: Call) => {
  const account = findAccount(world, textField(body, "email"));
  if (!account) throw new Refusal(404, "ZOVID-5017", "No such account");
  return account;
};

function resetOptions(call: Call) {
  const { secrets } = accountOf(call);
  if (!call.body.useSecurityQuestion) return { data: { emailOption: { sent: true } } };
  if (!secrets.length) throw new Refusal(404, "ZOVID-5006", "The account has no security questions");
  // Filtering the full list gives the questions in its order, not the account's, and drops codes
  // it doesn't contain.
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

function checkAnswer(call: Call) {
  const given = textField(call.body, "answer").trim().toLowerCase();
  const secret = accountOf(call).secrets.find(({ code }) => code === call.body.code);
  // An unknown code leaves secret undefined, which differs from any given text, so it is refused
  // just like a wrong answer. Case and outer spaces don't count: " Rex " matches a stored "rex".
  if (secret?.answer.toLowerCase() !== given) throw new Refusal(403, "ZOVID-5005", "Wrong answer");
  return { data: { confirmationResetCode: issueResetCode(call.world, accountOf(call)) } };
}

function resetPassword(call: Call) {
  const account = accountOf(call);
  // The new password is checked before the code is handed over, so a weak one is refused without
  // takeResetCode being called.
  const password = checkPassword(textField(call.body, "newPassword"));
  if (!takeResetCode(call.world, account, String(call.body.resetCode ?? "").trim())) {
    throw new Refusal(403, "ZOVID-5006", "The code is wrong or has run out");
  }
  account.password = password;
}

/** The guest has shown who of the booking's party he or she is. */
function linkBooking({ world, account, body }: SignedInCall) {
  const booking = findBooking(textField(body, "bookingNumber"));
  const person = booking?.party.find(
    (guest) => birthDate(world, guest) === body.birthDate && guest.firstName === body.firstName,
  );
  // An unknown booking and a guest who isn't in its party get the same refusal. The first name has
  // to match exactly, capitals included.
  if (!booking || !person) throw new Refusal(404, "Zovid-4001", "The booking can't be linked");
  // Only an account without a person gets one here; a later link doesn't replace it.
  account.person ??= person;
  // Linking the same booking object again adds no second entry.
  if (!account.bookings.includes(booking)) account.bookings.push(booking);
  return {
    principal: person.id,
    shipCode: SHIP.code,
    details: { bookings: account.bookings.map((linked) => listedBooking(world, linked)) },
  };
}

export const registration: Service = {
  open: {
    "POST /registration/v2.0.0/companyCode/QMR": register,
    "POST /registration/v2.0.0/companyCode/QMR/multiAuth": register,
    "GET /registration/v2.0.0/companyCode/QMR/mycruise/verify": ({ world, query }) => ({
      verified: findAccount(world, textField(query, "email")) !== undefined,
    }),
    "GET /registration/v2.0.0/companyCode/QMR/mycruise/questions": () => SECRET_QUESTIONS,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/resetPasswordOption": resetOptions,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/verifySecurityQuestion": checkAnswer,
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
      // An account without a person has no member number to compare and is refused as well.
      if (account.person?.memberNumber !== params.tollardId) throw notFound("Member");
      const record = userRecord(world, session, root);
      // Off the ship the record names none: another ship than the active one would start the guest's app over.
      return root === "ship" ? record : { ...record, shipCode: undefined };
    },
    "GET /registration/v2.0.0/companyCode/QMR/contact": contact,
    "POST /registration/v2.0.0/companyCode/QMR/contact/token/:token": changeContact,
    "POST /registration/v2.0.0/companyCode/QMR/mycruise/linkBooking": linkBooking,
  },
};
