import { afterEach, expect, test } from "vitest";
import { provideCurrentToken, redactCredentials } from "./redactCredentials";

afterEach(() => provideCurrentToken(() => undefined));

test.each([
  ["fields at any depth", { a: [{ Password: "x", b: 1 }], myCruiseToken: "x", answer: "x" }, { a: [{ b: 1 }] }],
  [
    "headers",
    { headers: { authToken: "x", passphrase: "x", "Api-Key": "x", Accept: "y" } },
    { headers: { Accept: "y" } },
  ],
  ["a JSON body", '{"login":"a","secretAnswer":"x"}', '{"login":"a"}'],
  ["a form body", "login=a&password=x&resetCode=y", "login=a&password=&resetCode="],
  ["a body of another kind", "my secret", ""],
  ["a JSON text within a record", { body: '{"newPassword":"x"}' }, { body: "{}" }],
  ["a query within a record", { url: "/a?appToken=xyz&b=1" }, { url: "/a?appToken=&b=1" }],
  ["an ordinary text within a record", { message: "Request failed" }, { message: "Request failed" }],
  [
    "what was typed into a secret field",
    { type: "change", meta: { form: "LOGIN", field: "password" }, payload: "x" },
    { type: "change", meta: { form: "LOGIN", field: "password" } },
  ],
  ["the action's token", { action: { token: "abc/def" }, url: "/t/abc%2Fdef" }, { action: {}, url: "/t/:token" }],
  ["the guest's token", { apiPath: "/auth/current-1/x" }, { apiPath: "/auth/:token/x" }],
])("removes credentials from %s", (_, value, expected) => {
  provideCurrentToken(() => "current-1");
  expect(redactCredentials<unknown>(value)).toEqual(expected);
});

test("keeps message and stack of an error, and ends with a record that holds itself", () => {
  const record: Record<string, unknown> = { error: Object.assign(new Error("broken"), { token: "abcdef" }) };
  record.self = record;
  expect(redactCredentials(record)).toMatchObject({ error: { message: "broken", stack: expect.any(String) } });
  expect(redactCredentials(record).error).not.toHaveProperty("token");
});
