import { describe, expect, it } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { processError } from "./processError";

const answer = (status: number, data: object | string) => ({ message: "Refused", status, data });

describe("message after a failed submit", () => {
  it.each([
    ["reports a network problem if there is no connection", { message: "Failed to fetch" }, {}, "networkProblem"],
    ["reports a network problem if the request times out", { message: "Timeout has occurred" }, {}, "networkProblem"],
    [
      "reports a network problem if the response is an HTML page instead of JSON",
      { name: "SyntaxError", message: "Unexpected token '<'" },
      {},
      "networkProblem",
    ],
    [
      "shows the server's message, even if it sounds like a network problem",
      answer(400, { message: "Failed to fetch" }),
      {},
      "Failed to fetch",
    ],
    [
      "prefers the message for the status to the server's own message",
      answer(500, { message: "Oops" }),
      {},
      "genericLoginError",
    ],
    [
      "prefers the message for the error code to the one for the status",
      answer(500, { optionalData: { "SHOP-4009": "x" } }),
      { formName: "BOOK_NOW" },
      "itemAlreadyInCart",
    ],
    [
      "prefers the form's own message for a code that all forms share",
      answer(400, { optionalData: { "SHOP-4005": "" } }),
      { formName: "BOOK_NOW" },
      "cartItemTourInsufficientSpace",
    ],
    [
      "reports an item that sold out before the payment",
      answer(409, { secondaryStatusCode: "SHOP-4005" }),
      { formName: "MASTERCARD_PAYMENT" },
      "cartItemInsufficientSpace",
    ],
    [
      "finds the message by the secondary status code",
      answer(400, { secondaryStatusCode: 5005 }),
      { formName: "LOGIN" },
      "passwordCriteria",
    ],
    [
      "uses the ship's version of a message on the ship's network",
      answer(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS" },
      "noSecurityQuestionsOnShip",
    ],
    [
      "uses the other version of a message outside the ship's network",
      answer(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS", offShip: true },
      "noSecurityQuestions",
    ],
    [
      "prefers the server's message to the form's generic one",
      answer(400, { message: "Sold out" }),
      { formName: "BOOK_NOW" },
      "Sold out",
    ],
    [
      "uses the form's generic message if the response has neither code nor message",
      answer(400, {}),
      { formName: "BOOK_NOW" },
      "excursionBookingGenericError",
    ],
    [
      "reports an unknown error if the form has no generic message",
      answer(400, { optionalData: null }),
      { formName: "FEEDBACK" },
      "unknownError",
    ],
    [
      "reports an unknown error if a proxy responds with an HTML page",
      answer(503, "<html>"),
      { formName: "FEEDBACK" },
      "unknownError",
    ],
    ["shows a message of the catalogue unchanged", appMessages.lockedOut, {}, "lockedOut"],
    ["shows a string unchanged", "Not now", {}, "Not now"],
  ])("%s", (_case, error, options, expected) => {
    const found = processError(error, options)?.error;
    expect(found).toEqual(appMessages[expected as "unknownError"] ?? expected);
  });

  it("includes the error's `mdcKey`, except if a booking wasn't found", () => {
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
