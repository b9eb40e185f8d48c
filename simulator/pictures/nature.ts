/*
 * Draws sky, land, water and birds as pieces of SVG text that a scene joins from back to front.
 * Shapes that vary take their numbers from a generator made afresh from the seed in each call, so
 * the order of the random calls matters: one more draw shifts whatever follows it. The gradients
 * of sky and sea have fixed ids, so a picture should hold one of each.
 */
import type { Mood } from "./moods";
import {
  box,
  createSeededRandom,
  disc,
  glow,
  gradient,
  line,
  PICTURE_HEIGHT,
  PICTURE_WIDTH,
  type Point,
  path,
  polygon,
  repeat,
} from "./svg";

/**
 * Scenes that leave the horizon out put the foot of their land slightly lower, for example at 480.
 */
const DEFAULT_HORIZON = 470;

export const sky = (mood: Mood, sunX = 820, sunY = 300, sunSize = 46) =>
  gradient("sky", ...mood.sky) +
  box(0, 0, PICTURE_WIDTH, PICTURE_HEIGHT, "url(#sky)") +
  glow("sun", mood.sun, sunX, sunY, sunSize * 6, 0.6) +
  disc(sunX, sunY, sunSize, mood.sun);

/**
 * Each cloud is two flat strokes: at width 200 the second starts 60 further right, 16 lower, and
 * is 160 long.
 */
export function clouds(seed: number, color: string, count = 5, top = 80, bottom = 260) {
  const random = createSeededRandom(seed);
  return repeat(count, () => {
    const [x, y, width] = [random(-50, PICTURE_WIDTH - 100), random(top, bottom), random(140, 320)];
    return line(
      `M${x.toFixed()} ${y.toFixed()}h${width.toFixed()}m${(-width * 0.7).toFixed()} 16h${(width * 0.8).toFixed()}`,
      color,
      13,
      {
        opacity: random(0.25, 0.6).toFixed(2),
      },
    );
  });
}

export function stars(seed: number, count = 90, bottom = 380) {
  const random = createSeededRandom(seed);
  return repeat(count, () =>
    disc(random(0, PICTURE_WIDTH), random(0, bottom), random(0.8, 2.6), "#ffffff", {
      opacity: random(0.3, 1).toFixed(2),
    }),
  );
}

interface MountainRange {
  seed: number;
  /** Where the foot stands, and how high the highest peak rises. */
  foot: number;
  height: number;
  /**
   * One more than this is drawn, so that both edges of the picture have a peak.
   */
  peaks: number;
  color: string;
  /** Share of each peak that is white. */
  snow?: number;
  /**
   * Counts only when snow is above 0.
   */
  snowColor?: string;
}

const interpolate = (a: Point, b: Point, share: number): Point => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
];

/** Mountains with the light from the right. */
export function mountains({ seed, foot, height, peaks, color, snow = 0, snowColor = "#ffffff" }: MountainRange) {
  const random = createSeededRandom(seed);
  const step = PICTURE_WIDTH / peaks;
  const drawnPeaks = Array.from({ length: peaks + 1 }, (_, index) => {
    // With 4 peaks the step is 300, and each top strays up to 90 from its place.
    const top: Point = [index * step + random(-0.3, 0.3) * step, foot - height * random(0.55, 1)];
    // Wide in proportion to its rise, so low and high peaks are about equally steep.
    const reach = (foot - top[1]) * random(1.1, 1.5);
    const left: Point = [top[0] - reach, foot];
    const right: Point = [top[0] + reach * random(0.85, 1.1), foot];
    // A ridge that zigzags down from the top; the side left of it is shaded.
    const spine = [0.2, 0.42, 0.66, 1].map((share, bend): Point => {
      const [x, y] = interpolate(top, [top[0] + reach * 0.12, foot], share);
      return [x + (bend % 2 ? -1 : 1) * reach * 0.09, y];
    });
    // The ragged lower edge of the snow, from the left slope to the right. The share comes to snow
    // * (depth + 0.2): with snow 0.4 the first tooth ends 0.4 of the way down, the fourth 0.26.
    const snowCap = [0.8, 0.5, 0.72, 0.45, 0.85].map((depth, tooth): Point => {
      const y = top[1] + (foot - top[1]) * snow * (depth + 0.2);
      const share = (y - top[1]) / (foot - top[1]);
      return interpolate(interpolate(top, left, share), interpolate(top, right, share), tooth / 4);
    });
    return [
      top[1],
      polygon([left, top, right], color) +
        polygon([left, top, ...spine], "#0b2033", { opacity: 0.16 }) +
        (snow
          ? polygon([top, ...[...snowCap].reverse()], snowColor) +
            polygon([top, ...snowCap.slice(0, 3)], "#34506e", { opacity: 0.2 })
          : ""),
    ] as const;
  });
  // The smallest y is the highest peak; it is painted first, so lower ones stand in front of it.
  return drawnPeaks
    .sort(([a], [b]) => a - b)
    .map(([, peak]) => peak)
    .join("");
}

/** A line of spruces, tip by tip. */
export function spruces(
  seed: number,
  foot: number,
  height: number,
  color: string,
  from = -20,
  to = PICTURE_WIDTH + 20,
  density = 0.34,
) {
  const random = createSeededRandom(seed);
  let d = "";
  // Height and density must be above 0, or x never advances.
  for (let x = from; x < to; x += height * density * random(0.5, 1.2)) {
    const treeHeight = height * random(0.55, 1);
    const treeWidth = treeHeight * 0.2;
    // Three overlapping triangles: for a tree of 100 their tips are 100, 74 and 48 above the foot,
    // each 46 tall and wider than the last.
    const tiers = [0, 0.3, 0.6].map((share) => {
      const [top, reach] = [foot - treeHeight * (1 - share * 0.86), treeWidth * (0.55 + share * 0.75)];
      return `M${x.toFixed()} ${top.toFixed()}l${reach.toFixed()} ${(treeHeight * 0.46).toFixed()}h${(-2 * reach).toFixed()}z`;
    });
    d += tiers.join("");
  }
  return path(d, color) + box(from, foot - 8, to - from, 10, color);
}

/** Water from the horizon down, with the sun's road on it. Near strokes are long and broad. */
export function sea(mood: Mood, { horizon = DEFAULT_HORIZON, sunX = 820, seed = 7, isCalm = false } = {}) {
  const random = createSeededRandom(seed);
  const depth = PICTURE_HEIGHT - horizon;
  const glints = (count: number, bands: number, opacity: number, place: (share: number) => number, reach: number) =>
    repeat(bands, (band) => {
      const d = repeat(Math.round(count / bands), () => {
        // The power crowds strokes toward the horizon: the first of 3 bands covers 0 to 0.21 of
        // the depth, not a third.
        const share = ((band + random()) / bands) ** 1.4;
        const width = (16 + share * reach) * random(0.5, 1.3);
        return `M${(place(share) - width / 2).toFixed()} ${(horizon + 6 + share * depth).toFixed()}h${width.toFixed()}`;
      });
      return line(d, mood.glint, 2 + band * 1.7, { opacity });
    });
  return (
    gradient("sea", ...mood.sea) +
    box(0, horizon, PICTURE_WIDTH, depth, "url(#sea)") +
    glints(30, 3, 0.5, (share) => sunX + random(-1, 1) * (26 + share * 120), 90) +
    glints(isCalm ? 12 : 44, 4, 0.16, () => random(0, PICTURE_WIDTH), 120)
  );
}

export function gulls(seed: number, color = "#ffffff", count = 5, x = 300, y = 190) {
  const random = createSeededRandom(seed);
  return repeat(count, () => {
    const size = random(9, 20);
    return line(
      `M${(x + random(-160, 160)).toFixed()} ${(y + random(-70, 70)).toFixed()}q${(size * 0.6).toFixed()} ${(-size * 0.8).toFixed()} ${size.toFixed()} 0q${(size * 0.4).toFixed()} ${(-size * 0.8).toFixed()} ${size.toFixed()} 0`,
      color,
      3,
    );
  });
}
