import { afterEach, expect, test } from "vitest";
import { redactCredentials, setCredentialsReader } from "./redactCredentials";

afterEach(() => setCredentialsReader(() => undefined));

test.each([
  [
    "fields at any depth",
    { a: [{ Password: "x", b: 1 }], myCruiseToken: "x", creditCardNumber: "x" },
    { a: [{ b: 1 }] },
  ],
  [
    "headers",
    { headers: { authToken: "x", passphrase: "x", "Api-Key": "x", Accept: "y" } },
    { headers: { Accept: "y" } },
  ],
  ["a key with its secret", { key: "card 7", secret: "A210", form: "b" }, { form: "b" }],
  ["a scanned card", { type: "KEYCARD_SCAN", code: "QP7042O" }, { type: "KEYCARD_SCAN" }],
  ["a card's address", { url: "/keyCard/validate/QP7042O?a=1" }, { url: "/keyCard/validate/:card?a=1" }],
  ["a JSON body", '{"login":"a","secretAnswer":"x"}', '{"login":"a"}'],
  ["a form body", "login=a&password=x&resetCode=y", "login=a&password=&resetCode="],
  ["a body of another kind", "my secret", ""],
  ["a JSON text within a record", { body: '{"newPassword":"x"}' }, { body: "{}" }],
  [
    "a JSON text that broke off",
    { message: 'Bad: {"a":"{\\"token\\":\\"xyz\\",\\"b\\":1}","password":"x\\"y' },
    { message: 'Bad: {"a":"{\\"token=,\\"b\\":1}","password=' },
  ],
  ["a query within a record", { url: "/a?to=/c?appToken=xyz&b=1" }, { url: "/a?to=/c?appToken=&b=1" }],
  ["an ordinary text within a record", { message: "Request failed" }, { message: "Request failed" }],
  [
    "what was typed into a secret field",
    { type: "change", meta: { form: "LOGIN", field: "password" }, payload: "x" },
    { type: "change", meta: { form: "LOGIN", field: "password" } },
  ],
  ["the action's token", { action: { token: "abc/def" }, url: "/t/abc%2Fdef" }, { action: {}, url: "/t/:token" }],
  ["the guest's token", { apiPath: "/auth/current-1/x" }, { apiPath: "/auth/:token/x" }],
  ["an error that repeats a password", { message: '"Kelp-9wren" is too long' }, { message: '":token" is too long' }],
  ["maps and what turns itself into JSON", [new Map([["token", "x"]]), new URL("a:b?token=x")], [{}, "a:b?token="]],
])("removes credentials from %s", (_, value, expected) => {
  setCredentialsReader(() => [{ token: "current-1" }, { password: "Kelp-9wren", secretAnswer: "too long" }]);
  expect(redactCredentials<unknown>(value)).toEqual(expected);
});

test("keeps message and stack of an error, and ends with what holds itself", () => {
  const error = Object.assign(new Error("broken"), { token: "abcdef" });
  const record: Record<string, unknown> = { error: Object.assign(error, { error }) };
  record.self = record;
  expect(redactCredentials(record)).toEqual({ error: { name: "Error", message: "broken", stack: expect.any(String) } });
});
