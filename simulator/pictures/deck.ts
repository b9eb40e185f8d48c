/*
 * Draws open-air scenes on board. Most are stacked the same way: seaView supplies everything up to
 * the water, railing stands in front of it, and planks lays the deck over the lower part. The deck
 * starts a few units above the foot of the railing, for instance 636 against 640, so it hides the
 * lower ends of the posts; calling them the other way round would show them. Furniture and people
 * follow, placed by hand on the deck.
 */
import { DAWN, DAY, DUSK, type Mood, NIGHT } from "./moods";
import { clouds, gulls, mountains, sea, sky, stars } from "./nature";
import { audience, standingPerson } from "./people";
import { box, disc, glow, group, line, oval, path, polygon, repeat, svg } from "./svg";
import { ship } from "./vessels";

/**
 * The seams fan out from the horizon toward the viewer: they start 52 apart at y and end 190 apart
 * at the lower edge. The middle one, index 6, is vertical at 600, while the first runs from 288 to
 * -540 and is cut off by the picture's edge. The deck fills the rest of the 800 height, so y must
 * be less than that.
 */
const planks = (y: number, color: string) =>
  box(0, y, 1200, 800 - y, color) +
  line(
    repeat(13, (plank) => `M${600 + (plank - 6) * 52} ${y}L${600 + (plank - 6) * 190} 800`),
    "#5f4333",
    3,
    { opacity: 0.45 },
  );

/**
 * Here y is the foot of the posts and the handrail is height above it. With 640 and the default of
 * 130 the handrail is at 510 and the two thin rails at about 559 and 601. The first and last post
 * stand on the picture's edges and are half cut off.
 */
const railing = (y: number, height = 130) =>
  line(`M0 ${y - height}H1200`, "#8a5a3a", 15) +
  line(`M0 ${y - height * 0.62}H1200M0 ${y - height * 0.3}H1200`, "#e9eef0", 5) +
  line(
    repeat(7, (post) => `M${post * 200} ${y - height}V${y}`),
    "#e9eef0",
    9,
  );

/**
 * The origin is at the level of the seat, not the floor: the legs end 62 below it, times the
 * scale. At y 640 and scale 1.5 they touch the deck at 733. The raised back is on the right, and
 * the towel comes last so that it lies on the frame.
 */
const lounger = (x: number, y: number, scale: number, towel: string) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    oval(0, 66, 130, 12, "#000000", { opacity: 0.15 }),
    line("M-96 10v52M92 10v52", "#7a4f35", 9),
    path("M-120 -4h180l70 -84q16 2 18 14l-66 90h-200z", "#a9734c"),
    path("M-108 -12h160l62 -76l16 8l-62 82h-176z", towel),
  );

/**
 * The origin is at the seat, with the chair's legs reaching 120 below and the hat 212 above, both
 * times the scale. At y 660 and scale 1.2 the legs end at 804, just beyond the picture. The hat
 * has to follow the head, because it covers the top of it.
 */
const seatedPerson = (x: number, y: number, scale: number, color: string, hat: string) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    line("M-70 120L-40 -60M70 120L40 -60", "#7a4f35", 13),
    path("M-58 40L-48 -120q48 -20 96 0L58 40z", color),
    line("M-52 -40H52M-55 0H55", "#ffffff", 5, { opacity: 0.35 }),
    disc(0, -150, 30, "#c98f66"),
    oval(0, -162, 62, 12, hat),
    path("M-34 -164q0 -46 34 -48t34 48z", hat),
  );

/**
 * Sun, clouds and mountains all hang off the horizon, so one number moves the entire view. With
 * 440 the sun is at 290 and the mountains stand at 448, where the sea painted afterward hides
 * their foot. Stars replace clouds when the mood is the NIGHT object itself; the test compares
 * identity, so a copy with equal colors would get clouds.
 */
const seaView = (mood: Mood, seed: number, horizon: number, sunX = 780) =>
  sky(mood, sunX, horizon - 150, 46) +
  (mood === NIGHT ? stars(seed) : clouds(seed, mood.glint, 5, 50, horizon - 160)) +
  mountains({ seed, foot: horizon + 8, height: 130, peaks: 8, color: mood.far, snow: 0.3, snowColor: mood.snow }) +
  sea(mood, { horizon, sunX });

/** Outdoors on board, by name. */
export const DECK: Record<string, () => string> = {
  "deck-chairs": () =>
    svg(
      seaView(DUSK, 101, 440, 600),
      railing(640),
      planks(636, "#a9734c"),
      seatedPerson(430, 660, 1.2, "#2f6b7a", "#f4e9d3"),
      seatedPerson(770, 660, 1.2, "#d8553a", "#e3a943"),
    ),
  // The roof polygon and the pale line under it share the edge from 0, 150 to 1200, 60. The boat's
  // two hangers end at 120 and 104, where that edge is at 120 and about 101, so tilting the roof
  // means adjusting them. The photo-package offer refers to this scene by name.
  promenade: () =>
    svg(
      seaView(DAWN, 102, 420, 860),
      railing(620),
      planks(612, "#b98362"),
      polygon(
        [
          [0, 0],
          [1200, 0],
          [1200, 60],
          [0, 150],
        ],
        "#f6f1e6",
      ),
      line("M0 150L1200 60", "#cfd6d6", 8),
      path("M360 160q130 70 330 -22l-20 66q-150 66 -290 20z", "#e8743b"),
      line("M400 150v-30M650 130v-26", "#8b98a0", 7),
      standingPerson(470, 730, 2.6, 1),
      standingPerson(566, 736, 2.5, 0),
      standingPerson(900, 690, 1.7, 4),
      gulls(8, "#ffffff", 3, 930, 250),
    ),
  // The hole of the swim ring is an oval in the color of the water, so both fills must change
  // together. The parasol's pole is drawn before its canopy, which hides the top end, and the
  // canopy runs 10 past the right edge.
  pool: () =>
    svg(
      seaView(DAY, 103, 300, 950),
      railing(400, 90),
      planks(396, "#d3a47b"),
      path("M300 520h600q90 4 130 90t-60 130H230q-110 -30 -70 -120t140 -100z", "#f6f1e6"),
      path("M316 540h568q70 4 104 76t-60 104H252q-84 -26 -50 -98t114 -82z", "#37a9bd"),
      line(
        "M330 600q40 -18 80 0t80 0M640 570q40 -18 80 0t80 0M560 670q40 -18 80 0t80 0M300 676q40 -18 80 0",
        "#bff0ef",
        7,
      ),
      disc(700, 634, 20, "#8a5a3c"),
      path("M674 664q26 -26 54 0z", "#d8553a"),
      oval(480, 640, 56, 22, "#f3c04a"),
      oval(480, 638, 26, 9, "#37a9bd"),
      lounger(160, 470, 0.9, "#e8743b"),
      lounger(1010, 470, 0.9, "#2f6b7a"),
      line("M1090 500V290", "#f6f1e6", 9),
      path("M970 330q30 -90 120 -94q90 4 120 94q-30 -22 -60 0q-30 -22 -60 0q-30 -22 -60 0q-30 -22 -60 0z", "#d8553a"),
    ),
  "outdoor-film": () =>
    svg(
      seaView(NIGHT, 104, 430, 1040),
      glow("film", "#cfe9ff", 600, 270, 470, 0.5),
      box(250, 90, 700, 360, "#0c1424", 10),
      box(268, 106, 664, 328, "#f3c9a0"),
      polygon(
        [
          [268, 434],
          [268, 350],
          [420, 260],
          [560, 360],
          [700, 230],
          [932, 380],
          [932, 434],
        ],
        "#a6506a",
      ),
      disc(780, 190, 34, "#fff3d0"),
      standingPerson(540, 430, 1.6, 0),
      standingPerson(600, 430, 1.6, 3),
      planks(520, "#2a2f46"),
      audience(620, 42, "#141b30"),
      audience(712, 56, "#0a0f1f", -50),
    ),
  // The quay is painted after the ship and hides any part of the hull below 640. The two climbing
  // figures are placed between the edges of the ramp: at x 300 these are at about 612 and 662 and
  // the figure is at 640; at x 400 they are at about 569 and 614 and it is at 596. Moving the ramp
  // strands them.
  gangway: () =>
    svg(
      sky(DAY, 200, 130, 38),
      clouds(31, "#ffffff"),
      ship(330, 640, 2.5),
      box(0, 640, 1200, 160, "#9aa7a6"),
      box(0, 640, 1200, 12, "#6f7d7d"),
      polygon(
        [
          [120, 690],
          [560, 500],
          [600, 516],
          [190, 716],
        ],
        "#e9eef0",
      ),
      line("M120 640L560 450M150 690v-60M260 642v-58M370 594v-58M480 548v-58", "#c49a4a", 7),
      standingPerson(300, 640, 1.05, 0),
      standingPerson(400, 596, 0.98, 4),
      standingPerson(150, 770, 1.9, 1),
      box(196, 716, 44, 56, "#d8553a", 6),
      line("M206 716v-26h24v26", "#33464f", 5),
      standingPerson(820, 770, 1.9, 5),
      standingPerson(880, 770, 1.3, 2),
    ),
  // The middle figure is lower and larger than the two at its sides, which brings it forward. Mat
  // and shirt colors are picked by index, so another position needs another color in both lists,
  // or it gets an empty one.
  yoga: () =>
    svg(
      seaView(DAWN, 105, 430, 600),
      railing(590, 100),
      planks(586, "#c08e68"),
      ...[300, 600, 900].map((x, index) =>
        group(
          `translate(${x} ${index === 1 ? 720 : 690}) scale(${index === 1 ? 1.35 : 1.1})`,
          box(-90, -6, 180, 16, ["#3f8482", "#d8553a", "#e3a943"][index] ?? "", 6),
          path("M-72 -6q20 -34 72 -34t72 34z", "#22384a"),
          path("M-22 -34q-6 -72 22 -76q28 4 22 76z", ["#e9b44c", "#1f5d78", "#a9574f"][index] ?? ""),
          line("M-16 -98Q-36 -150 -2 -180M16 -98Q36 -150 2 -180", "#c98f66", 11),
          disc(0, -128, 17, "#c98f66"),
          path("M-18 -130a18 18 0 0 1 36 0q-18 -8 -36 0z", "#2f2622"),
        ),
      ),
    ),
  "spa-terrace": () =>
    svg(
      seaView(DAY, 106, 380, 880),
      railing(530, 90),
      planks(526, "#c9a27d"),
      lounger(360, 640, 1.5, "#fbf7ee"),
      lounger(860, 640, 1.5, "#fbf7ee"),
      box(560, 640, 110, 16, "#8a5a3a", 5),
      line("M576 656v70M654 656v70", "#8a5a3a", 8),
      path("M592 584h44q0 52 -22 56q-22 -4 -22 -56z", "#9ccfa0"),
      line("M626 590l18 -44", "#d8553a", 5),
      path(
        "M60 720q-10 -140 30 -240q10 120 4 240zM90 720q20 -150 80 -200q-10 130 -60 200zM40 720q-50 -90 -60 -170q70 60 80 170z",
        "#4f8a68",
      ),
      box(30, 700, 90, 90, "#e9dcc6", 10),
    ),
};
