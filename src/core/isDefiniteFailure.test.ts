import { expect, test } from "vitest";
import { isDefiniteFailure } from "./isDefiniteFailure";

test.each([
  [{ status: 422 }, true],
  [{ status: 500 }, false],
  [{}, false],
  [{ message: "No Network" }, true],
])("checks whether the error %j proves that the server made no change: %s", (error, isSure) => {
  expect(isDefiniteFailure({ message: "", ...error })).toBe(isSure);
});
