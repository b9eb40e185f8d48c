/*
 * Holds a table of scenes, each under its name as a function that returns a complete SVG document
 * as text, so nothing is drawn until a caller asks for that name. A scene passes its shapes to svg
 * from back to front, since a later shape covers an earlier one. That order matters: in the stones
 * scene the water is painted over the feet of the leaves, then the ripples, then the stones.
 * Leaves and ripples are shared helpers that return fragments.
 */
import { box, disc, glow, line, oval, path, repeat, svg, withOpacity } from "./svg";

/**
 * The leaf is drawn with its foot at the origin and its tip 260 units up. SVG applies the
 * transforms from right to left, so it is scaled and turned about its foot before it moves to x,
 * y. At scale 1.7 it is 442 long, and its veins thicken too.
 */
const leaf = (x: number, y: number, turn: number, scale: number, color: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${path("M0 0q-70 -110 0 -260q70 150 0 260z", color)}${line("M0 0V-230M0 -60l-24 -30M0 -60l24 -30M0 -120l-26 -32M0 -120l26 -32", "#ffffff", 3, { opacity: 0.35 })}</g>`;

/**
 * Rings grow faster sideways than in height, from radii 190 by 34 to 460 by 88, while opacity
 * falls from 0.5 to 0.2.
 */
const ripples = (x: number, y: number, color: string) =>
  repeat(4, (ring) =>
    oval(x, y, 190 + ring * 90, 34 + ring * 18, "none", {
      stroke: color,
      "stroke-width": 4,
      opacity: 0.5 - ring * 0.1,
    }),
  );

/** Quiet things, by name. */
export const SPA: Record<string, () => string> = {
  "spa-stones": () =>
    svg(
      box(0, 0, 1200, 800, "#bcd6d0"),
      glow("calm", "#fdf6e3", 820, 170, 420, 0.9),
      leaf(190, 560, 24, 1.7, "#5f9a83"),
      leaf(270, 590, 52, 1.3, "#7fb39a"),
      leaf(120, 570, -8, 1.5, "#4a8270"),
      box(0, 560, 1200, 240, "#6ba5a6"),
      ripples(620, 650, "#ffffff"),
      oval(620, 640, 190, 52, "#34474f"),
      oval(620, 628, 176, 40, "#4b626b"),
      oval(628, 560, 142, 42, "#5f7a82"),
      oval(628, 550, 130, 32, "#77929a"),
      oval(614, 492, 100, 34, "#42565f"),
      oval(614, 484, 90, 25, "#587079"),
      oval(626, 440, 62, 24, "#8fa9ae"),
      oval(626, 434, 54, 17, "#a9c0c3"),
      path("M600 410q-40 -30 -20 -70q26 20 26 50q4 -40 30 -56q16 30 -2 62q24 -16 46 -6q-20 34 -56 30z", "#f2a0a8"),
    ),
  "spa-candle": () =>
    svg(
      box(0, 0, 1200, 800, "#3d3040"),
      glow("flame", "#ffc873", 600, 330, 460, 0.7),
      box(0, 580, 1200, 220, "#6b4a3f"),
      path("M500 420h200v180q-100 30 -200 0z", "#f6ead9"),
      oval(600, 420, 100, 22, "#fff6e6"),
      line("M600 420v-26", "#2b2a2e", 5),
      path("M600 396q-34 -40 0 -110q34 70 0 110z", "#ffb03c"),
      path("M600 392q-16 -24 0 -64q16 40 0 64z", "#fff1c2"),
      box(210, 530, 230, 40, "#d8c4b6", 18),
      box(200, 566, 250, 44, "#c9b0a1", 18),
      oval(850, 596, 100, 30, "#2f6b6a"),
      path("M750 540h200q0 60 -100 64q-100 -4 -100 -64z", "#3f8482"),
      oval(850, 540, 100, 22, "#d8e9e0"),
      repeat(5, (petal) => oval(800 + petal * 24, 538 + (petal % 2) * 7, 13, 7, "#f2a0a8")),
    ),
  "spa-leaves": () =>
    svg(
      box(0, 0, 1200, 800, "#e9efe0"),
      disc(600, 400, 250, "#f8d9a8"),
      ...[-70, -46, -22, 0, 22, 46, 70].map((turn, index) =>
        leaf(600, 620, turn, 1.6 - Math.abs(turn) / 140, ["#3f7a66", "#5f9a83", "#7fb39a"][index % 3] ?? ""),
      ),
      withOpacity(0.5, ripples(600, 660, "#5f9a83")),
    ),
};
