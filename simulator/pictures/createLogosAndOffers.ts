/*
 * Builds pictures that contain lettering, from three tables keyed by short names. The exported
 * function prefixes those keys with "logo-" or "offer-" and pairs each with a function that draws
 * on demand. An offer also needs a background picture, which it gets by name through the drawScene
 * function handed in by the caller. That call happens when the offer is drawn and not when the
 * table is built.
 */
import { disc, group, line, path, repeat, svgText, svgWithSize } from "./svg";

const INK = "#17364d";
const GOLD = "#b8862f";

/**
 * Emblems are drawn around 0, 0, and drawLogo enlarges them by 1.1 and moves them to 300, 60. They
 * have to stay small to clear both the upper edge and the name: the highest point here, -42 in
 * brenvale, ends up at about 14. Keys must match those in LOGOS, since an emblem without a name
 * there is not drawn.
 */
const EMBLEMS: Record<string, string> = {
  main: line("M-24 -20V26M-34 -20v16q0 10 10 10t10 -10v-16M22 -20V26M22 -20q16 10 0 28", GOLD, 5),
  selvanto: line("M-34 0q17 -22 34 0t34 0M-34 16q17 -22 34 0t34 0M-34 -16q17 -22 34 0t34 0", GOLD, 5),
  kelvo: path("M-38 2q30 -32 62 0l16 -16v32l-16 -16q-32 32 -62 0z", GOLD) + disc(-20, -2, 3.5, "#ffffff"),
  brenvale: path("M0 30q-34 -6 -26 -36q12 6 12 -2q-2 -22 18 -34q-2 22 14 32q10 6 8 20q-4 18 -26 20z", GOLD),
  orsanne: line("M-30 -14H30L18 26H-18zM-14 -14q14 -26 28 0", GOLD, 5),
  marrivel: line(
    "M-26 -8H18v18q0 18 -18 18h-8q-18 0 -18 -18zM18 -2q18 0 16 12t-16 10M-12 -18q-6 -8 0 -14M6 -18q-6 -8 0 -14",
    GOLD,
    5,
  ),
  skerry: line("M-22 -18H22L16 26H-16zM4 -18L14 -38M-18 2q9 -8 18 0t18 0", GOLD, 5),
  lantern: line("M-16 -16h32l6 40h-44zM0 -16v-14M-8 -30H8M0 0v12", GOLD, 5),
  keel: line("M-32 -12q6 34 32 34t32 -34zM0 -12v-22", GOLD, 5),
};

const LOGOS: Record<string, [name: string, line: string]> = {
  main: ["VESSARY", "DINING ROOM"],
  selvanto: ["SELVANTO", "CUCINA"],
  kelvo: ["KELVO", "SEA & SMOKE"],
  brenvale: ["BRENVALE", "GRILL"],
  orsanne: ["ORSANNE", "TABLE"],
  marrivel: ["MARRIVEL", "CAFÉ"],
  skerry: ["SKERRY", "BAR"],
  lantern: ["LANTERN", "LOUNGE"],
  keel: ["THE KEEL", "GIN & TONIC"],
};

const drawLogo = (key: string) => {
  const [name, below] = LOGOS[key] ?? ["", ""];
  // Both texts sit right of the middle, 300, by about half their letter spacing: 6 for a spacing
  // of 12 and 3 for 7. A new spacing calls for a new x.
  return svgWithSize(
    600,
    260,
    group("translate(300 60) scale(1.1)", EMBLEMS[key] ?? ""),
    svgText(name, 306, 166, { size: 66, fill: INK, spacing: 12 }),
    line("M190 196H240M360 196H410", GOLD, 2),
    svgText(below, 303, 226, { size: 21, fill: GOLD, spacing: 7, isPlain: true }),
  );
};

/** Picture, the color of its panel, headline in lines, and what it says below. */
const OFFERS: Record<string, [scene: string, panel: string, headline: string[], below: string]> = {
  "photo-package": ["promenade", "#123448", ["All your photos,", "one price"], "Every picture of the voyage, $199"],
  "wine-week": ["wine-red", "#5a1a2b", ["Five bottles", "for the price", "of four"], "Choose now, open when you like"],
  "spa-port-day": ["spa-stones", "#1f5450", ["While they're", "all ashore"], "Port-day prices at the spa, 20% less"],
  "internet-early": ["wifi", "#14556d", ["Wave from", "anywhere"], "Internet plans, 15% less before you sail"],
  "dinner-duo": ["bow-restaurant", "#232a54", ["Two dinners,", "one window"], "Kelvo and Brenvale Grill, $69"],
  "norway-summer": ["glacier", "#17364d", ["The sun forgets", "to set"], "Fjords next summer, from $1,290"],
};

/**
 * The scene, 1200 by 800, shrinks to 900 by 600 and fills the right side from x 600 on. The
 * panel's wavy edge swings between 660 and 720, so it covers the scene's left edge along the whole
 * height. The white line repeats the same curve and has to change with it.
 */
const drawOffer = (key: string, drawScene: (name: string) => string) => {
  const [scene = "", panel = "", headline = [], below = ""] = OFFERS[key] ?? [];
  // Longer headlines start higher, so the block stays roughly centered. Two lines give 220, with
  // baselines at 250 and 334 and the small text at 428; three give 180 and 472. A fifth line would
  // push the small text to 560, past the waves at 540.
  const top = 300 - headline.length * 40;
  return svgWithSize(
    1500,
    600,
    group("translate(600 0) scale(0.75)", drawScene(scene)),
    path("M0 0H690q60 150 0 300t0 300H0z", panel),
    line("M690 0q60 150 0 300t0 300", "#ffffff", 10),
    ...headline.map((text, index) =>
      svgText(text, 80, top + 30 + index * 84, { size: 74, fill: "#ffffff", anchor: "start" }),
    ),
    svgText(below, 82, top + 40 + headline.length * 84, { size: 30, fill: "#f6dcae", anchor: "start", isPlain: true }),
    repeat(3, (wave) => line(`M${82 + wave * 40} 540q10 -14 20 0t20 0`, "#f6dcae", 4)),
  );
};

/** Pictures that carry words: the signs of restaurants and bars, and offers. */
export const createLogosAndOffers = (drawScene: (name: string) => string): Record<string, () => string> => ({
  ...Object.fromEntries(Object.keys(LOGOS).map((key) => [`logo-${key}`, () => drawLogo(key)])),
  ...Object.fromEntries(Object.keys(OFFERS).map((key) => [`offer-${key}`, () => drawOffer(key, drawScene)])),
});
