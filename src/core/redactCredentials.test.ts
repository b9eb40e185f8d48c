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
  ["a key card's number next to its secret", { key: "card 7", secret: "A210", form: "b" }, { form: "b" }],
  ["the action of scanning a key card", { type: "KEYCARD_SCAN", code: "QP7042O" }, { type: "KEYCARD_SCAN" }],
  ["a URL with a key card's number", { url: "/keyCard/validate/QP7042O?a=1" }, { url: "/keyCard/validate/:card?a=1" }],
  ["a JSON body", '{"login":"a","secretAnswer":"x"}', '{"login":"a"}'],
  ["a URL-encoded body", "login=a&password=x&resetCode=y", "login=a&password=&resetCode="],
  ["a body in an unknown format", "my secret", ""],
  ["a JSON string in a field", { body: '{"newPassword":"x"}' }, { body: "{}" }],
  [
    "a JSON string that was cut off",
    { message: 'Bad: {"a":"{\\"token\\":\\"xyz\\",\\"b\\":1}","password":"x\\"y' },
    { message: 'Bad: {"a":"{\\"token=,\\"b\\":1}","password=' },
  ],
  ["the query of a URL", { url: "/a?to=/c?appToken=xyz&b=1" }, { url: "/a?to=/c?appToken=&b=1" }],
  ["an ordinary message", { message: "Request failed" }, { message: "Request failed" }],
  [
    "the action of typing into a password field",
    { type: "change", meta: { form: "LOGIN", field: "password" }, payload: "x" },
    { type: "change", meta: { form: "LOGIN", field: "password" } },
  ],
  [
    "a URL that contains the token of the same action",
    { action: { token: "abc/def" }, url: "/t/abc%2Fdef" },
    { action: {}, url: "/t/:token" },
  ],
  ["a URL that contains the guest's token", { apiPath: "/auth/current-1/x" }, { apiPath: "/auth/:token/x" }],
  [
    "an error message that repeats a typed password",
    { message: '"Kelp-9wren" is too long' },
    { message: '":token" is too long' },
  ],
  ["maps and URL objects", [new Map([["token", "x"]]), new URL("a:b?token=x")], [{}, "a:b?token="]],
])("removes only credentials from %s", (_, value, expected) => {
  setCredentialsReader(() => [{ token: "current-1" }, { password: "Kelp-9wren", secretAnswer: "too long" }]);
  expect(redactCredentials<unknown>(value)).toEqual(expected);
});

test("redacting an error with circular references keeps its message and stack", () => {
  const error = Object.assign(new Error("broken"), { token: "abcdef" });
  const record: Record<string, unknown> = { error: Object.assign(error, { error }) };
  record.self = record;
  expect(redactCredentials(record)).toEqual({ error: { name: "Error", message: "broken", stack: expect.any(String) } });
});
