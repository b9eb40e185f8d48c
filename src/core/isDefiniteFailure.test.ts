import { expect, test } from "vitest";
import { isDefiniteFailure } from "./isDefiniteFailure";

test.each([
  [{ status: 422 }, true],
  [{ status: 500 }, false],
  [{}, false],
  [{ message: "No Network" }, true],
])("after the failure %j it is sure that nothing was done: %s", (error, isSure) => {
  expect(isDefiniteFailure({ message: "", ...error })).toBe(isSure);
});
