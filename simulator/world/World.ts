import type { WebSocket } from "ws";
import type { LoggedRequest } from "../http/requestLog";
import type { ResponseRule } from "../http/responseRules";
import { type Account, createInitialAccounts } from "./accounts";
import { addDays, getEarlierDay, getLaterDay, parseWallClock, toIsoDay } from "./days";

type Scenario = "precruise" | "onboard" | "ashore" | "nocruise";
export type Network = "ship" | "cloud" | "offline";

/** What a world can be asked for. */
export interface WorldFields {
  scenario: Scenario;
  network: Network;
  /** The ship's wall clock as ISO text. */
  now: string;
  /** Distance of the ship's clock from UTC. */
  offsetHours: number;
  /** First day of the voyage that the scenario is about. */
  embarks: string;
  platform: "app" | "web";
  phone: "ios" | "android" | null;
  flags: "all" | "built-in" | Record<string, boolean>;
  /** How reservations are answered: at once, or with a ticket that has this state. */
  reservations: "now" | "pending" | "confirmed" | "denied";
  /**
   * What has changed about events and excursions since the programme was made, by their ids:
   * `{ "2026031004": { active: false }, "417021": { time: "15:00" }, "417022": { isCalledOff: true } }`.
   */
  events: Record<string, object>;
}

/** One browser's operator: its clock, its voyages and everything that was done there. */
export interface World extends Omit<WorldFields, "now" | "embarks"> {
  id: string;
  /** What was asked for; the rest follows from the scenario. */
  chosenFields: Partial<WorldFields>;
  /** Milliseconds from the machine's clock to the ship's, read as UTC. */
  clockShift: number;
  /** The ship's day on which the voyages were laid. Every date is counted from it, however the clock is set later. */
  today: string;
  /** First days of the ship's three sailings. */
  sailings: Record<"past" | "current" | "next", string>;
  /** The data of `memoizePerWorld`, by the function that creates it. */
  memoized: Map<unknown, unknown>;
  accounts: Account[];
  requests: LoggedRequest[];
  rules: ResponseRule[];
  /** Sends the answers that a rule holds back. */
  heldResponses: (() => void)[];
  /** The chat's lines to the phones, each with the id of its guest once the phone has told it. */
  sockets: Map<WebSocket, string | undefined>;
}

/** The ship's wall clock, in milliseconds to be read as UTC. */
export const getShipTime = (world: World) => Date.now() + world.clockShift;

/** The same moment in milliseconds since 1970, as a phone's clock has it. */
export const getUtcTime = (world: World) => getShipTime(world) - world.offsetHours * 3_600_000;

export const getShipDay = (world: World) => toIsoDay(getShipTime(world));

const isDuringVoyage = (scenario: Scenario) => scenario === "onboard" || scenario === "ashore";

/** The ship sails week after week: no two sailings overlap, and today one of them is under way. */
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
  // In a browser the app only knows the ship's servers.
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

/** Only another scenario or first day moves the voyages; what was done on them is then forgotten. */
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
 * Returns a getter of data that each world has for itself, such as its schedule. `create` makes the data at the first call,
 * and again after the voyages have moved.
 */
export function memoizePerWorld<T>(create: (world: World) => T): (world: World) => T {
  return (world) => {
    if (!world.memoized.has(create)) world.memoized.set(create, create(world));
    return world.memoized.get(create) as T;
  };
}
