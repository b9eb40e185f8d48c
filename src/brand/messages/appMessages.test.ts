/*
 * Checks the merged messages of all three brands in one run, although a build contains only one of
 * them. It calls `createMessages` with each brand's texts and formats the results with the app's
 * own `intl`. The first test looks for unfinished or wrongly formatted texts, the second for the
 * phone extension in cancellation texts, and the third compares exact results for messages whose
 * wording depends on their values.
 */
import { expect, it } from "vitest";
import { intl } from "#brand/intl";
import { createMessages } from "./appMessages";
import { insertSiteUrls } from "./contacts";
import { lkqTexts } from "./lkqTexts";
import { qmrTexts } from "./qmrTexts";
import { vrxTexts } from "./vrxTexts";

/**
 * Can be taken out of `intl` because it doesn't use `this`.
 */
const { formatMessage } = intl;
/** Whether a message's text is still a placeholder: its own name, or a name in capital letters. */
const isUnwritten = (name: string, text: string) =>
  (text === name && /[A-Z\d]/.test(name)) || (/^[A-Z][A-Z\d_ ]{3,}$/.test(text) && !/Label$/.test(name));

/**
 * Built from the QMR texts directly, so the cases at the end don't depend on the brand in
 * `__FLEET_CODE__`.
 */
const qmrMessages = createMessages("qmr", qmrTexts());

it.each([
  ["qmr", qmrTexts()],
  ["vrx", vrxTexts()],
  ["lkq", lkqTexts()],
])("every %s message has text and inserts its values", (namespace, texts) => {
  // Every placeholder gets the value 3, so "a weight limit of {max} kg" has to become "a weight
  // limit of 3 kg". Site URLs are inserted first, as `formatMessage` does that too and `site`
  // would otherwise count as a placeholder. Texts with a choice, such as `{count, ...`, can't be
  // compared this way. For them, only the general checks apply: some visible text, no leftover
  // braces, no "undefined" and no "[object".
  const misread = Object.entries(createMessages(namespace, texts)).flatMap(([name, message]) => {
    const text = insertSiteUrls(message.defaultMessage);
    const names = [...text.matchAll(/\{\s*(\w+)\s*[,}]/g)].map(([, value = ""]) => value);
    const shown = formatMessage(message, Object.fromEntries(names.map((value) => [value, 3])));
    const hasChoice = /\{\w+, /.test(text);
    const isAsWritten = hasChoice || shown === text.replace(/\{\s*\w+\s*\}/g, "3");
    return isAsWritten && !isUnwritten(name, text) && shown.trim() && !/[{}]|undefined|\[object/.test(shown)
      ? []
      : [`${name}: ${shown}`];
  });
  // Comparing the whole list shows all failing messages of a brand at once, each with its name and
  // the text shown.
  expect(misread).toEqual([]);
});

// The space after the number is part of the check: without it, "dial 9" would also accept "dial
// 90". The comparison is case-sensitive, so a text that starts a sentence with "Dial" doesn't
// pass.
it.each([
  ["qmr", qmrTexts(), "dial 9 "],
  ["vrx", vrxTexts(), "dial 88 "],
  ["lkq", lkqTexts(), "dial 4800 "],
])("tells %s guests the right phone extension for cancelling a table", (namespace, texts, extension) => {
  // If a brand had no such text, `message?.` would give undefined and the assertion would fail, so
  // a missing message isn't skipped.
  const { diningCantBeCancelled, diningEventCantBeCancelled, toCancelReservation } = createMessages(namespace, texts);
  for (const message of [diningCantBeCancelled, diningEventCantBeCancelled, toCancelReservation]) {
    expect(message?.defaultMessage).toContain(extension);
  }
});

// `as const` keeps each name a literal type, so it can be used as a key of the messages. Counts
// can also be words, as "limited" shows.
it.each([
  ["brand", {}, "Quillmar"],
  ["availabilityLabel", { count: 0 }, "Sold out"],
  ["availabilityLabel", { count: 1 }, "1 space left"],
  ["availabilityLabel", { count: 4 }, "4 spaces left"],
  ["availabilityLabel", { count: "limited" }, "Limited capacity"],
  ["treatmentsAvailable", { count: 0 }, "No treatments available"],
  ["treatmentsAvailable", { count: 3 }, "3 treatments available"],
  ["numberOfPeople", { count: 1 }, "1 Person"],
  ["durationValueHours", { duration: 1.25 }, "1.25 hours"],
  ["displayError", { error: "No", mdcKeyCount: 0 }, "No "],
  ["displayError", { error: "No", mdcKeyCount: 1, mdcKey: "K" }, "No  (K)"],
] as const)('formats the message %s with %o as "%s"', (name, values, shown) => {
  // `toBe` compares spaces too: without a key, `displayError` ends in a space, and with one it has
  // two spaces before the bracket.
  expect(formatMessage(qmrMessages[name], values)).toBe(shown);
});
