/*
 * Turns constant tables and the shared lists of ships, restaurants and lounges into content
 * records. `createVoyageRecords` joins all the groups, and `getContentRecords` spreads the result
 * into the list that `searchRecords` filters. The world affects just two things: the dates of the
 * dress codes and the day of one restaurant's special hours. Dress codes and opening hours are
 * stored under the ship's own root, while the other groups set no root here. Ship sizes are
 * matched to `SHIPS` by position, so the two lists must keep the same order.
 */
import { CONTENT_ROOT, FLEET_CODE, getShortShipName, SHIP, SHIPS } from "../world/brand";
import { addDays } from "../world/days";
import { RESTAURANTS } from "../world/restaurants";
import { getSailingDates } from "../world/voyages";
import type { World } from "../world/World";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";
import { LOUNGES } from "./lounges";

/**
 * Must be lower case: `searchRecords` lowers the requested roots but compares a record's root as
 * it stands, so a root in capitals would never be found.
 */
const shipRoot = SHIP.code.toLowerCase();

/**
 * `id` becomes the record's id and `picture` the name of an image, so "juneau" gives
 * `/pictures/juneau.svg`. `long` holds HTML paragraphs, while `short` and `notes` are plain text.
 */
const PORTS: { id: string; name: string; picture: string; short: string; long: string; notes: string }[] = [
  {
    id: "SEA",
    name: "Seattle, Washington",
    picture: "seattle",
    short: "Ferries, coffee and a mountain that shows itself when it likes.",
    long: "<p>The pier lies at the foot of downtown. Walk south along the water to the market: go early for flowers, late for doughnuts. On a clear evening the ferry to Bainbridge is the cheapest cruise in the world.</p>",
    notes: "The terminal is 15 minutes from the station by taxi.",
  },
  {
    id: "KTN",
    name: "Ketchikan, Alaska",
    picture: "ketchikan",
    short: "A town on stilts, where salmon climb the main street.",
    long: "<p>It rains here two days out of three, which is why everything is so green. Creek Street is five minutes from the gangway: a boardwalk, a row of painted houses and, from July, salmon pushing up underneath.</p><p>The carvers at Saxman work on Tuesdays and Thursdays.</p>",
    notes: "Bring a rain jacket, whatever the sky says.",
  },
  {
    id: "JNU",
    name: "Juneau, Alaska",
    picture: "juneau",
    short: "A capital without a road to it, and a glacier at the end of the bus line.",
    long: "<p>Mountains behind, water in front, 32,000 people between. The bus to the glacier takes half an hour; the tram up the ridge six minutes. In the channel the whales come close enough to hear.</p>",
    notes: "Last tram down at 21:00, all aboard at 20:30: mind the difference.",
  },
  {
    id: "SIT",
    name: "Sitka, Alaska",
    picture: "sitka",
    short: "Two histories, one harbor and an ocean full of otters.",
    long: "<p>Small boats take you ashore. Everything is within a walk: the cathedral with its green dome, the totem trail through old spruce, and a bakery that sells out by eleven.</p>",
    notes: "We anchor in the bay; tenders leave every 20 minutes.",
  },
  {
    id: "ANC",
    name: "Anchorage, Alaska",
    picture: "anchorage",
    short: "The big city of a very large place.",
    long: "<p>Rent a bicycle and follow the coastal trail: eleven miles, two belugas if you are lucky, one moose if you are not careful.</p>",
    notes: "Your hotel is two blocks from the station.",
  },
];

/** Dress code for the party evening, which has a theme on LKQ's ships. */
const PARTY_DRESS_CODE = FLEET_CODE === "LKQ" ? "GATSBY" : "COCKTAIL";
/**
 * One entry for each day, counted from the first day of a voyage. The position decides the date,
 * so inserting an entry moves all later ones by a day, in the past, current and next voyage alike.
 * For a voyage that starts on 2026-05-01, "MANUAL" at index 4 falls on 2026-05-05 and the party at
 * index 5 on 2026-05-06. "MANUAL" is the one value that also gets a text of its own in the
 * record's `manual` field.
 */
const DRESS_CODES = ["CASUAL", "FORMAL", "CASUAL", "COCKTAIL", "MANUAL", PARTY_DRESS_CODE, "CASUAL", "CASUAL"];

/**
 * Describes a venue that has no content record to refer to. Its name is therefore published as the
 * text `otherVenue`, where restaurants and lounges publish a reference as `venue`.
 */
interface VenueWithHours {
  category: string;
  /**
   * Also the source of the record's id: "Harbor Shops" becomes `hours-harbor-shops`. Two venues
   * with the same name would get the same id.
   */
  venue: string;
  deck: string;
  link?: string;
  /**
   * Each tuple is one opening period, so two tuples leave a break between them. An empty list
   * doesn't mean closed: it's published as a single entry with `open24Hours`.
   */
  hours: [start: string, end: string, subtext?: string][];
  note?: string;
}

/**
 * Guest Services has no periods and so counts as open around the clock. The casino's period ends
 * at "01:00", before its start in plain text order, because it runs past midnight.
 */
const VENUES_WITH_HOURS: VenueWithHours[] = [
  { category: "spa", venue: "Stillwater Spa", deck: "9", link: "/spa", hours: [["08:00", "21:00"]] },
  { category: "spa", venue: "Fitness Center", deck: "9", hours: [["06:00", "23:00"]] },
  {
    category: "shopping",
    venue: "Harbor Shops",
    deck: "6",
    hours: [
      ["10:00", "13:00"],
      ["17:00", "22:00"],
    ],
    note: "Closed while the ship is in port",
  },
  {
    category: "casino",
    venue: "Sextant Casino",
    deck: "6",
    hours: [["12:00", "01:00"]],
    note: "At sea only, guests over 21",
  },
  { category: "services", venue: "Guest Services", deck: "5", hours: [] },
  {
    category: "services",
    venue: "Excursion Desk",
    deck: "5",
    link: "/shorex",
    hours: [
      ["07:30", "12:00"],
      ["16:00", "19:30"],
    ],
  },
  {
    category: "medical",
    venue: "Medical Center",
    deck: "2",
    hours: [
      ["08:00", "11:00"],
      ["16:00", "18:00"],
    ],
    note: "In an emergency dial 911, day and night",
  },
];

/**
 * Gives a tuple the field names of the published record. Restaurants pass the meal as the third
 * element, so `subtext` names the meal there. Without a third element it's undefined, and JSON
 * leaves the field out.
 */
const toHoursEntry = ([startTime, endTime, subtext]: VenueWithHours["hours"][number]) => ({
  startTime,
  endTime,
  subtext,
});

/** Removes the leading zeros, because the calendar for content editors saves days as "2026-5-1". */
const toUnpaddedDay = (day: string) => day.replace(/-0/g, "-");

/**
 * Joins three groups that differ in how they name the venue and fill the hours. Restaurants get
 * one entry per meal and a `sortOrder` that counts from 1 in list order; lounges have a single
 * period and, like the other venues, a `sortOrder` of 0. `today` is needed only for the restaurant
 * with special hours, whose override applies to that one date.
 */
const createHoursRecords = (today: string): ContentRecord[] => [
  ...toContentRecords("hours", RESTAURANTS, ({ key, name, deck, meals }, index) => ({
    id: `hours-${key.toLowerCase()}`,
    name,
    root: shipRoot,
    data: {
      category: "dining",
      venue: toRecordRef(`dining/${key}`),
      defaultHours: meals.map(({ meal, opens, closes }) => toHoursEntry([opens, closes, meal])),
      // The café stays open late tonight.
      overrideHours: key === "MARRIVEL" ? [{ ...toHoursEntry(["06:00", "23:30"]), dates: [toUnpaddedDay(today)] }] : [],
      sortOrder: index + 1,
      deckNumber: deck,
      link: `/dining/${key}`,
    },
  })),
  ...toContentRecords("hours", LOUNGES, ({ id, name, deck, opens, closes }) => ({
    id: `hours-${id}`,
    name,
    root: shipRoot,
    data: {
      category: "bars",
      venue: toRecordRef(`lounges/${id}`),
      defaultHours: [toHoursEntry([opens, closes])],
      overrideHours: [],
      sortOrder: 0,
      deckNumber: deck,
      link: `/content/${CONTENT_ROOT}/lounges/${id}`,
    },
  })),
  ...toContentRecords("hours", VENUES_WITH_HOURS, ({ category, venue, deck, link: path = "", hours, note = "" }) => ({
    id: `hours-${venue.toLowerCase().replaceAll(" ", "-")}`,
    name: venue,
    root: shipRoot,
    data: {
      category,
      otherVenue: venue,
      defaultHours: hours.length ? hours.map(toHoursEntry) : [{ open24Hours: true }],
      overrideHours: [],
      sortOrder: 0,
      deckNumber: deck,
      link: path,
      venueSubtext: note,
    },
  })),
];

/** Ship sizes, in the order of `SHIPS`. Length and beam are in feet. */
const SHIP_SIZES = [
  { guests: 1916, suites: 958, length: 935, beam: 106 },
  { guests: 2100, suites: 1050, length: 936, beam: 106 },
  { guests: 2650, suites: 1331, length: 984, beam: 115 },
  { guests: 1404, suites: 702, length: 781, beam: 101 },
  { guests: 1964, suites: 982, length: 951, beam: 106 },
  { guests: 1258, suites: 632, length: 778, beam: 101 },
  { guests: 2692, suites: 1339, length: 984, beam: 114 },
];

/**
 * The list of decks starts at Deck 2, so index 5, counted from zero, is Deck 7. Ships with fewer
 * than 1,900 guests get 8 decks (2 to 9) and larger ones 10 (2 to 11), so the index exists in both
 * lists.
 */
const DEFAULT_DECK_INDEX = 5;
/** Smaller ships have fewer decks. */
const getTopDeck = (guests: number) => (guests < 1900 ? 9 : 11);

/** Creates the records for ships and voyages: ports, dress codes, opening hours, decks. */
export const createVoyageRecords = (world: World): ContentRecord[] => [
  ...toContentRecords("ports", PORTS, ({ id, name, picture, short, long, notes }) => ({
    id,
    name,
    data: { name, notes, imageUrl: `/pictures/${picture}.svg`, shortDescription: short, longDescription: long },
  })),
  ...(["past", "current", "next"] as const).flatMap((sailing) =>
    toContentRecords("dresscode", DRESS_CODES, (dresscodeType, index) => {
      // Index 0 is the voyage's first day itself. The date also goes into the id and the name,
      // which keeps the eight records of a voyage apart, and `data.date` is what a range query
      // with `between` compares.
      const date = addDays(getSailingDates(world, sailing).first, index);
      return {
        id: `dresscode-${date}`,
        name: `Dress code ${date}`,
        root: shipRoot,
        data: {
          active: true,
          date,
          dresscodeType,
          manual: dresscodeType === "MANUAL" ? "Something warm and woolen" : "",
        },
      };
    }),
  ),
  ...createHoursRecords(world.today),
  ...toContentRecords("deckplan", SHIPS, ({ code }, index) => ({
    id: code.toLowerCase(),
    name: code,
    data: {
      decks: Array.from({ length: getTopDeck(SHIP_SIZES[index]?.guests ?? 0) - 1 }, (_, deck) => ({
        name: `Deck ${deck + 2}`,
        image: toFileRef(`deck-${deck + 2}.svg`),
      })),
      deckplan: toFileRef("deckplan.pdf"),
      "accessible-routes": toFileRef("accessible-routes.pdf"),
      "routes-text": toFileRef("accessible-routes.txt"),
      defaultDeckIndex: DEFAULT_DECK_INDEX,
    },
  })),
  ...toContentRecords("shipData", SHIPS, ({ code, name }, index) => ({
    id: code.toLowerCase(),
    name: code,
    data: {
      active: true,
      fullName: name,
      displayName: getShortShipName(name),
      longCode: name.toUpperCase().replace(" ", "_"),
      ...SHIP_SIZES[index],
      pressreaderUrl: "https://news.example.com/reader",
      image: toFileRef("ship-side.svg"),
    },
  })),
  ...toContentRecords("location", [SHIP.code], (code) => ({
    id: code.toLowerCase(),
    name: code,
    data: {
      restaurants: RESTAURANTS.map(({ key, location }) => ({
        restaurant: toRecordRef(`dining/${key}`).pathRef,
        location,
      })),
      lounges: LOUNGES.map(({ id, location }) => ({ lounge: toRecordRef(`lounges/${id}`), location })),
    },
  })),
];
