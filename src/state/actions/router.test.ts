import { beforeEach, expect, test } from "vitest";
import { type RouteTarget, routerPush } from "./router";

beforeEach(() => window.history.replaceState(null, "", "/account/bookings?a=1"));

test.each<[RouteTarget, string, unknown?]>([
  ["/dining?day=2", "/dining?day=2"],
  ["//evil.example/x", "/evil.example/x"],
  ["\\/evil.example", "/evil.example"],
  ["/\t/evil.example", "/evil.example"],
  ["/inbox/M1%0D%0a?a=%20", "/inbox/M1?a=%20"],
  ["./missing", "/account/missing"],
  ["missing", "/account/missing"],
  ["?b=2", "/account/bookings?b=2"],
  [{ search: "?b=2" }, "/account/bookings?b=2"],
  [{ pathname: "/purchase", state: { type: "spa" } }, "/purchase", { type: "spa" }],
])("routerPush(%j) navigates to %s", (target, address, state) => {
  expect(routerPush(target).payload).toEqual({ method: "push", args: [address, state] });
});

test("routerPush replaces the history entry if the same page is already open", () => {
  expect(routerPush("/account/bookings?a=1").payload.method).toBe("replace");
  expect(routerPush("/account/bookings?a=1", { step: 2 }).payload.method).toBe("push");
  window.history.replaceState({ usr: { step: 2 } }, "");
  expect(routerPush("/account/bookings?a=1", { step: 2 }).payload.method).toBe("replace");
});
