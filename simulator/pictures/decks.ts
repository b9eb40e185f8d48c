/*
 * Draws a plan of each deck from a table that lists rooms from bow to stern with their share of
 * the length. drawDeckPlan walks down that list with a running y, inserts the lobbies, and either
 * paints a named room or, for an empty name, has suiteRows fill the stretch with numbered cabins.
 * A running suite number carries on from one such stretch to the next. The shares of a deck must
 * add up to 1 for the last room to end at ROOMS_BOTTOM.
 */
import { box, line, path, repeat, svgText, svgWithSize } from "./svg";

const PLAN_WIDTH = 760;
const PLAN_HEIGHT = 2000;
const ROOMS_TOP = 330;
const ROOMS_BOTTOM = 1880;
const ROOMS_LEFT = 120;
const ROOMS_RIGHT = 640;

/** From bow to stern: a room and its share of the length, or suites. */
const DECK_ROOMS: Record<number, [room: string, share: number][]> = {
  2: [
    ["Halvard Theater", 0.3],
    ["", 0.3],
    ["Medical Center", 0.12],
    ["", 0.28],
  ],
  3: [
    ["Theater Balcony", 0.2],
    ["", 0.24],
    ["The Keel", 0.14],
    ["", 0.16],
    ["Vessary Dining Room", 0.26],
  ],
  4: [
    ["Screening Room", 0.18],
    ["", 0.52],
    ["Selvanto", 0.3],
  ],
  5: [
    ["", 0.24],
    ["Excursion Desk", 0.1],
    ["Atrium", 0.16],
    ["Guest Services", 0.1],
    ["Marrivel Café", 0.14],
    ["Orsanne Table", 0.26],
  ],
  6: [
    ["Art Gallery", 0.2],
    ["Sextant Casino", 0.3],
    ["Harbor Shops", 0.3],
    ["", 0.2],
  ],
  7: [
    ["Digital Studio", 0.12],
    ["", 0.5],
    ["Chart Library", 0.16],
    ["", 0.22],
  ],
  8: [
    ["Observation Bow", 0.14],
    ["", 0.86],
  ],
  9: [
    ["Stillwater Spa", 0.24],
    ["Fitness Center", 0.14],
    ["", 0.62],
  ],
  10: [
    ["", 0.28],
    ["Lido Pool", 0.34],
    ["Brenvale Grill", 0.38],
  ],
  11: [
    ["Kelvo", 0.2],
    ["Lantern Lounge", 0.24],
    ["Sun Deck", 0.56],
  ],
};

const ROOM_COLORS = ["#f6d9a8", "#bfe0dc", "#f3c3b0", "#cfdcb4", "#d9cfe6"];

const SUITE_HEIGHT = 42;
const LOBBY_HEIGHT = 76;

/** Suites on both sides of a corridor, odd numbers to starboard. */
function suiteRows(deck: number, from: number, to: number, first: number) {
  // SUITE_HEIGHT is the least height of a row: as many rows as fit are taken and then stretched to
  // fill the space. A share of 0.16 on deck 3 is about 224 long, which gives 5 rows of nearly 45.
  const rows = Math.floor((to - from) / SUITE_HEIGHT);
  const height = (to - from) / rows;
  return repeat(rows, (row) => {
    const y = from + row * height + 2;
    const number = deck * 1000 + first + row * 2;
    return [ROOMS_LEFT + 8, ROOMS_LEFT + 138, ROOMS_RIGHT - 258, ROOMS_RIGHT - 128]
      .map((x, column) => {
        const isOutside = column === 0 || column === 3;
        // The outer cabins take the plain number and the inner ones 100 more, so the first row of
        // deck 8 reads 8001, 8101, 8102, 8002. The two series stay apart up to 49 rows on a deck.
        const label = number + (column < 2 ? 0 : 1) + (isOutside ? 0 : 100);
        return (
          box(x, y, 120, height - 4, isOutside ? "#ffffff" : "#eef2f3", 5) +
          svgText(String(label), x + 60, y + height / 2 + 5, { size: 17, fill: "#33515f", isPlain: true })
        );
      })
      .join("");
  });
}

const stairs = (y: number) =>
  box(PLAN_WIDTH / 2 - 66, y - 30, 132, 60, "#17364d", 8) +
  line(
    repeat(4, (step) => `M${PLAN_WIDTH / 2 - 50 + step * 12} ${y + 16}v${-8 - step * 8}h12`),
    "#ffffff",
    3.5,
  ) +
  box(PLAN_WIDTH / 2 + 14, y - 18, 36, 36, "#f6dcae", 4) +
  path(`M${PLAN_WIDTH / 2 + 25} ${y - 4}l7 -9l7 9zM${PLAN_WIDTH / 2 + 25} ${y + 4}l7 9l7 -9z`, "#17364d");

/**
 * The right side follows ROOMS_RIGHT, but the left side is fixed at 118, so a change to ROOMS_LEFT
 * needs a change here too.
 */
const HULL_PATH = `M380 62Q600 170 ${ROOMS_RIGHT + 2} 440V1836q0 80 -82 94H200q-82 -14 -82 -94V440Q160 170 380 62z`;

/** A deck from above, the bow up. Stairs and elevators stand behind the first room and before the last. */
const drawDeckPlan = (deck: number) => {
  const rooms = DECK_ROOMS[deck] ?? [];
  // A set, because in a deck of two rooms both positions are 1. Deck 8 thus gets a single lobby,
  // and 1474 instead of 1398 is left for its rooms.
  const lobbyIndexes = new Set([1, rooms.length - 1]);
  const roomsLength = ROOMS_BOTTOM - ROOMS_TOP - lobbyIndexes.size * LOBBY_HEIGHT;
  let y = ROOMS_TOP;
  let suiteNumber = 1;
  const drawnRooms = rooms.map(([room, share], index) => {
    const lobby = lobbyIndexes.has(index) ? stairs(y + LOBBY_HEIGHT / 2) : "";
    // This has to come before from is read, or the room would be painted over its own lobby.
    if (lobby) y += LOBBY_HEIGHT;
    const [from, to] = [y, y + share * roomsLength];
    y = to;
    if (!room) {
      const first = suiteNumber;
      // Must count rows exactly as suiteRows does, or numbers would repeat or skip. On deck 7 the
      // first stretch has 16 rows and uses 32 numbers, so the next starts at 7033.
      suiteNumber += Math.floor((to - from) / SUITE_HEIGHT) * 2;
      return lobby + suiteRows(deck, from, to, first);
    }
    return (
      lobby +
      box(
        ROOMS_LEFT + 8,
        from + 4,
        ROOMS_RIGHT - ROOMS_LEFT - 16,
        to - from - 8,
        ROOM_COLORS[(deck + index) % ROOM_COLORS.length] ?? "",
        16,
      ) +
      svgText(room, PLAN_WIDTH / 2, (from + to) / 2 + 12, { size: 34, fill: "#17364d" })
    );
  });
  // The outline's stroke is centered on the hull path, 13 to each side. The clipped group then
  // paints the hull again and covers the inner half, so rooms meet a clean edge.
  return svgWithSize(
    PLAN_WIDTH,
    PLAN_HEIGHT,
    `<clipPath id="hull"><path d="${HULL_PATH}"/></clipPath>`,
    box(0, 0, PLAN_WIDTH, PLAN_HEIGHT, "#dcecee"),
    repeat(12, (wave) => line(`M${wave % 2 ? 16 : 690} ${150 + wave * 155}q14 -14 28 0t28 0`, "#a9cdd3", 5)),
    path(HULL_PATH, "#f7f4ec", { stroke: "#17364d", "stroke-width": 26 }),
    `<g clip-path="url(#hull)">${path(HULL_PATH, "#f7f4ec")}${drawnRooms.join("")}</g>`,
    svgText(`Deck ${deck}`, PLAN_WIDTH / 2, 250, { size: 64, fill: "#17364d" }),
    path("M380 108l14 32h-28z", "#c8452f"),
    svgText("BOW", PLAN_WIDTH / 2, 168, { size: 18, fill: "#5b7785", spacing: 4, isPlain: true }),
    svgText("STERN", PLAN_WIDTH / 2, 1912, { size: 18, fill: "#5b7785", spacing: 4, isPlain: true }),
  );
};

export const DECK_PLANS = Object.fromEntries(
  Object.keys(DECK_ROOMS).map((deck) => [`deck-${deck}`, () => drawDeckPlan(Number(deck))]),
);
