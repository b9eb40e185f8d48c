import { Refusal } from "../frame/refusal";
import { GATEWAY_MERCHANT, GATEWAY_VERSION } from "../gateway/gatewayScript";
import { newNumber } from "./schedule";
import { perWorld, type World, worldTime } from "./World";

/** What can be tried with a card, by its number. Any other valid number pays. */
export const TEST_CARDS = {
  pays: "5123 4500 0000 0008",
  isRefused: "4000 0000 0000 0002",
  endsSession: "4000 0000 0000 0119",
};

const CARD_FIELDS = ["number", "securityCode", "expiryMonth", "expiryYear"] as const;
type CardField = (typeof CARD_FIELDS)[number];

/** What the guest has typed at the gateway. The operator's app never sees it. */
interface CardSession {
  id: string;
  opened: number;
  fields: Partial<Record<CardField, { value: string; wasThere: boolean }>>;
}

const sessionsOf = perWorld(() => new Map<string, CardSession>());

const LIFETIME_MS = 15 * 60_000;

export function openCardSession(world: World): CardSession {
  const session = { id: `SESSION000${newNumber()}`, opened: worldTime(world), fields: {} };
  sessionsOf(world).set(session.id, session);
  return session;
}

const isOver = (world: World, { opened }: CardSession) => worldTime(world) - opened > LIFETIME_MS;

export const isCardField = (name: unknown): name is CardField => CARD_FIELDS.includes(name as CardField);

export function typeIntoCard(world: World, id: string, field: CardField, value: string, wasThere: boolean) {
  const session = sessionsOf(world).get(id);
  if (session) session.fields[field] = { value, wasThere };
}

const BRANDS: [pattern: RegExp, brand: string][] = [
  [/^3[47]/, "AMEX"],
  [/^3[068]/, "DINERSCLUB"],
  [/^4/, "VISA"],
  [/^5|^2[2-7]/, "MASTERCARD"],
  [/^6/, "DISCOVER"],
  [/^/, "OTHER"],
];

/** The last digit of every card proves the others. */
const isCardNumber = (digits: string) => {
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const doubled = Number(digit) * (1 + (index % 2));
    return total + (doubled > 9 ? doubled - 9 : doubled);
  }, 0);
  return /^\d{12,19}$/.test(digits) && sum % 10 === 0;
};

/** The app's names of the fields in errors. */
const ERROR_NAMES: Record<CardField, string> = {
  number: "cardNumber",
  securityCode: "securityCode",
  expiryMonth: "expiryMonth",
  expiryYear: "expiryYear",
};

function readCard(world: World, { fields }: CardSession) {
  const typed = (field: CardField) => fields[field]?.value.replace(/\s/g, "") ?? "";
  const number = typed("number");
  const brand = BRANDS.find(([pattern]) => pattern.test(number))?.[1];
  const [month, year] = [typed("expiryMonth"), typed("expiryYear")];
  const today = new Date(worldTime(world)).toISOString().slice(0, 7);
  const isGood: Record<CardField, boolean> = {
    number: isCardNumber(number),
    securityCode: typed("securityCode").length === (brand === "AMEX" ? 4 : 3),
    expiryMonth: !!month && (!year || `${year}-${month}` >= today),
    expiryYear: !!year,
  };
  return { number, brand, month, year, wrong: CARD_FIELDS.filter((field) => !isGood[field]) };
}

const digitsOf = (text: string) => text.replace(/\s/g, "");

/** What the gateway tells the page after a change. Of fields that the guest hasn't come to it says nothing yet. */
export function cardSessionState(world: World, id: string) {
  const session = sessionsOf(world).get(id);
  if (!session || isOver(world, session)) return { status: "request_timeout" };
  const { number, brand, month, year, wrong } = readCard(world, session);
  if (number === digitsOf(TEST_CARDS.endsSession)) return { status: "system_error" };
  if (wrong.length) {
    const told = wrong.filter((field) => session.fields[field]?.wasThere);
    if (!told.length) return { status: "incomplete", session: { id } };
    const errors = told.map((field) => [ERROR_NAMES[field], session.fields[field]?.value ? "invalid" : "missing"]);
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

const cannotPay = (message: string) => new Refusal(400, "CM-3001", message);

/** The card that was typed in a session, if the bank stands for it. */
export function acceptedCard(world: World, sessionId: unknown) {
  const session = sessionsOf(world).get(String(sessionId));
  if (!session || isOver(world, session)) throw cannotPay("The card session is over");
  const { wrong, ...card } = readCard(world, session);
  if (wrong.length) throw cannotPay("The card isn't complete");
  if (card.number === digitsOf(TEST_CARDS.isRefused)) throw cannotPay("The bank has refused the card");
  return card;
}

/** Takes the money, or says why not. */
export function payByCard(world: World, creditCardInfo: unknown) {
  const { masterCard, firstName, lastName, zipCode } = (creditCardInfo ?? {}) as Record<string, unknown>;
  const { masterCardSessionId } = (masterCard ?? {}) as { masterCardSessionId?: string };
  acceptedCard(world, masterCardSessionId);
  if (!firstName || !lastName || !zipCode) throw cannotPay("The billing address is missing");
}
