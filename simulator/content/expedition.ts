/*
 * Creates records for past expeditions, animal species, ports and expedition papers. Each
 * expedition expands into a voyage record, a track, its logbook entries and a bulletin, and the
 * last three refer to the voyage. Expedition dates are counted back from the world's current day,
 * so the voyages stay equally long ago whenever the simulator runs. The tracks are written down
 * every six hours and filled in to hourly positions when the records are created. Species, ports
 * and papers don't depend on the date.
 */
import { SHIP, SHIPS } from "../world/brand";
import { addDays, startOfDay } from "../world/days";
import type { World } from "../world/World";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";

/**
 * Root of the records here, apart from the ports. The reference to a voyage has to name the same
 * root as the voyage record itself.
 */
const EXPEDITION_ROOT = "tundrel";
const HOUR_MS = 3_600_000;
/**
 * Negative, so subtracting it adds eight hours. The same offset is sent with every position of
 * every track.
 */
const TIME_ZONE_OFFSET_MS = -8 * HOUR_MS;
/**
 * Also the number of steps between two points, which makes each step one hour. If the tracks were
 * noted at another interval, this number would have to change with them.
 */
const HOURS_BETWEEN_POSITIONS = 6;

interface LogbookEntry {
  /** Day of the expedition, starting at 0. */
  day: number;
  /**
   * Ship time as text. It is passed on beside the date and takes no part in any calculation.
   */
  time: string;
  /**
   * Becomes the name of the record and isn't repeated in its data.
   */
  title: string;
  author: string;
  content: string;
  /**
   * File name without the ending.
   */
  picture: string;
}

interface Expedition {
  /**
   * Must be unique. It is the voyage's record id, part of the reference to it, and the prefix for
   * the other ids, such as "northern-ice-track" and "northern-ice-1".
   */
  id: string;
  name: string;
  ship: string;
  /** Number of days since the expedition began. */
  daysAgo: number;
  /**
   * The ship's position every six hours. If the route crosses the 180th meridian, the longitude continues below -180.
   */
  track: [lat: number, long: number][];
  /**
   * The position in this list numbers the record ids from 1, so a new entry in the middle
   * renumbers those after it.
   */
  entries: LogbookEntry[];
  bulletin: { title: string; content: string };
}

const NATURALIST = "Juno Arvid, naturalist";

/**
 * The second track crosses the 180th meridian between -177.4 and -183.6. The third expedition
 * belongs to the last ship of the fleet list, or to the simulated ship if that list is empty. A
 * track should last at least as long as its logbook: 12 points cover 66 hours from the first
 * position, which reaches into day 3, while the entries end on day 2.
 */
const EXPEDITIONS: Expedition[] = [
  {
    id: "northern-ice",
    name: "Northern Ice",
    ship: SHIP.code,
    daysAgo: 300,
    track: [
      [47.6, -122.4],
      [48.4, -124.9],
      [50.6, -128.9],
      [53.4, -130.9],
      [55.3, -131.7],
      [56.4, -132.9],
      [57.6, -133.8],
      [58.3, -134.4],
      [58.9, -136.1],
      [59.0, -136.9],
      [58.2, -136.4],
      [57.1, -135.4],
    ],
    entries: [
      {
        day: 0,
        time: "21:00",
        title: "Past the last lighthouse",
        author: "Captain Ebba Torsell",
        content: "<p>The pilot left at nine, with a cake. From here on the charts have more depth than words.</p>",
        picture: "lighthouse",
      },
      {
        day: 1,
        time: "16:30",
        title: "Eleven humpbacks",
        author: NATURALIST,
        content:
          "<p>They worked together, a ring of bubbles, then eleven open mouths. Nobody on deck said anything for a minute.</p>",
        picture: "whale",
      },
      {
        day: 2,
        time: "10:15",
        title: "The ice answers",
        author: NATURALIST,
        content:
          "<p>We switched the engines off in front of the glacier. It cracked, rolled and sent a wave that took five minutes to reach us.</p>",
        picture: "glacier",
      },
    ],
    bulletin: { title: "Before you read on", content: "<p>Times are ship time. Whales don't keep any.</p>" },
  },
  {
    id: "no-tuesday",
    name: "The Week without a Tuesday",
    ship: SHIP.code,
    daysAgo: 560,
    track: [
      [60.0, -149.4],
      [58.6, -151.6],
      [56.9, -155.4],
      [55.1, -160.2],
      [54.1, -165.6],
      [53.8, -171.3],
      [53.9, -177.4],
      [54.4, -183.6],
      [54.6, -189.5],
      [53.9, -195.3],
      [53.0, -201.2],
    ],
    entries: [
      {
        day: 1,
        time: "07:40",
        title: "Smoke on the port side",
        author: "Captain Ebba Torsell",
        content:
          "<p>Shishaldin draws its own cloud today. The peak is so even that the officers argue who painted it.</p>",
        picture: "ship-dawn",
      },
      {
        day: 2,
        time: "07:25",
        title: "Into tomorrow",
        author: "Captain Ebba Torsell",
        content:
          "<p>Over the second coffee we crossed the line where the day changes. Two guests missed their birthday. There was cake all the same.</p>",
        picture: "ship-night",
      },
      {
        day: 2,
        time: "15:20",
        title: "A raft of otters",
        author: NATURALIST,
        content:
          "<p>Forty, maybe fifty, wrapped in kelp so as not to drift. One had a stone on its belly and used it, twice, on a clam.</p>",
        picture: "otters",
      },
    ],
    bulletin: {
      title: "Which day is it?",
      content: "<p>Sailing west we skip one. Your watch won't know: ask the ship's clock in this app.</p>",
    },
  },
  {
    id: "under-the-big-ice",
    name: "Under the Big Ice",
    ship: SHIPS.at(-1)?.code ?? SHIP.code,
    daysAgo: 210,
    track: [
      [64.2, -51.8],
      [65.9, -54.2],
      [67.8, -54.6],
      [69.1, -52.3],
      [69.4, -51.6],
      [70.6, -55.1],
      [72.4, -56.6],
    ],
    entries: [
      {
        day: 0,
        time: "18:30",
        title: "The first white wall",
        author: "Captain Tove Hallan",
        content:
          "<p>It was on the radar for an hour before anybody saw it, and it stayed in everybody's talk for the rest of the week.</p>",
        picture: "glacier",
      },
      {
        day: 1,
        time: "05:10",
        title: "No night",
        author: "Iven Maro, geologist",
        content: "<p>The sun went along the horizon like a guest who looks for the exit and decides to stay.</p>",
        picture: "ship-dusk",
      },
    ],
    bulletin: {
      title: "How to dress",
      content: "<p>Three thin layers and one that keeps the wind out. Gloves on a string are no shame.</p>",
    },
  },
];

/** Calculates the ship's hourly positions from its six-hourly positions. */
const toHourlyPositions = (track: Expedition["track"]) =>
  track.flatMap(([lat, long], index) => {
    // The last point has no successor and stands in for its own, so the formulas below return it
    // unchanged.
    const [nextLat, nextLong] = track[index + 1] ?? [lat, long];
    // Each point yields itself and the five hours after it; the next point then starts its own
    // group, so none appears twice. The last point yields one position. A track of 12 points gives
    // 11 * 6 + 1 = 67 positions.
    const steps = track[index + 1] ? HOURS_BETWEEN_POSITIONS : 1;
    return Array.from({ length: steps }, (_, step) => {
      // Interpolates with the unwrapped longitudes, since a jump from -177.4 to 176.4 would lead
      // the ship the long way round the globe. Halfway from -177.4 to -183.6, at step 3, this
      // gives -180.5.
      const longitude = long + ((nextLong - long) * step) / steps;
      // Wraps after the interpolation, never before: -180.5 becomes 179.5. A longitude of exactly
      // -180 stays as it is.
      return { lat: lat + ((nextLat - lat) * step) / steps, long: longitude < -180 ? longitude + 360 : longitude };
    });
  });

/**
 * Returns the records of one expedition, the voyage first. The first position is stamped 8 + 17 =
 * 25 hours after the start of the first day: eight from subtracting the negative offset, and 17
 * for the hour of departure. Each further position adds an hour, so the track's second point, at
 * index 6, comes at 31 hours.
 */
function toLogbookRecords(
  today: string,
  { id, name, ship, daysAgo, track, entries, bulletin }: Expedition,
): ContentRecord[] {
  // The negative count goes back in time. Entries add their own day to this date, so day 2 of an
  // expedition that began 300 days ago falls 298 days before today.
  const firstDay = addDays(today, -daysAgo);
  // The path consists of the type and id of the voyage record below. If either changes there, this
  // must change as well.
  const voyage = toRecordRef(`voyages/${id}`, EXPEDITION_ROOT);
  return [
    { id, name, root: EXPEDITION_ROOT, type: "voyages", data: { dateStart: firstDay, ship } },
    {
      id: `${id}-track`,
      name: "Track",
      root: EXPEDITION_ROOT,
      type: "voyage-positions",
      data: {
        voyage,
        positions: toHourlyPositions(track).map((position, index) => ({
          timestamp: startOfDay(firstDay) - TIME_ZONE_OFFSET_MS + (17 + index) * HOUR_MS,
          offset: TIME_ZONE_OFFSET_MS,
          ...position,
        })),
      },
    },
    ...toContentRecords("entries", entries, ({ day, time, title, author, content, picture }, index) => ({
      id: `${id}-${index + 1}`,
      name: title,
      root: EXPEDITION_ROOT,
      data: { voyage, content, author, date: addDays(firstDay, day), time, picture: toFileRef(`${picture}.svg`) },
    })),
    {
      id: `${id}-bulletin`,
      name: bulletin.title,
      root: EXPEDITION_ROOT,
      type: "bulletin",
      data: { voyage, content: bulletin.content },
    },
  ];
}

/**
 * The name also makes the id: "Sea otter" becomes "sea-otter". The replacement handles a single
 * space, which fits the two-word names here.
 */
const SPECIES = [
  {
    name: "Humpback whale",
    scientific: "Megaptera novaeangliae",
    status: "Least concern",
    description: "<p>Comes north to eat, goes south to sing. Look for the heart-shaped breath.</p>",
    picture: "whale",
  },
  {
    name: "Sea otter",
    scientific: "Enhydra lutris",
    status: "Endangered",
    description: "<p>Sleeps holding paws, wrapped in kelp. Has a favorite stone.</p>",
    picture: "otters",
  },
  {
    name: "Bald eagle",
    scientific: "Haliaeetus leucocephalus",
    status: "Least concern",
    description: "<p>From afar: a golf ball in a tree.</p>",
    picture: "eagle",
  },
];

/**
 * The coordinates are text, unlike the numbers in the tracks, and go into the records as written.
 * These records have a root of their own, "qzv", and share the region "Alaska".
 */
const ALASKA_PORTS = [
  {
    id: "icy-point",
    name: "Icy Strait Point",
    lat: "58.13",
    long: "-135.46",
    content: "<p>A cannery, a beach and more bears than people.</p>",
    picture: "forest",
  },
  {
    id: "haines",
    name: "Haines",
    lat: "59.23",
    long: "-135.44",
    content: "<p>In November three thousand eagles meet here. In July you have it to yourself.</p>",
    picture: "juneau",
  },
  {
    id: "tracy-arm",
    name: "Tracy Arm",
    lat: "57.86",
    long: "-133.58",
    content: "<p>Thirty miles of granite with waterfalls for company, and two glaciers at the end that take turns.</p>",
    picture: "glacier",
  },
  {
    id: "seward",
    name: "Seward",
    lat: "60.10",
    long: "-149.44",
    content: "<p>The railway ends here and the fjords begin. Look for the otter that lives under the fuel dock.</p>",
    picture: "otters",
  },
];

/** Creates the records for past expeditions on the fleet map, and for the polar ships' documents. */
export function createExpeditionRecords({ today }: World): ContentRecord[] {
  // The three PDF names, without their ending, must be names in the DOCUMENTS map, which supplies
  // their text.
  return [
    {
      id: "iaato",
      name: "Expedition papers",
      root: EXPEDITION_ROOT,
      type: "iaato",
      data: {
        active: true,
        documents: [
          { name: "Visitor guidelines", pdf: toFileRef("visitor-guidelines.pdf") },
          { name: "Keeping your distance", pdf: toFileRef("keeping-your-distance.pdf") },
          { name: "Clean boots, clean pockets", pdf: toFileRef("clean-boots.pdf") },
        ],
      },
    },
    ...EXPEDITIONS.flatMap((expedition) => toLogbookRecords(today, expedition)),
    ...toContentRecords("species", SPECIES, ({ name, scientific, status, description, picture }) => ({
      id: name.toLowerCase().replace(" ", "-"),
      name,
      root: EXPEDITION_ROOT,
      data: { scientific, status, description, picture: toFileRef(`${picture}.svg`) },
    })),
    ...toContentRecords("qzv-entries", ALASKA_PORTS, ({ id, name, lat, long, content, picture }) => ({
      id,
      name,
      root: "qzv",
      data: { content, lat, long, region: "Alaska", images: [{ image: toFileRef(`${picture}.svg`) }] },
    })),
  ];
}
