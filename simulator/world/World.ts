import type { WebSocket } from "ws";
import type { LoggedRequest } from "../http/requestLog";
import type { ResponseRule } from "../http/responseRules";
import { type Account, createInitialAccounts } from "./accounts";
import { addDays, getEarlierDay, getLaterDay, parseWallClock, toIsoDay } from "./days";

type Scenario = "precruise" | "onboard" | "ashore" | "nocruise";
export type Network = "ship" | "cloud" | "offline";

/** Settings of a simulated world. */
export interface WorldFields {
  scenario: Scenario;
  network: Network;
  /** Local time on the ship, as an ISO string. */
  now: string;
  /** Difference between the ship's local time and UTC, in hours. */
  offsetHours: number;
  /** First day of the scenario's voyage. */
  embarks: string;
  platform: "app" | "web";
  phone: "ios" | "android" | null;
  flags: "all" | "built-in" | Record<string, boolean>;
  /** Response to a reservation: "now" confirms it immediately. Otherwise, the response is a ticket with this status. */
  reservations: "now" | "pending" | "confirmed" | "denied";
  /**
   * Changes to events and excursions since the programme was published, by id, e.g.
   * `{ "2026031004": { active: false }, "417021": { time: "15:00" }, "417022": { isCalledOff: true } }`.
   */
  events: Record<string, object>;
}

/** Simulated world of one browser, with its own clock, voyages and bookings. */
export interface World extends Omit<WorldFields, "now" | "embarks"> {
  id: string;
  /** Settings that were chosen explicitly. The others have defaults, some of which depend on the scenario. */
  chosenFields: Partial<WorldFields>;
  /** Milliseconds to add to the machine's clock so that it shows the ship's local time when formatted as UTC. */
  clockShift: number;
  /** The ship's date when the voyages were planned. Changing the clock later doesn't change this date. */
  today: string;
  /** First days of the ship's three sailings. */
  sailings: Record<"past" | "current" | "next", string>;
  /** Results of `memoizePerWorld`, by the function that created them. */
  memoized: Map<unknown, unknown>;
  accounts: Account[];
  requests: LoggedRequest[];
  rules: ResponseRule[];
  /** Functions that send the responses held back by a rule. */
  heldResponses: (() => void)[];
  /** Open chat sockets with the guest's id, which is undefined until the app sends it. */
  sockets: Map<WebSocket, string | undefined>;
}

/** Returns a timestamp that shows the ship's local time when formatted as UTC. */
export const getShipTime = (world: World) => Date.now() + world.clockShift;

/** Returns the current time as a Unix timestamp in milliseconds. */
export const getUtcTime = (world: World) => getShipTime(world) - world.offsetHours * 3_600_000;

export const getShipDay = (world: World) => toIsoDay(getShipTime(world));

const isDuringVoyage = (scenario: Scenario) => scenario === "onboard" || scenario === "ashore";

/** Plans the ship's three voyages. They don't overlap, and one of them includes today. */
function planSailings(today: string, scenario: Scenario, embarks?: string): World["sailings"] {
  const inAMonth = addDays(today, 30);
  const next = isDuringVoyage(scenario) ? inAMonth : (embarks ?? inAMonth);
  const current = (isDuringVoyage(scenario) && embarks) || getEarlierDay(addDays(today, -2), addDays(next, -7));
  return {
    past: getEarlierDay(addDays(today, -12), addDays(current, -7)),
    current,
    next: getLaterDay(next, addDays(current, 7)),
  };
}

const applyDefaults = ({
  scenario = "precruise",
  platform = "app",
  // In a browser, the app only uses the ship's servers.
  network = scenario === "onboard" || platform === "web" ? "ship" : "cloud",
  offsetHours = -8,
  phone = null,
  flags = "all",
  reservations = "now",
  events = {},
}: Partial<WorldFields>) => ({ scenario, platform, network, offsetHours, phone, flags, reservations, events });

const getClockShift = (now: string) => parseWallClock(now) - Date.now();

export function createWorld(id: string, chosenFields: Partial<WorldFields> = {}): World {
  const fields = applyDefaults(chosenFields);
  const clockShift = chosenFields.now ? getClockShift(chosenFields.now) : fields.offsetHours * 3_600_000;
  const today = toIsoDay(Date.now() + clockShift);
  return {
    ...fields,
    id,
    chosenFields,
    clockShift,
    today,
    sailings: planSailings(today, fields.scenario, chosenFields.embarks),
    memoized: new Map(),
    accounts: createInitialAccounts(),
    requests: [],
    rules: [],
    heldResponses: [],
    sockets: new Map(),
  };
}

/** Changes a world's settings. Setting a scenario or first day also reschedules the voyages and resets all bookings. */
export function changeWorld(world: World, changes: Partial<WorldFields>) {
  const chosenFields = { ...world.chosenFields, ...changes };
  Object.assign(world, applyDefaults(chosenFields), { chosenFields });
  if (changes.now) world.clockShift = getClockShift(changes.now);
  if (changes.scenario || changes.embarks) {
    world.today = getShipDay(world);
    world.sailings = planSailings(world.today, world.scenario, chosenFields.embarks);
    world.memoized.clear();
  }
}

/**
 * Returns a getter for data that each world has separately, such as its schedule. `create` runs on the first call, and
 * again after the voyages have been replaced.
 */
export function memoizePerWorld<T>(create: (world: World) => T): (world: World) => T {
  return (world) => {
    if (!world.memoized.has(create)) world.memoized.set(create, create(world));
    return world.memoized.get(create) as T;
  };
}
