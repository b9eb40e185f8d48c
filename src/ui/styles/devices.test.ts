import { expect, it } from "vitest";
import { mediaQueryFor } from "./devices";

it.each([
  [{ breakpoint: "TABLET" }, "(min-width: 768px)"],
  [{ breakpoint: "TABLET", invert: true }, "not all and (min-width: 768px)"],
  [
    { breakpoints: ["TABLET", "MOBILE_S"] },
    "(min-width: 320px) and (max-width: calc(375px - 0.05px)),(min-width: 768px) and (max-width: calc(1024px - 0.05px))",
  ],
  [{ breakpoints: ["DESKTOP"] }, "(min-width: 2560px)"],
  [{}, ""],
] as const)("returns the correct media query for %o", (options, query) => {
  expect(mediaQueryFor(options)).toBe(query);
});
