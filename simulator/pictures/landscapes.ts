/*
 * Builds scenes as SVG text, one function for each name, so nothing but the aurora is drawn until
 * a caller asks for it. Layers are painted in the order of the arguments to svg: sky first, then
 * distant land, then water, then what floats or stands in front. Where there is a sea it comes
 * after the mountains and hides their feet, which reach a little below the horizon. Sky, land and
 * sea of a scene share one mood. The fixed seeds decide where random shapes fall, so another seed
 * moves them. Coordinates are those of a picture 1200 wide and 800 high.
 */
import { DAWN, DAY, DUSK, MIST, NIGHT } from "./moods";
import { clouds, gulls, mountains, sea, sky, spruces, stars } from "./nature";
import { standingPerson } from "./people";
import { box, group, line, path, polygon, repeat, svg, withOpacity } from "./svg";
import { cathedral, houses, pier, skyline } from "./towns";
import { sailboat, ship, wake } from "./vessels";

/**
 * Five folds, 250 apart and about 360 wide, so neighbors overlap and their faint colors add up.
 * The last starts at 920 and runs off the right edge. Nothing in it varies, so it is built once on
 * loading.
 */
const aurora = repeat(5, (fold) =>
  path(
    `M${-80 + fold * 250} 330q70 -150 150 -190t150 -120l60 30q-60 80 -120 130t-130 170z`,
    fold % 2 ? "#7ff0c0" : "#59c7c9",
    { opacity: 0.2 },
  ),
);

/**
 * The origin is the middle of the waterline, so y says where the ice meets the sea. The white
 * outline comes first and the two shaded faces are painted over it, reusing its corners. At scale
 * 1.5 it is 273 wide and 114 high.
 */
const iceberg = (x: number, y: number, scale: number) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    polygon(
      [
        [-90, 0],
        [-60, -44],
        [-24, -30],
        [10, -76],
        [46, -40],
        [92, 0],
      ],
      "#f2fbfd",
    ),
    polygon(
      [
        [10, -76],
        [46, -40],
        [92, 0],
        [20, 0],
      ],
      "#a9dbe8",
    ),
    polygon(
      [
        [-60, -44],
        [-24, -30],
        [-14, 0],
        [-50, 0],
      ],
      "#c8ebf2",
    ),
  );

/** Ports and waters, by name. */
export const LANDSCAPES: Record<string, () => string> = {
  "ship-dawn": () =>
    svg(
      sky(DAWN, 900, 350, 40),
      clouds(3, "#fff6ea"),
      mountains({ seed: 4, foot: 480, height: 210, peaks: 7, color: DAWN.far, snow: 0.4, snowColor: DAWN.snow }),
      mountains({ seed: 9, foot: 480, height: 110, peaks: 9, color: DAWN.middle }),
      sea(DAWN, { sunX: 900 }),
      wake(250, 545, 640, "#ffffff"),
      ship(270, 545, 1),
      gulls(5, "#ffffff", 4, 260, 240),
    ),
  "ship-dusk": () =>
    svg(
      sky(DUSK, 360, 410, 52),
      clouds(8, "#ffcf9a", 6, 60, 330),
      mountains({ seed: 21, foot: 480, height: 150, peaks: 8, color: DUSK.far }),
      sea(DUSK, { sunX: 360 }),
      wake(430, 560, 620, "#ffcf8a"),
      ship(440, 560, 1.05, { isLit: true }),
    ),
  "ship-night": () =>
    svg(
      sky(NIGHT, 900, 170, 34),
      stars(11, 90, 380),
      mountains({ seed: 6, foot: 480, height: 150, peaks: 8, color: NIGHT.far, snow: 0.3, snowColor: NIGHT.snow }),
      sea(NIGHT, { sunX: 900 }),
      wake(250, 560, 620, "#9fb9d4"),
      ship(270, 560, 1.05, { isLit: true }),
    ),
  "ship-harbor": () =>
    svg(
      sky(DAY, 240, 150, 40),
      clouds(17, "#ffffff"),
      mountains({ seed: 23, foot: 500, height: 170, peaks: 6, color: DAY.far, snow: 0.3 }),
      spruces(9, 500, 58, DAY.middle),
      sea(DAY, { horizon: 490, sunX: 240 }),
      ship(150, 640, 1.45),
      pier(620),
      standingPerson(300, 700, 1.1, 0),
      standingPerson(352, 704, 0.7, 3),
      standingPerson(398, 700, 1.05, 1),
      standingPerson(900, 690, 1.1, 2),
      gulls(3, "#ffffff", 5, 900, 180),
    ),
  "ship-side": () =>
    svg(
      sky(DAY, 1000, 200, 40),
      clouds(6, "#ffffff"),
      sea(DAY, { horizon: 500, sunX: 1000 }),
      wake(150, 560, 860, "#ffffff"),
      ship(140, 560, 1.42),
    ),
  // The mountain is drawn by hand: the snow repeats its two summit points and ends on its slopes,
  // so move both polygons together. City and trees stand at 474 and 476, and the sea, which starts
  // at 470, covers their feet. The ferry has its own origin near the waterline, at 170 590, and
  // its windows are two dashed lines.
  seattle: () =>
    svg(
      sky(DAWN, 1010, 300, 38),
      clouds(14, "#fff6ea", 4),
      polygon(
        [
          [60, 470],
          [330, 170],
          [400, 190],
          [690, 470],
        ],
        "#c4c3d2",
      ),
      polygon(
        [
          [330, 170],
          [400, 190],
          [470, 262],
          [420, 250],
          [392, 300],
          [350, 246],
          [300, 290],
          [262, 246],
        ],
        "#fdf3ea",
      ),
      skyline(5, 474, 520, 1130, 300, "#4a6b84", "#f6dcae"),
      skyline(8, 474, 420, 1210, 150, "#274a62", "#f9d58f"),
      spruces(4, 476, 34, "#23465b", -20, 460),
      sea(DAWN, { sunX: 1010 }),
      // The ferry.
      group(
        "translate(170 590)",
        path("M-10 -22H372q-6 26 -28 26H14q-20 0 -24 -26z", "#2c6b5c"),
        box(10, -54, 340, 34, "#fbf7ee", 6),
        box(60, -82, 240, 30, "#fbf7ee", 6),
        line("M30 -38H334M80 -66H284", "#3f6076", 11, { "stroke-dasharray": "16 9", "stroke-linecap": "butt" }),
        box(160, -112, 40, 32, "#2c6b5c", 4),
      ),
      wake(180, 594, 360, "#ffffff"),
      sailboat(860, 640, 1.1),
    ),
  // The reflection is the same row of houses, flipped and squeezed to half its height: y becomes
  // 890 - y / 2, so the foot at 540 lands at 620 and a point at 412 lands at 684. Seed, foot,
  // from, to and height must stay equal in both calls, or the reflection no longer matches.
  ketchikan: () =>
    svg(
      sky(MIST, 880, 120, 40),
      mountains({ seed: 43, foot: 420, height: 330, peaks: 4, color: MIST.far }),
      spruces(6, 380, 120, MIST.middle),
      spruces(11, 440, 150, "#3b7068"),
      sea(MIST, { horizon: 560, sunX: 600, isCalm: true }),
      houses({ seed: 2, foot: 540, from: -40, to: 1240, height: 128, stilts: 70 }),
      withOpacity(
        0.25,
        group("matrix(1 0 0 -0.5 0 890)", houses({ seed: 2, foot: 540, from: -40, to: 1240, height: 128 })),
      ),
      // Salmon on their way up.
      repeat(5, (fish) =>
        path(`M${300 + fish * 130} ${700 + (fish % 2) * 34}q24 -18 52 0q-28 18 -52 0l-14 -9v18z`, "#d8694e", {
          opacity: 0.75,
        }),
      ),
    ),
  // The far range is higher and has more snow than the near one, which leaves its peaks in sight.
  // Houses and mountains have their foot at 500, ten below the horizon, so the sea must follow
  // them.
  juneau: () =>
    svg(
      sky(DAY, 980, 130, 40),
      clouds(12, "#ffffff"),
      mountains({ seed: 31, foot: 500, height: 330, peaks: 5, color: DAY.far, snow: 0.5 }),
      mountains({ seed: 33, foot: 500, height: 220, peaks: 6, color: DAY.middle, snow: 0.2 }),
      spruces(5, 492, 74, DAY.near),
      houses({ seed: 6, foot: 500, from: 760, to: 1130, height: 44 }),
      sea(DAY, { horizon: 490, sunX: 980 }),
      wake(250, 600, 460, "#ffffff"),
      ship(260, 600, 0.76),
    ),
  // A cone with a flat top, drawn by hand; its snow shares the summit points 860 210 and 930 214.
  // The two rows of houses end at 420 and begin at 720, which leaves the gap where the cathedral
  // stands at 560.
  sitka: () =>
    svg(
      sky(DUSK, 250, 360, 44),
      clouds(15, "#ffcf9a", 5, 60, 280),
      polygon(
        [
          [560, 480],
          [860, 210],
          [930, 214],
          [1220, 480],
        ],
        "#7d6494",
      ),
      polygon(
        [
          [860, 210],
          [930, 214],
          [990, 276],
          [940, 262],
          [900, 300],
          [868, 260],
          [800, 266],
        ],
        "#f6c5ae",
      ),
      spruces(8, 476, 66, "#3a3866"),
      cathedral(560, 500),
      houses({ seed: 4, foot: 500, from: 720, to: 1180, height: 62, isLit: true }),
      houses({ seed: 3, foot: 500, from: -20, to: 420, height: 56, isLit: true }),
      sea(DUSK, { horizon: 496, sunX: 250 }),
      sailboat(300, 600, 1.3, "#f8dfc8"),
      sailboat(470, 560, 0.8, "#f8dfc8"),
      sailboat(930, 640, 1.5, "#f8dfc8"),
    ),
  // The aurora lies over the stars but behind the mountains, which can hide its lower ends. The
  // spruces stop at 400 and start again at 810, just overlapping the skyline between 380 and 820,
  // so no bare shore shows.
  anchorage: () =>
    svg(
      sky(NIGHT, 1060, 140, 24),
      stars(9, 120),
      aurora,
      mountains({ seed: 51, foot: 500, height: 260, peaks: 6, color: NIGHT.far, snow: 0.55, snowColor: "#b9d2e2" }),
      skyline(3, 504, 380, 820, 120, "#10294d", "#ffd98a"),
      spruces(12, 504, 52, "#0b2040", -20, 400),
      spruces(13, 504, 52, "#0b2040", 810, 1220),
      sea(NIGHT, { horizon: 500, sunX: 600 }),
    ),
  // From back to front: the river of ice, its flow lines, the broken wall at its end, and nine
  // cracks 80 apart, the last from 908 to 952, inside the wall's right end at 990. The sea starts
  // at 496 and trims the wall's foot at 500. Icebergs grow as they come nearer: 0.7 at 570, 1.1 at
  // 600, 1.5 at 690. The tiny ship shows how large the ice is.
  glacier: () =>
    svg(
      sky(DAY, 900, 140, 36),
      mountains({ seed: 61, foot: 470, height: 350, peaks: 4, color: "#7fa6b8", snow: 0.45 }),
      polygon(
        [
          [300, 480],
          [470, 240],
          [640, 190],
          [760, 250],
          [950, 480],
        ],
        "#e4f4f8",
      ),
      path(
        "M430 480C480 380 560 300 640 196M560 480C590 390 640 320 690 216M700 480C710 400 730 330 740 240M830 480C800 400 780 330 752 246",
        "none",
        { stroke: "#a5d5e3", "stroke-width": 7 },
      ),
      polygon(
        [
          [240, 500],
          [262, 408],
          [330, 430],
          [380, 390],
          [450, 424],
          [520, 384],
          [600, 420],
          [680, 386],
          [760, 424],
          [840, 392],
          [910, 430],
          [966, 410],
          [990, 500],
        ],
        "#8fd0e2",
      ),
      repeat(9, (crack) =>
        polygon(
          [
            [268 + crack * 80, 500],
            [280 + crack * 80, 424],
            [312 + crack * 80, 430],
            [306 + crack * 80, 500],
          ],
          crack % 2 ? "#5fb4ce" : "#c9edf5",
        ),
      ),
      sea(DAY, { horizon: 496, sunX: 900, isCalm: true }),
      iceberg(240, 600, 1.1),
      iceberg(980, 570, 0.7),
      iceberg(820, 690, 1.5),
      ship(430, 600, 0.3),
    ),
  // Three rows of trees, each nearer, taller and darker. A box in the row's own color fills the
  // ground below it and starts 5 above the foot, so no gap shows. The last row has its foot at
  // 830, below the picture, and needs no box.
  forest: () =>
    svg(
      sky(MIST, 600, 180, 50),
      mountains({ seed: 41, foot: 620, height: 380, peaks: 5, color: MIST.far }),
      spruces(1, 560, 190, MIST.middle),
      box(0, 555, 1200, 245, MIST.middle),
      spruces(7, 690, 300, "#3f736a"),
      box(0, 685, 1200, 115, "#3f736a"),
      spruces(3, 830, 420, MIST.near),
    ),
  // The beam widens from the lamp to beyond the left edge and is painted before the tower, which
  // covers its start. The red bands follow the taper of the tower: its left side goes from 592 at
  // the foot to 606 at the top, so halfway up, at 380, the band starts at 599. Change the tower
  // and the bands must change too.
  lighthouse: () =>
    svg(
      sky(DUSK, 980, 430, 44),
      clouds(18, "#ffcf9a", 5, 60, 300),
      polygon(
        [
          [620, 258],
          [-40, 120],
          [-40, 330],
        ],
        "#ffe9b0",
        { opacity: 0.35 },
      ),
      sea(DUSK, { sunX: 980 }),
      path("M440 560q60 -96 150 -104q150 -10 220 104z", "#1d2147"),
      path("M592 470l14 -180h48l14 180z", "#f6ead9"),
      path("M599 380l4 -50h54l4 50zM594 440l2 -26h68l2 26z", "#c8513a"),
      box(600, 246, 60, 42, "#ffe08a", 4),
      path("M592 248l38 -34l38 34z", "#1d2147"),
      box(590, 286, 80, 9, "#1d2147", 3),
      gulls(6, "#ffe3c4", 4, 820, 200),
    ),
};
