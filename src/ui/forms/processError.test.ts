import { describe, expect, it } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { processError } from "./processError";

const answer = (status: number, data: object | string) => ({ message: "Refused", status, data });

describe("what a failed submit says", () => {
  it.each([
    ["no line", { message: "Failed to fetch" }, {}, "networkProblem"],
    ["no answer in time", { message: "Timeout has occurred" }, {}, "networkProblem"],
    ["a page in place of an answer", { name: "SyntaxError", message: "Unexpected token '<'" }, {}, "networkProblem"],
    ["the same words from a server", answer(400, { message: "Failed to fetch" }), {}, "Failed to fetch"],
    ["a status over the server's words", answer(500, { message: "Oops" }), {}, "genericLoginError"],
    [
      "a code over the status",
      answer(500, { optionalData: { "SHOP-4009": "x" } }),
      { formName: "BOOK_NOW" },
      "itemAlreadyInCart",
    ],
    [
      "a form's own text for a shared code",
      answer(400, { optionalData: { "SHOP-4005": "" } }),
      { formName: "BOOK_NOW" },
      "cartItemTourInsufficientSpace",
    ],
    [
      "what was sold out before it was paid",
      answer(409, { secondaryStatusCode: "SHOP-4005" }),
      { formName: "MASTERCARD_PAYMENT" },
      "cartItemInsufficientSpace",
    ],
    ["the second code", answer(400, { secondaryStatusCode: 5005 }), { formName: "LOGIN" }, "passwordCriteria"],
    [
      "on the ship",
      answer(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS" },
      "noSecurityQuestionsOnShip",
    ],
    [
      "off the ship",
      answer(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS", offShip: true },
      "noSecurityQuestions",
    ],
    [
      "the server's words over the form's last resort",
      answer(400, { message: "Sold out" }),
      { formName: "BOOK_NOW" },
      "Sold out",
    ],
    ["the form's last resort", answer(400, {}), { formName: "BOOK_NOW" }, "excursionBookingGenericError"],
    ["nothing known", answer(400, { optionalData: null }), { formName: "FEEDBACK" }, "unknownError"],
    ["a page of something else than our servers", answer(503, "<html>"), { formName: "FEEDBACK" }, "unknownError"],
    ["a text of the catalogue", appMessages.lockedOut, {}, "lockedOut"],
    ["plain words", "Not now", {}, "Not now"],
  ])("%s", (_case, error, options, expected) => {
    const found = processError(error, options)?.error;
    expect(found).toEqual(appMessages[expected as "unknownError"] ?? expected);
  });

  it("names the failure's key, but not behind a missing booking", () => {
    const failure = answer(400, { optionalData: { "GUEST-6000": "" }, mdcKey: "K7" });
    expect(processError(failure, { formName: "VIRTUAL_QUEUE_ADD_GUESTS" })?.values.mdcKey).toBe("");
    expect(processError(failure)?.values).toEqual({
      mdcKey: "K7",
      optionalDataText: "",
      secondaryStatusCode: "",
      status: 400,
    });
  });
});
