import { expect, test } from "vitest";
import { intl } from "#brand/intl";
import type { SessionUpdate } from "./hostedSession";
import { applySessionUpdate, NEW_PAYMENT_SESSION } from "./paymentSession";

const completeCardUpdate: SessionUpdate = { status: "ok", session: { id: "S" } };
const createErrorUpdate = (...fields: string[]): SessionUpdate => ({
  status: "fields_in_error",
  errors: Object.fromEntries(fields.map((field) => [field, "invalid"])),
});

const applyUpdates = (updates: SessionUpdate[], keepsFieldErrors = false) =>
  updates.reduce((session, update) => applySessionUpdate(session, update, intl, keepsFieldErrors), NEW_PAYMENT_SESSION);

test.each<[string, SessionUpdate[], object]>([
  [
    "an update with complete card details",
    [createErrorUpdate("cardNumber"), completeCardUpdate],
    { readyToPurchase: true, fieldErrors: {}, currentSessionInfo: completeCardUpdate },
  ],
  ["an update without a session", [{ status: "ok" }], NEW_PAYMENT_SESSION],
  ["an update with an unknown status", [completeCardUpdate, { status: "busy" }], { readyToPurchase: true }],
  [
    "an update with an invalid field",
    [completeCardUpdate, createErrorUpdate("cardNumber"), createErrorUpdate("expiryMonth")],
    { readyToPurchase: false, currentSessionInfo: {} },
  ],
  ["a timeout", [completeCardUpdate, { status: "request_timeout" }], { readyToPurchase: false, sessionExpired: true }],
  [
    "an update without a status",
    [completeCardUpdate, { merchant: "M" }],
    { generalError: 'Session update failed: {"merchant":"M"}' },
  ],
])("returns the correct payment session after %s", (_what, updates, expected) => {
  expect(applyUpdates(updates)).toMatchObject(expected);
});

test("`keepsFieldErrors` keeps earlier card errors until all fields are valid", () => {
  const updates = [createErrorUpdate("cardNumber"), createErrorUpdate("expiryMonth")];
  expect(Object.keys(applyUpdates(updates).fieldErrors)).toEqual(["expiryMonth"]);
  expect(Object.keys(applyUpdates(updates, true).fieldErrors)).toEqual(["cardNumber", "expiryMonth"]);
  expect(applyUpdates([...updates, completeCardUpdate], true).fieldErrors).toEqual({});
});
