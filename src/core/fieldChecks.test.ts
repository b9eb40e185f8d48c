import { expect, test } from "vitest";
import {
  isInvalidExpirationDate,
  isInvalidIssueDate,
  isValidCity,
  isValidDocumentNumber,
  isValidEmail,
  isValidFlightNumber,
  isValidPhoneNumber,
  passwordRuleFailures,
} from "./fieldChecks";

test.each<[string, (value: string) => boolean, string[], string[]]>([
  [
    "isValidEmail",
    isValidEmail,
    ["ada+sea@mail.example.com"],
    ["", "ada", "ada@mail", "a b@mail.com", "ada@mail..com"],
  ],
  [
    "isValidPhoneNumber",
    isValidPhoneNumber,
    ["+1 (206) 555-1234", "5551234"],
    ["", "555", "call me", "1234567890123456"],
  ],
  [
    "isValidCity",
    isValidCity,
    [
      "Coeur d'Alene",
      "São Paulo",
      "St. John´s",
      "‘s-Hertogenbosch",
      "100 Mile House",
      "Dublin 4",
      "Biel/Bienne",
      "Westward Ho!",
    ],
    ["", "12345", "<b>Oslo</b>"],
  ],
  ["isValidFlightNumber", isValidFlightNumber, ["12", "1204"], ["", "QM12"]],
  ["isValidDocumentNumber", isValidDocumentNumber, ["X1234567"], ["", "<b>"]],
  ["isInvalidIssueDate", isInvalidIssueDate, ["2999-01-01", "2020-02-30", "0020-02-29", ""], ["2020-02-29"]],
  ["isInvalidExpirationDate", isInvalidExpirationDate, ["2020-01-01", "soon", ""], ["2999-12-31"]],
])("%s returns true only for the expected values", (_name, check, yes, no) => {
  expect(yes.filter((value) => !check(value))).toEqual([]);
  expect(no.filter((value) => check(value))).toEqual([]);
});

test.each([
  ["Ocean-42", []],
  ["", ["min", "digits", "lowercase", "uppercase", "has"]],
  ["my Password 1!", ["spaces", "not"]],
  ["Ocean-42-and-more", ["min"]],
])("reports the rules that a password breaks: %j breaks %j", (password, rules) =>
  expect(passwordRuleFailures(password)).toEqual(rules),
);
