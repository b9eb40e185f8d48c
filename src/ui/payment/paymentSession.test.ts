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
    "an update with complete card details",
    [wrong("cardNumber"), good],
    { readyToPurchase: true, fieldErrors: {}, currentSessionInfo: good },
  ],
  ["an update without a session", [{ status: "ok" }], NEW_PAYMENT_SESSION],
  ["an update with an unknown status", [good, { status: "busy" }], { readyToPurchase: true }],
  [
    "an update with an invalid field",
    [good, wrong("cardNumber"), wrong("expiryMonth")],
    { readyToPurchase: false, currentSessionInfo: {} },
  ],
  ["a timeout", [good, { status: "request_timeout" }], { readyToPurchase: false, sessionExpired: true }],
  [
    "an update without a status",
    [good, { merchant: "M" }],
    { generalError: 'Session update failed: {"merchant":"M"}' },
  ],
])("returns the correct payment session after %s", (_what, updates, expected) => {
  expect(after(updates)).toMatchObject(expected);
});

test("`keepsFieldErrors` keeps earlier card errors until all fields are valid", () => {
  const updates = [wrong("cardNumber"), wrong("expiryMonth")];
  expect(Object.keys(after(updates).fieldErrors)).toEqual(["expiryMonth"]);
  expect(Object.keys(after(updates, true).fieldErrors)).toEqual(["cardNumber", "expiryMonth"]);
  expect(after([...updates, good], true).fieldErrors).toEqual({});
});
