/*
 * Draws vessels from the side as fragments of SVG text. Each vessel is written in its own
 * coordinates around a local origin, then one group scales it and moves that origin to x, y, so
 * stroke widths and details scale with it. Parts are listed from back to front, and reordering
 * them changes what is hidden. The wake is separate: it uses the picture's coordinates, so its
 * caller must match its position and length to the ship.
 */
import { box, disc, group, line, path, repeat, withOpacity } from "./svg";

/**
 * Shared by the ship's hull and funnel and by the sailboat's hull, so a change here recolors both
 * vessels.
 */
const HULL_COLOR = "#17364d";
const WHITE = "#fbf7ee";
/**
 * Used for the lines between decks by day; a lit ship has its own darker tone.
 */
const SHADE = "#d9dde0";
const GLASS_COLOR = "#3f6076";
const GOLD = "#d9a441";

interface ShipOptions {
  /** After sunset every window is lit. */
  isLit?: boolean;
}

/** One of the line's ships from the side: 640 long at scale 1, its waterline at y. */
export function ship(x: number, y: number, scale: number, { isLit = false }: ShipOptions = {}) {
  const glassColor = isLit ? "#ffd77e" : GLASS_COLOR;
  // Lit walls turn greyer, which lets the yellow windows stand out. Hull, lifeboats and gold trim
  // keep their colors.
  const wallColor = isLit ? "#c9ccd8" : WHITE;
  // A whole row of windows is one dashed line whose stroke width is the window height. With "12 5"
  // from 164, panes start at 164, 181 and 198. Butt ends are needed: round caps would add 3 units
  // at both ends of a dash and close the gap of 5. The level is the middle of the panes, so -149
  // with width 6 covers -152 to -146.
  const windowRow = (from: number, to: number, level: number, dash: string, width = 6) =>
    line(`M${from} ${level}H${to}`, glassColor, width, { "stroke-dasharray": dash, "stroke-linecap": "butt" });
  // Zero is the waterline and everything above it is negative, with the bow on the right. At scale
  // 0.5 the ship is about 320 long and its top deck reaches 79 above y. Walls come before deck
  // lines, windows and lifeboats, which would otherwise be painted over. The lowest deck ends at
  // -56, where the hull begins, so the two must move together.
  return group(
    `translate(${x} ${y}) scale(${scale})`,
    // Decks, from the top down.
    box(150, -158, 250, 18, wallColor, 4),
    path("M96 -140H470q14 0 22 14H92z", wallColor),
    path("M70 -126H500q12 0 20 14H66z", wallColor),
    path("M54 -112H528q10 0 18 16H50z", wallColor),
    path("M40 -96H548q10 0 18 18H36z", wallColor),
    path("M22 -78H566l18 22H14z", wallColor),
    path("M150 -140H470M96 -126H492M70 -112H520M54 -96H546M36 -78H566", "none", {
      stroke: isLit ? "#8f97ad" : SHADE,
      "stroke-width": 2.5,
    }),
    windowRow(164, 386, -149, "12 5"),
    windowRow(110, 440, -133, "9 5"),
    windowRow(84, 478, -119, "9 5"),
    windowRow(66, 500, -104, "9 5"),
    windowRow(52, 530, -87, "9 5", 7),
    // The bridge.
    path("M448 -140h26q12 0 18 12h-44z", isLit ? "#ffe9b4" : "#2a4a60"),
    // Lifeboats.
    repeat(9, (index) => box(86 + index * 46, -73, 34, 11, "#e8743b", 5) + box(90 + index * 46, -77, 26, 5, WHITE, 2)),
    // Funnel, mast and domes.
    path("M226 -158l-18 -50h58l10 50z", HULL_COLOR),
    path("M219 -178l-5 -14h54l3 14z", GOLD),
    line("M376 -158l6 -40l6 40M374 -176h16M370 -196h24", isLit ? "#9aa3bb" : "#7c8d99", 3.5),
    disc(330, -164, 9, wallColor),
    disc(356, -162, 7, wallColor),
    // Hull.
    path("M6 -56H590l52 -16q-14 44 -46 72H18q-14 -24 -12 -56z", HULL_COLOR),
    path("M12 -12H606l-10 12H18z", "#a23b33"),
    line("M10 -46H616", GOLD, 3, { "stroke-linecap": "butt" }),
    windowRow(60, 560, -32, "5 13", 5),
  );
}

/** What the water keeps of a ship. */
export const wake = (x: number, y: number, length: number, color: string) =>
  withOpacity(
    0.5,
    repeat(6, (index) =>
      line(
        `M${x + index * 9 - 20} ${y + 8 + index * 9}h${Math.max(length - index * length * 0.15, 20).toFixed()}`,
        color,
        4,
      ),
    ),
  );

/**
 * y is the top edge of the hull, which hangs 14 units below it at scale 1. The color applies to
 * both sails, and the rear one is slightly see-through.
 */
export const sailboat = (x: number, y: number, scale: number, color = WHITE) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    path("M-34 0h70l-12 14h-46z", HULL_COLOR),
    path("M2 -6V-92q44 40 34 86z", color),
    path("M-4 -6V-78q-30 34 -26 72z", color, { opacity: 0.85 }),
  );

/** A double kayak and its crew. */
export const kayak = (x: number, y: number, scale: number, color: string) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    path("M-120 0q60 -20 120 -18q60 -2 120 18q-60 16 -120 16q-60 0 -120 -16z", color),
    line("M-104 2q104 16 208 0", WHITE, 3, { opacity: 0.6 }),
    ...[-40, 34].map(
      (seat) =>
        path(`M${seat - 15} -12q2 -38 15 -38q13 0 15 38z`, "#1f4258") +
        path(`M${seat - 13} -16q1 -26 13 -28q12 2 13 28z`, "#f0b33f") +
        disc(seat, -60, 11, "#8a5a3c") +
        path(`M${seat - 12} -62a12 12 0 0 1 24 0z`, "#c8452f") +
        line(`M${seat - 52} -6L${seat + 52} -52`, "#5b3a24", 4) +
        line(`M${seat - 60} -2l14 -7M${seat + 46} -49l14 -7`, WHITE, 9),
    ),
  );

/**
 * The origin lies just above the bottom of the body, not on the water: the floats reach down to
 * 52, so at scale 0.5 they end 26 below y. The struts come first so that the floats hide their
 * lower ends. The nose points right, with the propeller as a faint upright line at 130.
 */
export const floatplane = (x: number, y: number, scale: number) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    line("M-70 36L-40 4M30 36L20 4M-10 36L-20 4", "#8b98a0", 6),
    path("M-130 40q-10 -12 6 -14H110q26 4 34 14q-20 12 -60 12H-90q-30 0 -40 -12z", "#e9ecec"),
    path(
      "M-170 -34q-2 -10 10 -10l90 6q20 -22 70 -22q60 0 84 22q30 4 40 20q-10 20 -60 22h-120q-60 -6 -114 -38z",
      "#d7472f",
    ),
    path("M-150 -42l-24 -46h26l40 44z", "#d7472f"),
    path("M-160 -20q110 30 282 8q-14 14 -52 16h-120q-50 -4 -110 -24z", WHITE),
    path("M-52 -40q12 -14 34 -16v18zM-10 -57h34v20h-34zM32 -56q26 2 42 18l-42 2z", "#9fd0e0"),
    box(-120, -78, 250, 13, "#f3b23c", 6),
    line("M-40 -66l10 22M54 -66l-8 24", "#8b98a0", 4),
    line("M130 -50v64", "#4a5962", 5, { opacity: 0.6 }),
  );
