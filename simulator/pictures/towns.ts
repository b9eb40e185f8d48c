/*
 * Builds shore scenery as fragments of SVG text, for a caller to place inside a picture. Rows of
 * houses and towers are laid from left to right, each building taking its size from a seeded
 * generator, so the same arguments give the same row. Adding or reordering a random call changes
 * the buildings after it. The church and the pier have fixed shapes, shifted by their arguments.
 * Since y grows downwards, heights are subtracted from the foot.
 */
import { box, createSeededRandom, disc, line, path, polygon, repeat } from "./svg";

const FACADE_COLORS = ["#c8513a", "#e3a943", "#3f7a86", "#f1e8d6", "#6d8f5e", "#a9574f", "#2f5a73"];

interface Row {
  seed: number;
  foot: number;
  from: number;
  /**
   * The row stops once a house would start here or beyond, so the last house may reach past it.
   */
  to: number;
  /** Mean height of a front. */
  height: number;
  /** Length of the stilts below them. */
  stilts?: number;
  isLit?: boolean;
}

/** Wooden houses side by side, gables to the water. */
export function houses({ seed, foot, from, to, height, stilts = 0, isLit = false }: Row) {
  const random = createSeededRandom(seed);
  let row = "";
  // The header does not advance x, because the step depends on the width drawn for that house.
  for (let x = from, index = 0; x < to; index += 1) {
    const buildingWidth = height * random(0.8, 1.25);
    const buildingHeight = height * random(0.75, 1.2);
    // Starting at the seed gives rows different first colors, and neighbors always differ. Seed 5
    // and index 3 give 8 % 7 = 1, the second color. The seed must be a whole number, not negative.
    const facadeColor = FACADE_COLORS[(index + seed) % FACADE_COLORS.length] ?? "";
    const top = foot - buildingHeight;
    const windowColor = isLit ? "#ffdf90" : "#26414f";
    // About one window per 42 units: a front 126 wide gets 3, centered at 21, 63 and 105. A narrow
    // front still gets 2.
    const windowCount = Math.max(2, Math.round(buildingWidth / 42));
    // Stilts come first and windows last, so that each layer covers the one before. The four posts
    // spread evenly between 8 units inside either wall.
    row +=
      (stilts
        ? line(
            repeat(4, (post) => `M${(x + 8 + (post * (buildingWidth - 16)) / 3).toFixed()} ${foot}v${stilts}`),
            "#4a3a30",
            6,
          )
        : "") +
      box(x, top, buildingWidth, buildingHeight, facadeColor) +
      box(x, top, buildingWidth * 0.16, buildingHeight, "#0d2130", 0, { opacity: 0.14 }) +
      polygon(
        [
          [x - 8, top + 2],
          [x + buildingWidth / 2, top - buildingWidth * 0.38],
          [x + buildingWidth + 8, top + 2],
        ],
        "#33464f",
      ) +
      repeat(
        windowCount,
        (pane) =>
          box(
            x + ((pane + 0.5) * buildingWidth) / windowCount - 9,
            top + buildingHeight * 0.2,
            18,
            24,
            windowColor,
            2,
          ) +
          box(x + ((pane + 0.5) * buildingWidth) / windowCount - 9, top + buildingHeight * 0.6, 18, 24, windowColor, 2),
      );
    // Eaves stick out 8 units on both sides, so with a gap of 5 neighboring roofs overlap in width
    // by 11.
    x += buildingWidth + 5;
  }
  // The deck is added last to cover the joint between houses and stilts. It runs from 14 before
  // the row's start to 46 past its nominal end.
  return row + (stilts ? box(from - 14, foot - 3, to - from + 60, 9, "#6b5445") : "");
}

/** Towers of a city by the water. */
export function skyline(
  seed: number,
  foot: number,
  from: number,
  to: number,
  height: number,
  color: string,
  windowColor: string,
) {
  const random = createSeededRandom(seed);
  let towers = "";
  for (let x = from; x < to; ) {
    const buildingWidth = random(38, 78);
    // 1 at the center of the skyline and 0 at its ends, so towers rise towards the middle. From 0
    // to 1000, a tower centered at 250 gets 0.5 and so 0.65 of the height before the random
    // factor. A last tower that overhangs the end falls slightly below 0.
    const middle = 1 - Math.abs((x + buildingWidth / 2 - (from + to) / 2) / ((to - from) / 2));
    const buildingHeight = height * (0.3 + 0.7 * middle) * random(0.6, 1);
    const top = foot - buildingHeight;
    // Each column of windows is one dashed line, with 7 lit and 9 dark. The wall goes 4 units
    // below the foot, and about four towers in ten get a pointed roof.
    towers +=
      (random() > 0.6
        ? polygon(
            [
              [x, top],
              [x + buildingWidth * 0.5, top - 26],
              [x + buildingWidth, top],
            ],
            color,
          )
        : "") +
      box(x, top, buildingWidth, buildingHeight + 4, color) +
      line(
        repeat(
          Math.floor(buildingWidth / 15),
          (column) => `M${(x + 10 + column * 15).toFixed()} ${(top + 14).toFixed()}V${foot - 10}`,
        ),
        windowColor,
        5,
        {
          "stroke-dasharray": "7 9",
          "stroke-linecap": "butt",
          opacity: 0.65,
        },
      );
    // A negative gap lets towers overlap by up to 4. Widths of at least 38 keep x moving forward.
    x += buildingWidth + random(-4, 10);
  }
  return towers;
}

/** A wooden church with a dome like an onion. */
export const cathedral = (x: number, foot: number) =>
  box(x - 70, foot - 90, 190, 90, "#e9ecea") +
  polygon(
    [
      [x - 84, foot - 88],
      [x + 25, foot - 140],
      [x + 134, foot - 88],
    ],
    "#4b7f74",
  ) +
  box(x - 96, foot - 170, 66, 170, "#f6f6f0") +
  box(x - 96, foot - 170, 16, 170, "#0d2130", 0, { opacity: 0.1 }) +
  path(`M${x - 96} ${foot - 168}q-8 -34 33 -78q41 44 33 78z`, "#3f7f72") +
  line(`M${x - 63} ${foot - 246}v-34M${x - 73} ${foot - 268}h20`, "#d9a441", 4) +
  disc(x - 63, foot - 130, 11, "#8fb7c9") +
  repeat(4, (pane) => box(x - 14 + pane * 32, foot - 62, 13, 34, "#7aa6ba", 6));

/** Planks that lead away from us. */
export const pier = (y: number) =>
  polygon(
    [
      [0, y + 60],
      [1200, y],
      [1200, 800],
      [0, 800],
    ],
    "#8a6f5a",
  ) +
  line(
    repeat(7, (plank) => `M0 ${y + 100 + plank * 46}L1200 ${y + 34 + plank * 52}`),
    "#5f4a3b",
    3,
    { opacity: 0.5 },
  ) +
  repeat(
    3,
    (post) =>
      box(130 + post * 430, y - 20 - post * 8, 34, 74, "#4b5a63", 12) +
      box(122 + post * 430, y - 28 - post * 8, 50, 18, "#5e7079", 9),
  );
