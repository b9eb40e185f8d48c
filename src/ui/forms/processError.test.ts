import { describe, expect, it } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { processError } from "./processError";

const createServerError = (status: number, data: object | string) => ({ message: "Refused", status, data });

describe("processError", () => {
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
      createServerError(400, { message: "Failed to fetch" }),
      {},
      "Failed to fetch",
    ],
    [
      "prefers the message for the HTTP status over the server's own message",
      createServerError(500, { message: "Oops" }),
      {},
      "genericLoginError",
    ],
    [
      "prefers the message for the error code over the message for the HTTP status",
      createServerError(500, { optionalData: { "SHOP-4009": "x" } }),
      { formName: "BOOK_NOW" },
      "itemAlreadyInCart",
    ],
    [
      "prefers the form's own message for an error code over the shared message",
      createServerError(400, { optionalData: { "SHOP-4005": "" } }),
      { formName: "BOOK_NOW" },
      "cartItemTourInsufficientSpace",
    ],
    [
      "reports that an item sold out before the payment",
      createServerError(409, { secondaryStatusCode: "SHOP-4005" }),
      { formName: "MASTERCARD_PAYMENT" },
      "cartItemInsufficientSpace",
    ],
    [
      "finds the message for a secondary status code",
      createServerError(400, { secondaryStatusCode: 5005 }),
      { formName: "LOGIN" },
      "passwordCriteria",
    ],
    [
      "uses the on-ship version of a message on the ship's network",
      createServerError(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS" },
      "noSecurityQuestionsOnShip",
    ],
    [
      "uses the off-ship version of a message on other networks",
      createServerError(400, { optionalData: { "ZOVID-5006": "" } }),
      { formName: "PASSWORD_RESET_OPTIONS", offShip: true },
      "noSecurityQuestions",
    ],
    [
      "prefers the server's message over the form's generic message",
      createServerError(400, { message: "Sold out" }),
      { formName: "BOOK_NOW" },
      "Sold out",
    ],
    [
      "uses the form's generic message if the response has neither a code nor a message",
      createServerError(400, {}),
      { formName: "BOOK_NOW" },
      "excursionBookingGenericError",
    ],
    [
      "reports an unknown error if the form has no generic message",
      createServerError(400, { optionalData: null }),
      { formName: "FEEDBACK" },
      "unknownError",
    ],
    [
      "reports an unknown error if a proxy responds with an HTML page",
      createServerError(503, "<html>"),
      { formName: "FEEDBACK" },
      "unknownError",
    ],
    ["returns a message from `appMessages` unchanged", appMessages.lockedOut, {}, "lockedOut"],
    ["returns an error string unchanged", "Not now", {}, "Not now"],
  ])("%s", (_case, error, options, expected) => {
    const found = processError(error, options)?.error;
    expect(found).toEqual(appMessages[expected as "unknownError"] ?? expected);
  });

  it("hides the server's correlation id (`mdcKey`) if the guest has no matching booking", () => {
    const failure = createServerError(400, { optionalData: { "GUEST-6000": "" }, mdcKey: "K7" });
    expect(processError(failure, { formName: "VIRTUAL_QUEUE_ADD_GUESTS" })?.values.mdcKey).toBe("");
    expect(processError(failure)?.values).toEqual({
      mdcKey: "K7",
      optionalDataText: "",
      secondaryStatusCode: "",
      status: 400,
    });
  });
});
