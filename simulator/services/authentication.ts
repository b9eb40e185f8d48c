/*
 * Signs people in and out over HTTP: it proves who the caller is, opens a session for the account
 * and answers with the user record built from that session. A sign-in proves the account by
 * password, by key card or through a passwordless login, and each way ends in the same call that
 * opens the session. Later calls name the session by its token, which the routes under open take
 * from the path.
 */
import { textField } from "../frame/fields";
import { conflict, Refusal } from "../frame/refusal";
import type { Call, Service } from "../frame/Service";
import { type Account, findLogin, isCrew } from "../world/accounts";
import { guestsOnBoard } from "../world/parties";
import { birthDate, cardCode } from "../world/people";
import { endSession, findSession, keyCardAccount, openSession, renewSession } from "../world/sessions";
import { userRecord } from "../world/userRecord";
import type { World } from "../world/World";

const wrongPassword = new Refusal(401, "ZOVID-5004", "Invalid user name or password");
const unknownToken = new Refusal(401, "ZOVID-5010", "The token is unknown or has expired");

const signedIn = ({ world, root }: Call, account: Account) => userRecord(world, openSession(world, account), root);

function byPassword(world: World, login: string, password: string) {
  // This login is refused before the lookup, whatever the password and in any letter case.
  if (login.toLowerCase() === "locked@example.com") throw new Refusal(403, "ZOVID-9001", "The account is locked");
  const account = findLogin(world, login);
  if (!account || account.password !== password) throw wrongPassword;
  return account;
}

/**
 * Only the typed code is trimmed and put in upper case, so the match relies on cardCode giving
 * upper-case letters.
 */
const cardHolder = (world: World, code: string) =>
  guestsOnBoard(world).find((person) => cardCode(person) === code.trim().toUpperCase());

function byKeyCard(world: World, code: string, secret: string) {
  const holder = cardHolder(world, code);
  // The secret is the cabin, a colon and the birth date, so for cabin 8123 it starts with 8123:
  // and must match to the character.
  if (!holder || secret !== `${holder.cabin}:${birthDate(world, holder)}`) {
    throw new Refusal(401, "ZOVID-3006", "Cabin or birth date don't belong to the card");
  }
  return keyCardAccount(world, holder);
}

/** The service that stands for the guest vouches for the login. */
function passwordless(world: World, login: string) {
  const account = findLogin(world, login);
  if (!account) throw wrongPassword;
  return account;
}

function signIn(call: Call) {
  const { world, headers, body } = call;
  const key = textField(headers, "key");
  if (body.ownIdToken) return signedIn(call, passwordless(world, key));
  const passphrase = textField(headers, "passphrase");
  const isKeyCard = headers["client-id"] === "keyCard";
  return signedIn(call, isKeyCard ? byKeyCard(world, key, passphrase) : byPassword(world, key, passphrase));
}

function checkToken({ world, root, params }: Call) {
  // Shared by the lookup and the refresh route, so both answer from the session found and open no
  // new one.
  const session = findSession(world, params.token);
  if (!session) throw unknownToken;
  return userRecord(world, session, root);
}

export const authentication: Service = {
  open: {
    "POST /authentication/v3.0.0/companyCode/QMR": signIn,
    "GET /authentication/v2.0.0/companyCode/QMR/:token": checkToken,
    "DELETE /authentication/v2.0.0/companyCode/QMR/:token": ({ params }) => {
      endSession(params.token ?? "");
    },
    "PUT /authentication/v2.0.0/refresh/:token": checkToken,
    "GET /authentication/v2.0.0/companyCode/QMR/keyCard/validate/:resBoardCC": ({ world, params }) => {
      const holder = cardHolder(world, params.resBoardCC ?? "");
      if (!holder) throw new Refusal(404, "ZOVID-3005", "The card belongs to nobody on board");
      return { guestName: `${holder.firstName} ${holder.lastName}` };
    },
  },
  signedIn: {
    "POST /authentication/v2.0.0/companyCode/QMR/myCruiseRefresh": (call) => {
      const account = byPassword(call.world, textField(call.body, "key"), textField(call.body, "secret"));
      const session = findSession(call.world, textField(call.body, "priorToken"));
      // The accounts are compared as objects, so the old token must belong to the very account
      // whose password was just checked. A missing session fails the same test.
      if (session?.account !== account) throw unknownToken;
      return userRecord(call.world, renewSession(call.world, session), call.root);
    },
    "GET /authentication/v2.0.0/companyCode/QMR/ownId": ({ account }) => ({
      email: account.userName,
      token: `enrol-${account.userName}`,
    }),
    "POST /authentication/v2.0.0/companyCode/QMR/ssoLinkBooking": ({ account, body }) => {
      const bookingNumber = textField(body, "booking");
      // Nothing is linked here: the call succeeds only if the booking is already in the account.
      // Crew are refused first, so bookings is read for guests only.
      if (isCrew(account) || !account.bookings.some((booking) => booking.bookingNumber === bookingNumber)) {
        throw conflict("ZOVID-9998", "The booking isn't linked to the account");
      }
    },
  },
};
