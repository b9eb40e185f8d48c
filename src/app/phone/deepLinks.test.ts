import { expect, test } from "vitest";
import { handleDeepLink } from "./deepLinks";

const getPushedArgs = (url: string) => {
  const actions: { payload?: { args: unknown[] } }[] = [];
  const dispatch = ((action: object) => actions.push(action)) as never;
  handleDeepLink(url, { dispatch });
  return actions.map(({ payload }) => payload?.args);
};

test.each([
  ["https://app.example/anything#/dining", [["/dining", undefined]]],
  ["https://app.example/shorex/12?x=1", [["/shorex/12?x=1", undefined]]],
  ["https://app.example", [["/", undefined]]],
  ["https://app.example/vovodivs-card/abc", [["/vovodivs-card", { offer: "abc" }]]],
  ["/dining", [["/dining", undefined]]],
  ["https://app.example#//elsewhere.example/x", [["/elsewhere.example/x", undefined]]],
  [".//elsewhere.example/x", [["/elsewhere.example/x", undefined]]],
  ["", []],
])("opens the route from the deep link %s", (url, expected) => {
  expect(getPushedArgs(url)).toEqual(expected);
});
