import { expect, it } from "vitest";
import { callingCodeForCountry, callingCodeOptions } from "./callingCodes";
import { countryOptions } from "./countryOptions";
import { stateOptions } from "./stateOptions";
import { titleOptions } from "./titleOptions";

it("returns the select options for countries, calling codes, states and titles", () => {
  expect(countryOptions()).toContainEqual({ label: "United States", value: "us" });
  expect(
    callingCodeOptions()
      .slice(0, 3)
      .map(({ label }) => label),
  ).toEqual(["Code", "+1", "+1242"]);
  expect([callingCodeForCountry("us"), callingCodeForCountry("GB"), callingCodeForCountry("?")]).toEqual([
    "1",
    "44",
    undefined,
  ]);
  expect(stateOptions("us")[1]).toEqual({ label: "Alabama", value: "AL" });
  expect(stateOptions("US")).toEqual(stateOptions("us"));
  expect(stateOptions()).toEqual([{ label: "State / Province", value: "", disabled: true }]);
  expect(titleOptions().map(({ value }) => value)).toEqual(["", "dr", "miss", "mr", "mrs", "ms", "mstr"]);
});
