/*
 * Translates between the choices on the control page and a world's settings. `getWorldFields`
 * turns a moment into a scenario, a first day and a network, and `findCurrentMoment` goes the
 * other way to find which choice to mark. Both count from the ship's current day, so the same
 * moment gives different dates as the clock moves on.
 */
import { addDays } from "../world/days";
import { getShipDay, type World, type WorldFields } from "../world/World";

interface Moment {
  id: string;
  title: string;
  note: string;
  picture: string;
  scenario: World["scenario"];
  /** Days from today to the first day of the voyage. */
  embarksIn: number;
}

/** Moments of a voyage that developers can choose on the `/simulator` page. */
export const MOMENTS: Moment[] = [
  {
    id: "nothing",
    title: "No booking",
    note: "Only an account",
    picture: "chart",
    scenario: "nocruise",
    embarksIn: 30,
  },
  {
    id: "month",
    title: "A month before",
    note: "Check-in, plans, purchases",
    picture: "ship-harbor",
    scenario: "precruise",
    embarksIn: 30,
  },
  {
    id: "soon",
    title: "Two days before",
    note: "Last chance to book",
    picture: "suite",
    scenario: "precruise",
    embarksIn: 2,
  },
  {
    id: "boarding",
    title: "Boarding today",
    note: "At home, with the boarding pass",
    picture: "gangway",
    scenario: "precruise",
    embarksIn: 0,
  },
  {
    id: "day-1",
    title: "Day 1",
    note: "Sailing away from Seattle",
    picture: "seattle",
    scenario: "onboard",
    embarksIn: 0,
  },
  { id: "day-2", title: "Day 2", note: "At sea", picture: "deck-chairs", scenario: "onboard", embarksIn: -1 },
  { id: "day-3", title: "Day 3", note: "In Ketchikan", picture: "ketchikan", scenario: "onboard", embarksIn: -2 },
  {
    id: "ashore",
    title: "Day 3, ashore",
    note: "Without the ship's Wi-Fi",
    picture: "boardwalk",
    scenario: "ashore",
    embarksIn: -2,
  },
  { id: "day-4", title: "Day 4", note: "In Juneau", picture: "juneau", scenario: "onboard", embarksIn: -3 },
  { id: "day-5", title: "Day 5", note: "In Sitka", picture: "sitka", scenario: "onboard", embarksIn: -4 },
  { id: "day-6", title: "Day 6", note: "At sea again", picture: "pool", scenario: "onboard", embarksIn: -5 },
  { id: "day-7", title: "Day 7", note: "The last evening", picture: "theater", scenario: "onboard", embarksIn: -6 },
];

/** Returns the settings that move a world to this moment. */
export const getWorldFields = ({ scenario, embarksIn }: Moment, world: World): Partial<WorldFields> => ({
  scenario,
  embarks: addDays(getShipDay(world), embarksIn),
  network: scenario === "onboard" ? "ship" : "cloud",
});

/**
 * Returns undefined if no moment fits, for example when a test has set a first day ten days ahead.
 * The network isn't compared, so switching it keeps the moment.
 */
export function findCurrentMoment(world: World) {
  const isDuringVoyage = world.scenario === "onboard" || world.scenario === "ashore";
  // A voyage under way is stored as `current`, one that hasn't begun as `next`.
  const firstDay = world.sailings[isDuringVoyage ? "current" : "next"];
  // Neither test is enough alone: "boarding" and "day-1" both start today, and several moments
  // share the scenario "onboard". On 2026-05-08, "day-3" matches if the current voyage began on
  // 2026-05-06.
  return MOMENTS.find(
    ({ scenario, embarksIn }) => scenario === world.scenario && addDays(getShipDay(world), embarksIn) === firstDay,
  );
}
