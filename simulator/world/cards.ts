import { GATEWAY_MERCHANT, GATEWAY_VERSION } from "../gateway/gatewayScript";
import { HttpError } from "../http/HttpError";
import { createId } from "./schedule";
import { getUtcTime, memoizePerWorld, type World } from "./World";

/** Card numbers for testing payments. Any other valid number works like `pays`. */
export const TEST_CARD_NUMBERS = {
  pays: "5123 4500 0000 0008",
  isDeclined: "4000 0000 0000 0002",
  endsSession: "4000 0000 0000 0119",
};

const CARD_FIELDS = ["number", "securityCode", "expiryMonth", "expiryYear"] as const;
type CardField = (typeof CARD_FIELDS)[number];

/** Data that the guest has entered in the gateway's card fields. The app never receives it. */
interface CardSession {
  id: string;
  opened: number;
  fields: Partial<Record<CardField, { value: string; wasVisited: boolean }>>;
}

const getCardSessions = memoizePerWorld(() => new Map<string, CardSession>());

const CARD_SESSION_LIFETIME_MS = 15 * 60_000;

export function openCardSession(world: World): CardSession {
  const session = { id: `SESSION000${createId()}`, opened: getUtcTime(world), fields: {} };
  getCardSessions(world).set(session.id, session);
  return session;
}

const isSessionExpired = (world: World, { opened }: CardSession) =>
  getUtcTime(world) - opened > CARD_SESSION_LIFETIME_MS;

export const isCardField = (name: unknown): name is CardField => CARD_FIELDS.includes(name as CardField);

export function setCardFieldValue(world: World, id: string, field: CardField, value: string, wasVisited: boolean) {
  const session = getCardSessions(world).get(id);
  if (session) session.fields[field] = { value, wasVisited };
}

const CARD_BRANDS: [pattern: RegExp, brand: string][] = [
  [/^3[47]/, "AMEX"],
  [/^3[068]/, "DINERSCLUB"],
  [/^4/, "VISA"],
  [/^5|^2[2-7]/, "MASTERCARD"],
  [/^6/, "DISCOVER"],
  [/^/, "OTHER"],
];

/** Whether a card number is valid: its last digit is a checksum of the others. */
const isValidCardNumber = (digits: string) => {
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const doubled = Number(digit) * (1 + (index % 2));
    return total + (doubled > 9 ? doubled - 9 : doubled);
  }, 0);
  return /^\d{12,19}$/.test(digits) && sum % 10 === 0;
};

/** Names of the card fields in the errors that the app receives. */
const ERROR_FIELD_NAMES: Record<CardField, string> = {
  number: "cardNumber",
  securityCode: "securityCode",
  expiryMonth: "expiryMonth",
  expiryYear: "expiryYear",
};

function validateCard(world: World, { fields }: CardSession) {
  const getTypedValue = (field: CardField) => fields[field]?.value.replace(/\s/g, "") ?? "";
  const number = getTypedValue("number");
  const brand = CARD_BRANDS.find(([pattern]) => pattern.test(number))?.[1];
  const month = getTypedValue("expiryMonth");
  const year = getTypedValue("expiryYear");
  const currentMonth = new Date(getUtcTime(world)).toISOString().slice(0, 7);
  const isFieldValid: Record<CardField, boolean> = {
    number: isValidCardNumber(number),
    securityCode: getTypedValue("securityCode").length === (brand === "AMEX" ? 4 : 3),
    expiryMonth: !!month && (!year || `${year}-${month}` >= currentMonth),
    expiryYear: !!year,
  };
  return { number, brand, month, year, invalidFields: CARD_FIELDS.filter((field) => !isFieldValid[field]) };
}

const removeSpaces = (text: string) => text.replace(/\s/g, "");

/**
 * Returns the status that the gateway sends to the page after a change. Fields that the guest hasn't visited yet aren't
 * reported as missing.
 */
export function getCardSessionState(world: World, id: string) {
  const session = getCardSessions(world).get(id);
  if (!session || isSessionExpired(world, session)) return { status: "request_timeout" };
  const { number, brand, month, year, invalidFields } = validateCard(world, session);
  if (number === removeSpaces(TEST_CARD_NUMBERS.endsSession)) return { status: "system_error" };
  if (invalidFields.length) {
    const reportedFields = invalidFields.filter((field) => session.fields[field]?.wasVisited);
    if (!reportedFields.length) return { status: "incomplete", session: { id } };
    const errors = reportedFields.map((field) => [
      ERROR_FIELD_NAMES[field],
      session.fields[field]?.value ? "invalid" : "missing",
    ]);
    return { status: "fields_in_error", session: { id }, errors: Object.fromEntries(errors) };
  }
  const card = {
    brand,
    number: number.replace(/(?<=^\d{6}\d*)\d(?=\d{4})/g, "x"),
    fundingMethod: "CREDIT",
    expiry: { month: String(Number(month)), year: year.slice(-2) },
  };
  return {
    status: "ok",
    session: { id, updateStatus: "SUCCESS" },
    merchant: GATEWAY_MERCHANT,
    version: GATEWAY_VERSION,
    sourceOfFunds: { type: "CARD", provided: { card } },
  };
}

const createPaymentError = (message: string) => new HttpError(400, "CM-3001", message);

/** Returns the card that was entered in a session. Throws if it is incomplete or declined by the bank. */
export function requireAcceptedCard(world: World, sessionId: unknown) {
  const session = getCardSessions(world).get(String(sessionId));
  if (!session || isSessionExpired(world, session)) throw createPaymentError("The card session is over");
  const { invalidFields, ...card } = validateCard(world, session);
  if (invalidFields.length) throw createPaymentError("The card isn't complete");
  if (card.number === removeSpaces(TEST_CARD_NUMBERS.isDeclined))
    throw createPaymentError("The bank has refused the card");
  return card;
}

/** Pays by card. Throws an error with the reason if the payment fails. */
export function payByCard(world: World, creditCardInfo: unknown) {
  const { masterCard, firstName, lastName, zipCode } = (creditCardInfo ?? {}) as Record<string, unknown>;
  const { masterCardSessionId } = (masterCard ?? {}) as { masterCardSessionId?: string };
  requireAcceptedCard(world, masterCardSessionId);
  if (!firstName || !lastName || !zipCode) throw createPaymentError("The billing address is missing");
}
