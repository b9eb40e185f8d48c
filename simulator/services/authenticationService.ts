/*
 * Answers the sign-in, token and key card requests. signIn picks one of three checks from the
 * request, and the account it yields goes to startSession, which opens a session and builds the
 * user record that clients receive. The remaining token routes start from a session that already
 * exists: they look it up, end it or, once the password has been given again, renew it.
 */
import { requireString } from "../http/fields";
import { conflict, HttpError } from "../http/HttpError";
import type { Call, Service } from "../http/Service";
import { type Account, findAccountByLogin, isCrew } from "../world/accounts";
import { buildUserRecord } from "../world/buildUserRecord";
import { getGuestsOnBoard } from "../world/parties";
import { getBirthDate, getKeyCardCode } from "../world/people";
import { createKeyCardAccount, endSession, findSession, openSession, renewSession } from "../world/sessions";
import type { World } from "../world/World";

/**
 * Thrown for an unknown login as well as for a wrong password, so the client can't tell which one
 * failed.
 */
const wrongPasswordError = new HttpError(401, "ZOVID-5004", "Invalid user name or password");
const unknownTokenError = new HttpError(401, "ZOVID-5010", "The token is unknown or has expired");

const startSession = ({ world, root }: Call, account: Account) =>
  buildUserRecord(world, openSession(world, account), root);

function authenticateByPassword(world: World, login: string, password: string) {
  // No such account has to exist for a client to get the locked answer, because this check
  // precedes the lookup.
  if (login.toLowerCase() === "locked@example.com") throw new HttpError(403, "ZOVID-9001", "The account is locked");
  const account = findAccountByLogin(world, login);
  if (!account || account.password !== password) throw wrongPasswordError;
  return account;
}

const findCardHolder = (world: World, code: string) =>
  getGuestsOnBoard(world).find((person) => getKeyCardCode(person) === code.trim().toUpperCase());

function authenticateByKeyCard(world: World, code: string, secret: string) {
  const holder = findCardHolder(world, code);
  // A code that matches nobody on board and a wrong secret give the same 401. The expected secret
  // is built from the holder just found.
  if (!holder || secret !== `${holder.cabin}:${getBirthDate(world, holder)}`) {
    throw new HttpError(401, "ZOVID-3006", "Cabin or birth date don't belong to the card");
  }
  return createKeyCardAccount(world, holder);
}

/** Returns the account for a login that the passwordless service has already verified. */
function authenticateWithoutPassword(world: World, login: string) {
  const account = findAccountByLogin(world, login);
  if (!account) throw wrongPasswordError;
  return account;
}

function signIn(call: Call) {
  const { world, headers, body } = call;
  const key = requireString(headers, "key");
  if (body.ownIdToken) return startSession(call, authenticateWithoutPassword(world, key));
  const passphrase = requireString(headers, "passphrase");
  // The header decides what key and passphrase mean: a card code with cabin and birth date for
  // keyCard, otherwise a login and its password.
  const isKeyCard = headers["client-id"] === "keyCard";
  return startSession(
    call,
    isKeyCard ? authenticateByKeyCard(world, key, passphrase) : authenticateByPassword(world, key, passphrase),
  );
}

function getUserByToken({ world, root, params }: Call) {
  const session = findSession(world, params.token);
  if (!session) throw unknownTokenError;
  return buildUserRecord(world, session, root);
}

export const authenticationService: Service = {
  open: {
    "POST /authentication/v3.0.0/companyCode/QMR": signIn,
    "GET /authentication/v2.0.0/companyCode/QMR/:token": getUserByToken,
    "DELETE /authentication/v2.0.0/companyCode/QMR/:token": ({ params }) => {
      // endSession gets the token without the world, so the token alone has to identify the
      // session.
      endSession(params.token ?? "");
    },
    "PUT /authentication/v2.0.0/refresh/:token": getUserByToken,
    "GET /authentication/v2.0.0/companyCode/QMR/keyCard/validate/:resBoardCC": ({ world, params }) => {
      // This only names the card's holder. It opens no session, and signing in with the card still
      // takes the secret.
      const holder = findCardHolder(world, params.resBoardCC ?? "");
      if (!holder) throw new HttpError(404, "ZOVID-3005", "The card belongs to nobody on board");
      return { guestName: `${holder.firstName} ${holder.lastName}` };
    },
  },
  signedIn: {
    "POST /authentication/v2.0.0/companyCode/QMR/myCruiseRefresh": (call) => {
      const account = authenticateByPassword(
        call.world,
        requireString(call.body, "key"),
        requireString(call.body, "secret"),
      );
      const session = findSession(call.world, requireString(call.body, "priorToken"));
      // An unknown prior token gives undefined here, which never equals the account, so this one
      // test covers a missing session as well as somebody else's.
      if (session?.account !== account) throw unknownTokenError;
      return buildUserRecord(call.world, renewSession(call.world, session), call.root);
    },
    "GET /authentication/v2.0.0/companyCode/QMR/ownId": ({ account }) => ({
      email: account.userName,
      token: `enrol-${account.userName}`,
    }),
    "POST /authentication/v2.0.0/companyCode/QMR/ssoLinkBooking": ({ account, body }) => {
      const bookingNumber = requireString(body, "booking");
      if (isCrew(account) || !account.bookings.some((booking) => booking.bookingNumber === bookingNumber)) {
        throw conflict("ZOVID-9998", "The booking isn't linked to the account");
      }
    },
  },
};
