/*
 * Holds the catalog of shore excursions and turns it into dated departures for a sailing.
 * `getDepartures` combines each tour with the sailing's dates and with changes from the world's
 * events, and gives each departure a numeric id. The functions after it work on these departures
 * to compare their times. Nothing is cached, so a change in the events shows up on the next call.
 */
import { parseWallClock, toDateTime } from "./days";
import { getVoyageDate, PORT_NAMES, type SailingName } from "./voyages";
import type { World } from "./World";

/**
 * Also the shape of a change in the world's events, where any of these fields can be replaced.
 */
interface Departure {
  time: string;
  /** Maximum number of guests. */
  places: number;
  /** Number of guests from other parties who have already booked. */
  taken: number;
  /**
   * KTN104 is an example: all 12 places are taken and 3 guests are waiting.
   */
  waiting?: number;
  /**
   * Not set in the catalog below. It comes from the world's events and removes the departure from
   * the results.
   */
  isCalledOff?: boolean;
}

/** Shore excursion. */
export interface Tour {
  nbrTour: string;
  name: string;
  /**
   * Key for the port's name. An unknown code gives an empty name, not an error.
   */
  portCode: string;
  /** Day of the voyage, starting at 1. */
  day: number;
  /**
   * Duration, which may be a fraction: 1.5 means 90 minutes. It determines when a guest is free
   * for another excursion.
   */
  hours: number;
  activityLevel: 1 | 2 | 3;
  /**
   * HTML with one or more paragraphs, unlike the plain text of the other fields.
   */
  description: string;
  sellingPoints: string[];
  meetingPoint: string;
  /**
   * Price per guest unless `isPartyPrice` is set. 0 means that the excursion is included in the
   * voyage.
   */
  adultPrice: number;
  childPrice: number;
  promoPrice?: number;
  /** Whether the price is for the whole party. */
  isPartyPrice?: boolean;
  heaviest?: number;
  surcharge?: { above: number; amount: number };
  donation?: { name: string; amount: number };
  departures: Departure[];
}

/** Placeholder time for excursions that guests can start whenever they like. */
export const AT_YOUR_LEISURE = "00:07";

/**
 * The order is significant, because a tour's position and the position of each of its departures
 * are part of the departure ids. Add new entries at the end; inserting or moving one would make
 * existing ids refer to other departures.
 */
export const TOURS: Tour[] = [
  {
    nbrTour: "KTN101",
    name: "Totems and Tideflats Walk",
    portCode: "KTN",
    day: 3,
    hours: 1.5,
    activityLevel: 1,
    description:
      "<p>A naturalist from the ship walks with you along the boardwalk to the old carving shed. On the way: eagles on the breakwater, salmon under the bridge and the stories that the poles tell.</p>",
    sellingPoints: ["Included in your voyage", "Small group with the ship's naturalist", "Level all the way"],
    meetingPoint: "Pier 2, by the flagpole",
    adultPrice: 0,
    childPrice: 0,
    departures: [
      { time: "08:45", places: 24, taken: 11 },
      { time: "13:30", places: 24, taken: 6 },
    ],
  },
  {
    nbrTour: "KTN102",
    name: "Misty Fjords by Floatplane",
    portCode: "KTN",
    day: 3,
    hours: 2,
    activityLevel: 2,
    description:
      "<p>Six seats, two pontoons and granite walls that rise a thousand meters out of the water. The pilot lands on a lake without a name, cuts the engine and lets you listen.</p>",
    sellingPoints: ["A window seat for everyone", "Landing on a mountain lake", "Headset with the pilot's commentary"],
    meetingPoint: "Pier 3, floatplane dock",
    adultPrice: 329,
    childPrice: 289,
    heaviest: 300,
    surcharge: { above: 250, amount: 110 },
    departures: [
      { time: "09:15", places: 6, taken: 2 },
      { time: "11:30", places: 6, taken: 0 },
    ],
  },
  {
    nbrTour: "KTN103",
    name: "Sea Kayaks to Eagle Islands",
    portCode: "KTN",
    day: 3,
    hours: 3,
    activityLevel: 2,
    description:
      "<p>Double kayaks, dry jackets and a guide who knows every kelp bed. You paddle between small islands where bald eagles nest and harbor seals come up to see who is there.</p><p>No experience needed. Hot cider waits on the beach.</p>",
    sellingPoints: ["Harbor seals, often very close", "All gear included", "Good for first-time paddlers"],
    meetingPoint: "Pier 2, gangway exit",
    adultPrice: 129,
    childPrice: 89,
    departures: [
      { time: "09:30", places: 16, taken: 9 },
      { time: "13:30", places: 16, taken: 7 },
    ],
  },
  {
    nbrTour: "KTN104",
    name: "Rainforest Canopy Zipline",
    portCode: "KTN",
    day: 3,
    hours: 3.5,
    activityLevel: 3,
    description:
      "<p>Eight lines through old spruce and cedar, three hanging bridges and one long last run over a creek where black bears fish.</p>",
    sellingPoints: ["Eight lines, the longest 260 meters", "Bears below in late summer"],
    meetingPoint: "Pier 2, gangway exit",
    adultPrice: 189,
    childPrice: 189,
    heaviest: 250,
    departures: [{ time: "13:00", places: 12, taken: 12, waiting: 3 }],
  },
  {
    nbrTour: "JNU201",
    name: "Whales and the Glacier's Edge",
    portCode: "JNU",
    day: 4,
    hours: 5,
    activityLevel: 1,
    description:
      "<p>First the catamaran: humpbacks feed in these waters all summer, and the crew gives your money back if none shows. Then an hour at the glacier, close enough to hear it work.</p>",
    sellingPoints: ["Whales, or your money back", "Heated cabin and open top deck", "An hour at the glacier"],
    meetingPoint: "Pier 4, tour buses",
    adultPrice: 219,
    childPrice: 139,
    promoPrice: 189,
    departures: [
      { time: "10:00", places: 40, taken: 31 },
      { time: "14:30", places: 40, taken: 12 },
    ],
  },
  {
    nbrTour: "JNU202",
    name: "Tram to the Ridge",
    portCode: "JNU",
    day: 4,
    hours: 2,
    activityLevel: 1,
    description:
      "<p>Straight up from the pier to 550 meters: trails through alpine meadows, a carver at work and a terrace with the whole channel below. Go when you like, stay as long as you like.</p>",
    sellingPoints: ["Go at any time", "Easy trails from the top station"],
    meetingPoint: "Tram station, 200 meters from the pier",
    adultPrice: 52,
    childPrice: 35,
    departures: [{ time: AT_YOUR_LEISURE, places: 200, taken: 48 }],
  },
  {
    nbrTour: "JNU203",
    name: "Your Own Boat: Catch and Cook",
    portCode: "JNU",
    day: 4,
    hours: 4,
    activityLevel: 2,
    description:
      "<p>One captain, one boat, your party. You fish for salmon or rockfish, and what you catch is on the grill on a quiet beach an hour later.</p>",
    sellingPoints: ["One price for up to six of you", "Fishing licenses included", "Lunch on the beach"],
    meetingPoint: "Intermediate Vessel Float, berth 7",
    adultPrice: 980,
    childPrice: 980,
    isPartyPrice: true,
    departures: [{ time: "11:00", places: 6, taken: 0 }],
  },
  {
    nbrTour: "SIT301",
    name: "Sea Otters and Raptors",
    portCode: "SIT",
    day: 5,
    hours: 3.5,
    activityLevel: 1,
    description:
      "<p>Sea otters raft up in the kelp outside the harbor, pups on their chests. Afterwards you meet the eagles and owls of the raptor hospital, which lives on visitors like you.</p>",
    sellingPoints: ["Otters nearly guaranteed", "Part of the price goes to the raptor hospital"],
    meetingPoint: "Crescent Harbor, tender dock",
    adultPrice: 179,
    childPrice: 119,
    donation: { name: "Sitka Raptor Hospital", amount: 5 },
    departures: [
      { time: "07:45", places: 30, taken: 14 },
      { time: "09:30", places: 30, taken: 22 },
    ],
  },
  {
    nbrTour: "SIT302",
    name: "Old Town on Foot",
    portCode: "SIT",
    day: 5,
    hours: 2,
    activityLevel: 1,
    description:
      "<p>Two languages on the street signs, an onion dome, a bakery with a queue. A local historian takes you round the harbor in two easy hours.</p>",
    sellingPoints: ["Twelve guests at most", "Ends at the bakery"],
    meetingPoint: "Crescent Harbor, tender dock",
    adultPrice: 49,
    childPrice: 29,
    departures: [{ time: "08:30", places: 12, taken: 5 }],
  },
  {
    nbrTour: "SEA401",
    name: "Market Tastes at Dusk",
    portCode: "SEA",
    day: 7,
    hours: 2.5,
    activityLevel: 1,
    description:
      "<p>When the day visitors leave, the market belongs to the people who work there. Seven tastings, from smoked salmon to a doughnut still too hot to hold, and a view of the ferries at the end.</p>",
    sellingPoints: ["Seven tastings: come hungry", "Back on board by nine"],
    meetingPoint: "Pier 66, main entrance",
    adultPrice: 95,
    childPrice: 65,
    departures: [{ time: "18:00", places: 18, taken: 8 }],
  },
];

/**
 * Each sailing gets its own range of ids, because its number is multiplied by 1000. The numbers
 * must therefore differ from one another.
 */
const SAILING_NUMBERS: Record<SailingName, number> = { past: 409, current: 417, next: 451 };

/** Returns all departures of a sailing. Carts, tickets and schedules refer to a departure by its `id`. */
export const getDepartures = (world: World, sailing: SailingName) =>
  TOURS.flatMap((tour, tourIndex) =>
    tour.departures.map((departure, index) => {
      // On the current sailing, the first departure of KTN101 has the id 417001 and the second one
      // of KTN102 has 417012. Ids remain unique with up to ten departures per tour and a hundred
      // tours.
      const id = SAILING_NUMBERS[sailing] * 1000 + tourIndex * 10 + index + 1;
      const date = getVoyageDate(world, sailing, tour.day);
      // The world's changes are spread last so that they win over the catalog, e.g. to raise
      // `taken` or move the `time`. Without an entry for the id, nothing is added. Departures that
      // are called off are filtered out only after the ids have been assigned, so the remaining
      // ids don't shift.
      return {
        id,
        tour,
        date,
        port: PORT_NAMES[tour.portCode] ?? "",
        ...departure,
        ...(world.events[id] as Partial<Departure>),
      };
    }),
  ).filter(({ isCalledOff }) => !isCalledOff);

/**
 * Derived from the function's result, so a new field in a departure is available here without
 * further changes.
 */
export type TourDeparture = ReturnType<typeof getDepartures>[number];

/**
 * Excursions without a fixed time count as starting at 17:00. With the placeholder itself, they
 * would start at seven minutes past midnight, before everything else that day.
 */
export const getStartTime = ({ date, time }: TourDeparture) =>
  parseWallClock(toDateTime(date, time === AT_YOUR_LEISURE ? "17:00" : time));

/**
 * Unit for the durations and the break in the comparison below. For example, KTN101 at 08:45 takes
 * 1.5 hours and ends at 10:15, so with the break of 45 minutes the next excursion can start at
 * 11:00 or later. KTN102 at 11:30 is possible, but KTN103 at 09:30 is too close. Start times
 * include the date, so excursions on different days don't clash merely because their clock times
 * do.
 */
const HOUR_MS = 3_600_000;
/** Minimum break between two excursions. */
const MIN_BREAK_MS = 0.75 * HOUR_MS;

/** Whether a guest can't go on both departures, because they overlap or the break between them is too short. */
export const areDeparturesTooClose = (one: TourDeparture, other: TourDeparture) =>
  one.time !== AT_YOUR_LEISURE &&
  other.time !== AT_YOUR_LEISURE &&
  getStartTime(one) < getStartTime(other) + other.tour.hours * HOUR_MS + MIN_BREAK_MS &&
  getStartTime(other) < getStartTime(one) + one.tour.hours * HOUR_MS + MIN_BREAK_MS;
