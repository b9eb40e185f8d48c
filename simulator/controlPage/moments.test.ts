/*
 * Checks, with a faked clock, that each moment can be applied to a world and then recognized
 * again.
 */
import { afterEach, expect, test, vi } from "vitest";
import { changeWorld, createWorld } from "../world/World";
import { findCurrentMoment, getWorldFields, MOMENTS } from "./moments";

afterEach(() => vi.useRealTimers());

test("a moment's dates are relative to the ship's current day, not to the world's first day", () => {
  vi.useFakeTimers({ now: Date.parse("2026-12-30T23:50:00-08:00") });
  const world = createWorld("first");
  // Crosses midnight and the new year, so dates counted from the world's creation would no longer
  // match.
  vi.setSystemTime("2027-01-02T09:00:00-08:00");
  for (const moment of MOMENTS) {
    changeWorld(world, getWorldFields(moment, world));
    expect([findCurrentMoment(world), world.today]).toEqual([moment, "2027-01-02"]);
  }
});
