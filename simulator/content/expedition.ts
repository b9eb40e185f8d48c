import { SHIP } from "../world/brand";
import { addDays, startOfDay } from "../world/days";
import type { World } from "../world/World";
import { type ContentRecord, file, link, records } from "./ContentRecord";

const HOUR_MS = 3_600_000;
const OFFSET_MS = -8 * HOUR_MS;

/** Where last year's expedition went, six hours between two marks. */
const TRACK: [lat: number, long: number][] = [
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
];

const ENTRIES: [day: number, time: string, name: string, author: string, content: string, picture: string][] = [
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
    "Juno Arvid, naturalist",
    "<p>They worked together, a ring of bubbles, then eleven open mouths. Nobody on deck said anything for a minute.</p>",
    "whale",
  ],
  [
    2,
    "10:15",
    "The ice answers",
    "Juno Arvid, naturalist",
    "<p>We switched the engines off in front of the glacier. It cracked, rolled and sent a wave that took five minutes to reach us.</p>",
    "glacier",
  ],
];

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
];

/** What the fleet map tells about an earlier expedition, and the papers of the polar ships. */
export function expeditionRecords({ today }: World): ContentRecord[] {
  const first = addDays(today, -300);
  const voyage = link("voyages/northern-ice", "tundrel");
  const root = "tundrel";
  return [
    {
      id: "iaato",
      name: "Expedition papers",
      root,
      type: "iaato",
      data: {
        active: true,
        documents: [
          { name: "Visitor guidelines", pdf: file("visitor-guidelines.pdf") },
          { name: "Keeping your distance", pdf: file("keeping-your-distance.pdf") },
          { name: "Clean boots, clean pockets", pdf: file("clean-boots.pdf") },
        ],
      },
    },
    { id: "northern-ice", name: "Northern Ice", root, type: "voyages", data: { dateStart: first, ship: SHIP.code } },
    {
      id: "northern-ice-track",
      name: "Track",
      root,
      type: "voyage-positions",
      data: {
        voyage,
        positions: TRACK.map(([lat, long], index) => ({
          timestamp: startOfDay(first) - OFFSET_MS + (17 + index * 6) * HOUR_MS,
          offset: OFFSET_MS,
          lat,
          long,
        })),
      },
    },
    ...records("entries", ENTRIES, ([day, time, name, author, content, picture], index) => ({
      id: `entry-${index + 1}`,
      name,
      root,
      data: { voyage, content, author, date: addDays(first, day), time, picture: file(`${picture}.svg`) },
    })),
    {
      id: "northern-ice-bulletin",
      name: "Before you read on",
      root,
      type: "bulletin",
      data: { voyage, content: "<p>Times are ship time. Whales don't keep any.</p>" },
    },
    ...records("species", SPECIES, ([name, scientific, status, description, picture]) => ({
      id: name.toLowerCase().replace(" ", "-"),
      name,
      root,
      data: { scientific, status, description, picture: file(`${picture}.svg`) },
    })),
    ...records("qzv-entries", ALASKA_PORTS, ([id, name, lat, long, content, picture]) => ({
      id,
      name,
      root: "qzv",
      data: { content, lat, long, region: "Alaska", images: [{ image: file(`${picture}.svg`) }] },
    })),
  ];
}
