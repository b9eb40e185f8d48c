/*
 * Draws people from simple shapes, with every choice of color and pose worked out from a number,
 * so the same number gives the same person.
 */
import { box, disc, group, line, path } from "./svg";

const SKIN_COLORS = ["#f0c9a4", "#8a5a3c", "#d9a679", "#5c3a28"];
const COAT_COLORS = ["#d8553a", "#1f5d78", "#e9b44c", "#f4efe4", "#3f7a5c", "#7b3f61"];

/**
 * Wraps around, so any whole number from 0 up will do: coat 7 is coat 1.
 */
const pickColor = (colors: string[], index: number) => colors[index % colors.length] ?? "#ffffff";

/** Somebody from afar, 100 tall at scale 1; the number decides who. */
export function standingPerson(x: number, y: number, scale: number, who: number) {
  const coat = pickColor(COAT_COLORS, who);
  // Even numbers raise one arm, odd ones let both hang.
  const arms = who % 2 ? "M-11 -70q-10 12 -8 28M11 -70q9 14 7 28" : "M-11 -70q-9 14 -7 28M11 -70l18 -15";
  return group(
    `translate(${x} ${y}) scale(${scale})`,
    line("M-6 -42V-3M6 -42V-3", "#22384a", 9),
    path("M-14 -38q-4 -40 14 -41q18 1 14 41q-14 5 -28 0z", coat),
    line(arms, coat, 7),
    disc(0, -89, 10, pickColor(SKIN_COLORS, who)),
    path("M-11 -90a11 11 0 0 1 22 0q-11 -6 -22 0z", who % 3 ? "#2f2622" : "#c8452f"),
  );
}

/** The backs of heads in a row, for theaters and cinemas. */
export const audience = (y: number, size: number, color: string, shift = 0) =>
  Array.from({ length: Math.ceil(1200 / (size * 2.3)) + 1 }, (_, index) => {
    // At size 40 heads are 92 apart and 15 are drawn, enough to pass the right edge.
    const x = index * size * 2.3 + shift;
    return disc(x, y, size * 0.62, color) + box(x - size, y + size * 0.55, size * 2, size * 3, color, size * 0.7);
  }).join("");
