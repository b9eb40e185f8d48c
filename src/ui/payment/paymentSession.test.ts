import { expect, test } from "vitest";
import { intl } from "#brand/intl";
import type { SessionUpdate } from "./hostedSession";
import { applySessionUpdate, NEW_PAYMENT_SESSION } from "./paymentSession";

const good: SessionUpdate = { status: "ok", session: { id: "S" } };
const wrong = (...fields: string[]): SessionUpdate => ({
  status: "fields_in_error",
  errors: Object.fromEntries(fields.map((field) => [field, "invalid"])),
});

const after = (updates: SessionUpdate[], keepsFieldErrors = false) =>
  updates.reduce((session, update) => applySessionUpdate(session, update, intl, keepsFieldErrors), NEW_PAYMENT_SESSION);

test.each<[string, SessionUpdate[], object]>([
  [
    "a complete card",
    [wrong("cardNumber"), good],
    { readyToPurchase: true, fieldErrors: {}, currentSessionInfo: good },
  ],
  ["nothing without a session", [{ status: "ok" }], NEW_PAYMENT_SESSION],
  ["nothing for a word that it doesn't know", [good, { status: "busy" }], { readyToPurchase: true }],
  [
    "a wrong field",
    [good, wrong("cardNumber"), wrong("expiryMonth")],
    { readyToPurchase: false, currentSessionInfo: {} },
  ],
  ["an end", [good, { status: "request_timeout" }], { readyToPurchase: false, sessionExpired: true }],
  ["something else", [good, { merchant: "M" }], { generalError: 'Session update failed: {"merchant":"M"}' }],
])("the gateway tells of %s", (_what, updates, expected) => {
  expect(after(updates)).toMatchObject(expected);
});

test("errors of earlier changes stay where the page wants it, until the card is good", () => {
  const updates = [wrong("cardNumber"), wrong("expiryMonth")];
  expect(Object.keys(after(updates).fieldErrors)).toEqual(["expiryMonth"]);
  expect(Object.keys(after(updates, true).fieldErrors)).toEqual(["cardNumber", "expiryMonth"]);
  expect(after([...updates, good], true).fieldErrors).toEqual({});
});
