import { SHIP, SHIPS } from "../world/brand";
import { addDays, startOfDay } from "../world/days";
import type { World } from "../world/World";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";

const EXPEDITION_ROOT = "tundrel";
const HOUR_MS = 3_600_000;
const TIME_ZONE_OFFSET_MS = -8 * HOUR_MS;
const HOURS_BETWEEN_MARKS = 6;

/** Its day counts from the first of the voyage. */
type LogbookEntry = [day: number, time: string, name: string, author: string, content: string, picture: string];

interface Expedition {
  id: string;
  name: string;
  ship: string;
  /** How many days ago it began. */
  daysAgo: number;
  /** Six hours between two marks. Beyond the edge of the world the longitude goes on. */
  track: [lat: number, long: number][];
  entries: LogbookEntry[];
  bulletin: [title: string, content: string];
}

const NATURALIST = "Juno Arvid, naturalist";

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
      [
        0,
        "21:00",
        "Past the last lighthouse",
        "Captain Ebba Torsell",
        "<p>The pilot left at nine, with a cake. From here on the charts have more depth than words.</p>",
        "lighthouse",
      ],
      [
        1,
        "16:30",
        "Eleven humpbacks",
        NATURALIST,
        "<p>They worked together, a ring of bubbles, then eleven open mouths. Nobody on deck said anything for a minute.</p>",
        "whale",
      ],
      [
        2,
        "10:15",
        "The ice answers",
        NATURALIST,
        "<p>We switched the engines off in front of the glacier. It cracked, rolled and sent a wave that took five minutes to reach us.</p>",
        "glacier",
      ],
    ],
    bulletin: ["Before you read on", "<p>Times are ship time. Whales don't keep any.</p>"],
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
      [
        1,
        "07:40",
        "Smoke on the port side",
        "Captain Ebba Torsell",
        "<p>Shishaldin draws its own cloud today. The peak is so even that the officers argue who painted it.</p>",
        "ship-dawn",
      ],
      [
        2,
        "07:25",
        "Into tomorrow",
        "Captain Ebba Torsell",
        "<p>Over the second coffee we crossed the line where the day changes. Two guests missed their birthday. There was cake all the same.</p>",
        "ship-night",
      ],
      [
        2,
        "15:20",
        "A raft of otters",
        NATURALIST,
        "<p>Forty, maybe fifty, wrapped in kelp so as not to drift. One had a stone on its belly and used it, twice, on a clam.</p>",
        "otters",
      ],
    ],
    bulletin: [
      "Which day is it?",
      "<p>Sailing west we skip one. Your watch won't know: ask the ship's clock in this app.</p>",
    ],
  },
  {
    id: "under-the-big-ice",
    name: "Under the Big Ice",
    ship: SHIPS.at(-1)?.[0] ?? SHIP.code,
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
      [
        0,
        "18:30",
        "The first white wall",
        "Captain Tove Hallan",
        "<p>It was on the radar for an hour before anybody saw it, and it stayed in everybody's talk for the rest of the week.</p>",
        "glacier",
      ],
      [
        1,
        "05:10",
        "No night",
        "Iven Maro, geologist",
        "<p>The sun went along the horizon like a guest who looks for the exit and decides to stay.</p>",
        "ship-dusk",
      ],
    ],
    bulletin: [
      "How to dress",
      "<p>Three thin layers and one that keeps the wind out. Gloves on a string are no shame.</p>",
    ],
  },
];

/** The marks of a track with what lies between them, hour by hour. */
const toHourlyPositions = (track: Expedition["track"]) =>
  track.flatMap(([lat, long], index) => {
    const [nextLat, nextLong] = track[index + 1] ?? [lat, long];
    const steps = track[index + 1] ? HOURS_BETWEEN_MARKS : 1;
    return Array.from({ length: steps }, (_, step) => {
      const place = long + ((nextLong - long) * step) / steps;
      return { lat: lat + ((nextLat - lat) * step) / steps, long: place < -180 ? place + 360 : place };
    });
  });

function toLogbookRecords(
  today: string,
  { id, name, ship, daysAgo, track, entries, bulletin }: Expedition,
): ContentRecord[] {
  const firstDay = addDays(today, -daysAgo);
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
        positions: toHourlyPositions(track).map((place, index) => ({
          timestamp: startOfDay(firstDay) - TIME_ZONE_OFFSET_MS + (17 + index) * HOUR_MS,
          offset: TIME_ZONE_OFFSET_MS,
          ...place,
        })),
      },
    },
    ...toContentRecords("entries", entries, ([day, time, title, author, content, picture], index) => ({
      id: `${id}-${index + 1}`,
      name: title,
      root: EXPEDITION_ROOT,
      data: { voyage, content, author, date: addDays(firstDay, day), time, picture: toFileRef(`${picture}.svg`) },
    })),
    {
      id: `${id}-bulletin`,
      name: bulletin[0],
      root: EXPEDITION_ROOT,
      type: "bulletin",
      data: { voyage, content: bulletin[1] },
    },
  ];
}

const SPECIES: [name: string, scientific: string, status: string, description: string, picture: string][] = [
  [
    "Humpback whale",
    "Megaptera novaeangliae",
    "Least concern",
    "<p>Comes north to eat, goes south to sing. Look for the heart-shaped breath.</p>",
    "whale",
  ],
  [
    "Sea otter",
    "Enhydra lutris",
    "Endangered",
    "<p>Sleeps holding paws, wrapped in kelp. Has a favorite stone.</p>",
    "otters",
  ],
  ["Bald eagle", "Haliaeetus leucocephalus", "Least concern", "<p>From afar: a golf ball in a tree.</p>", "eagle"],
];

const ALASKA_PORTS: [id: string, name: string, lat: string, long: string, content: string, picture: string][] = [
  [
    "icy-point",
    "Icy Strait Point",
    "58.13",
    "-135.46",
    "<p>A cannery, a beach and more bears than people.</p>",
    "forest",
  ],
  [
    "haines",
    "Haines",
    "59.23",
    "-135.44",
    "<p>In November three thousand eagles meet here. In July you have it to yourself.</p>",
    "juneau",
  ],
  [
    "tracy-arm",
    "Tracy Arm",
    "57.86",
    "-133.58",
    "<p>Thirty miles of granite with waterfalls for company, and two glaciers at the end that take turns.</p>",
    "glacier",
  ],
  [
    "seward",
    "Seward",
    "60.10",
    "-149.44",
    "<p>The railway ends here and the fjords begin. Look for the otter that lives under the fuel dock.</p>",
    "otters",
  ],
];

/** What the fleet map tells about earlier expeditions, and the papers of the polar ships. */
export function createExpeditionRecords({ today }: World): ContentRecord[] {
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
    ...toContentRecords("species", SPECIES, ([name, scientific, status, description, picture]) => ({
      id: name.toLowerCase().replace(" ", "-"),
      name,
      root: EXPEDITION_ROOT,
      data: { scientific, status, description, picture: toFileRef(`${picture}.svg`) },
    })),
    ...toContentRecords("qzv-entries", ALASKA_PORTS, ([id, name, lat, long, content, picture]) => ({
      id,
      name,
      root: "qzv",
      data: { content, lat, long, region: "Alaska", images: [{ image: toFileRef(`${picture}.svg`) }] },
    })),
  ];
}
