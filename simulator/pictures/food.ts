/*
 * Draws dishes, drinks and bottles, most of them on a tabletop seen from above. A typical entry
 * lays down the table, a plate or cup and the cutlery, and then builds up the food, with garnish
 * last because later shapes cover earlier ones. Loose items such as herbs, berries and crumbs are
 * spread by scatter, which takes a seed in place of true chance. The bottles share one function
 * and differ by colors and by a switch for sparkling wine.
 */
import { box, createSeededRandom, disc, group, line, oval, path, repeat, svg } from "./svg";

const LINEN = "#e9ddc8";
const WOOD = "#a9774f";
const SLATE = "#35505c";

/**
 * Fills the entire canvas with an opaque color, so it has to be the first shape of a picture. The
 * nine faint lines are 92 apart, from 40 to 776.
 */
const tabletop = (color: string) =>
  box(0, 0, 1200, 800, color) +
  line(
    repeat(9, (board) => `M0 ${40 + board * 92}H1200`),
    "#000000",
    2,
    { opacity: color === WOOD ? 0.18 : 0.05 },
  );

/** A plate from above. */
const plate = (rim = "#ffffff", size = 320, x = 600, y = 400) =>
  oval(x + 12, y + 20, size, size, "#000000", { opacity: 0.14 }) +
  disc(x, y, size, rim) +
  disc(x, y, size * 0.74, "#000000", { opacity: 0.05 }) +
  disc(x, y, size * 0.72, rim);

/**
 * Here x is the distance from the middle of the picture, not a position. With 420 the fork is at
 * 180 and the knife at 1020, clear of a plate of radius 320, which spans 280 to 920. A value below
 * 320 would lay them on the plate, as they are drawn after it.
 */
const cutlery = (x: number) =>
  line(`M${600 - x} 250v300M${600 + x} 250v300`, "#c4ccd0", 13) +
  line(`M${584 - x} 250v70M${600 - x} 240v80M${616 - x} 250v70`, "#c4ccd0", 7) +
  path(`M${600 + x} 240q34 60 6 150h-12z`, "#c4ccd0");

/**
 * One segment is drawn pointing up and repeated in steps of 45 degrees about the center of the
 * slice. All its measures are fractions of r: the segment reaches 0.78r and the pale flesh 0.84r,
 * so a thin ring stays free at any size. For r 56 that is about 44 inside 47.
 */
const lemonSlice = (x: number, y: number, r: number) =>
  disc(x, y, r, "#f2c230") +
  disc(x, y, r * 0.84, "#fbf0b4") +
  repeat(8, (wedge) =>
    group(
      `rotate(${wedge * 45} ${x} ${y})`,
      path(`M${x} ${y - r * 0.1}l${-r * 0.22} ${-r * 0.6}q${r * 0.22} ${-r * 0.16} ${r * 0.44} 0z`, "#f6d75a"),
    ),
  );

/**
 * The sprig grows upward from x, y, which is the lower end of the stem, and turn leans it
 * clockwise around that point. Five pairs of leaves sit 16 apart, and each leaf is tilted by 24
 * degrees about its own center so that the outer tips point up.
 */
const herb = (x: number, y: number, turn: number, scale = 1) =>
  group(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    line("M0 0V-90", "#4f7a45", 4),
    repeat(
      5,
      (leaf) =>
        oval(-13, -20 - leaf * 16, 14, 6.5, "#6da05a", { transform: `rotate(24 -13 ${-20 - leaf * 16})` }) +
        oval(13, -20 - leaf * 16, 14, 6.5, "#5a8c4b", { transform: `rotate(-24 13 ${-20 - leaf * 16})` }),
    ),
  );

const scatter = (
  seed: number,
  count: number,
  x: number,
  y: number,
  reach: number,
  draw: (x: number, y: number, index: number) => string,
) => {
  // A new generator for each call keeps the scatters independent: changing one seed or count
  // leaves the others in the picture alone. Each item uses two numbers, so a higher count adds
  // items without moving the earlier ones.
  const random = createSeededRandom(seed);
  return repeat(count, (index) => {
    // The square root spreads the items evenly over the disc. A drawn value of 0.25 becomes half
    // the reach, and the inner half of the radius holds just a quarter of the area. Without the
    // root, half of the items would crowd into that quarter.
    const [turn, away] = [random(0, Math.PI * 2), Math.sqrt(random()) * reach];
    return draw(x + Math.cos(turn) * away, y + Math.sin(turn) * away, index);
  });
};

/** A cup from above with what is in it. */
const cup = (saucer: string, drink: string, foam = "", r = 150) =>
  oval(612, 420, 270, 270, "#000000", { opacity: 0.14 }) +
  disc(600, 400, 270, saucer) +
  disc(600, 400, 190, "#000000", { opacity: 0.06 }) +
  box(740, 372, 120, 56, saucer, 28) +
  disc(600, 400, r + 22, "#ffffff") +
  disc(600, 400, r, drink) +
  foam;

/**
 * Sets a bottle beside a filled glass, both from the side. The switch for sparkling wine lengthens
 * the sleeve on the neck from 74 to 150 and swaps the round bowl for a flute with bubbles. Both
 * glasses are centered on 790 and end at 544, just below the top of the shared stem at 540, so a
 * new shape has to keep to those two values. The bubbles follow the wine, starting at 392, below
 * its surface at 370.
 */
const drawWineBottle = (glass: string, wine: string, label: string, backdrop: string, isSparkling = false) =>
  svg(
    box(0, 0, 1200, 800, backdrop),
    disc(600, 380, 330, "#ffffff", { opacity: 0.18 }),
    box(0, 640, 1200, 160, "#000000", 0, { opacity: 0.12 }),
    oval(520, 722, 130, 18, "#000000", { opacity: 0.18 }),
    path(
      "M484 90h72v150q0 50 44 92q24 24 24 70v290q0 26 -26 26H442q-26 0 -26 -26V402q0 -46 24 -70q44 -42 44 -92z",
      glass,
    ),
    path("M440 410q0 -40 30 -66l20 -26V700H440z", "#ffffff", { opacity: 0.14 }),
    box(478, 80, 84, isSparkling ? 150 : 74, isSparkling ? "#d9a441" : "#8f3d3a", 8),
    box(416, 440, 208, 170, "#f8f1e1"),
    line("M450 490h140M470 520h100", label, 9),
    path("M462 580q29 -34 58 0t58 0", "none", { stroke: label, "stroke-width": 6 }),
    oval(790, 722, 74, 12, "#000000", { opacity: 0.16 }),
    line("M790 540V712", "#ffffff", 9, { opacity: 0.85 }),
    oval(790, 716, 62, 10, "#ffffff", { opacity: 0.85 }),
    isSparkling
      ? path("M752 300h76l-8 190q-6 52 -30 54q-24 -2 -30 -54z", "#ffffff", { opacity: 0.4 })
      : path("M714 330h152q10 200 -76 214q-86 -14 -76 -214z", "#ffffff", { opacity: 0.4 }),
    isSparkling
      ? path("M755 370h70l-6 124q-6 42 -29 44q-23 -2 -29 -44z", wine) +
          repeat(9, (bubble) => disc(774 + (bubble % 3) * 16, 392 + bubble * 14, 4, "#ffffff"))
      : path("M717 420h146q-6 108 -73 116q-67 -8 -73 -116z", wine),
  );

/**
 * Sixteen leaves cycle through three greens, and each is turned 47 degrees further than the one
 * before, about its own center. Rounding the pivot keeps the text short and shifts it by half a
 * unit at most.
 */
const greens = (seed: number, x: number, y: number, reach: number) =>
  scatter(seed, 16, x, y, reach, (cx, cy, leaf) =>
    oval(cx, cy, 30, 13, ["#6da05a", "#4f8a4b", "#8fbf6a"][leaf % 3] ?? "", {
      transform: `rotate(${leaf * 47} ${cx.toFixed()} ${cy.toFixed()})`,
    }),
  );

/** From the galley, by name. */
export const FOOD: Record<string, () => string> = {
  // The dark band repeats the fillet's upper outline and comes after the pale stripes, so it trims
  // their upper ends: the stripe at x 650 starts at 276 but shows from about 286. Changing the
  // fillet's curve means changing the band's first two curves as well.
  salmon: () =>
    svg(
      tabletop(SLATE),
      plate("#f4efe6"),
      cutlery(420),
      greens(3, 500, 480, 90),
      path("M420 380q50 -120 230 -120q130 10 160 90q-30 110 -190 120q-150 0 -200 -90z", "#ee8564"),
      line("M500 330q20 60 10 120M570 290q30 80 16 172M650 276q30 80 16 180M724 296q20 60 10 130", "#f9c2a6", 11),
      path("M420 380q50 -120 230 -120q130 10 160 90q-30 -60 -160 -64q-170 0 -230 94z", "#c9573a"),
      lemonSlice(760, 490, 56),
      herb(640, 380, 62, 1.3),
    ),
  // A lighter shape inside the darker one leaves a seared rim. The second set of grill marks
  // crosses the first at half strength, so the first reads as the stronger one.
  steak: () =>
    svg(
      tabletop("#4b2f26"),
      plate("#2e2a2c"),
      cutlery(420),
      path(
        "M420 350q70 -120 200 -90q60 14 110 -10q80 0 76 90q-10 120 -130 140q-60 6 -110 40q-120 20 -150 -60q-14 -60 4 -110z",
        "#7a3e2a",
      ),
      path(
        "M450 366q60 -84 168 -66q70 14 126 -10q40 6 34 60q-14 80 -112 94q-70 8 -120 40q-70 8 -96 -36q-14 -40 0 -82z",
        "#96503a",
      ),
      line("M486 330l90 130M560 306l90 120M640 300l70 96", "#3d1e15", 15),
      line("M560 470l120 -130M620 470l100 -110", "#3d1e15", 11, { opacity: 0.5 }),
      herb(790, 560, -30, 1.5),
      box(690, 480, 46, 40, "#f9e5a0", 8),
      disc(470, 560, 26, "#d8553a"),
      disc(520, 584, 24, "#c8452f"),
      disc(430, 520, 22, "#e06a4a"),
    ),
  // The tangle is made by arithmetic and not by the seeded generator. Each strand is a larger oval
  // than the last, its center shifted by -18 to 18 through remainders of 5 and turned 43 degrees
  // further. Strand 1 is centered on 600, 409 and the last measures 160 by 134, well within the
  // plate. Tomatoes and cheese come later to lie on top.
  pasta: () =>
    svg(
      tabletop("#cfdccb"),
      plate("#ffffff"),
      cutlery(420),
      repeat(26, (strand) =>
        oval(
          600 + ((strand * 7) % 5) * 9 - 18,
          400 + ((strand * 3) % 5) * 9 - 18,
          50 + strand * 4.4,
          34 + strand * 4,
          "none",
          {
            stroke: ["#f1c864", "#e4b44a", "#f7d98a"][strand % 3],
            "stroke-width": 13,
            transform: `rotate(${strand * 43} 600 400)`,
          },
        ),
      ),
      scatter(5, 9, 600, 400, 130, (x, y) => disc(x, y, 21, "#cf4330") + disc(x - 6, y - 7, 6, "#f29c86")),
      herb(610, 430, 10, 1.1),
      scatter(8, 40, 600, 400, 150, (x, y) => disc(x, y, 3.5, "#fffbe6")),
    ),
  // The darker underside ends with the same two curves as the egg itself, so the two shapes share
  // their lower outline and must be edited together.
  omelette: () =>
    svg(
      tabletop(LINEN),
      plate("#dfe9ea"),
      cutlery(420),
      path("M400 420q20 -140 200 -150q190 10 210 140q-60 70 -210 74q-150 -6 -200 -64z", "#f4c544"),
      path("M400 420q60 50 200 50t210 -60q-60 70 -210 74q-150 -6 -200 -64z", "#dda52c"),
      scatter(9, 22, 600, 370, 130, (x, y) => line(`M${x.toFixed()} ${y.toFixed()}l12 8`, "#5a8c4b", 5)),
      greens(11, 600, 540, 70),
    ),
  // The slice consists of a top and a front side 46 high that meet along the edge from 430, 470 to
  // 770, 490. Both paths contain those points, and a gap opens if just one of them is moved.
  dessert: () =>
    svg(
      tabletop("#e6c9c3"),
      plate("#ffffff"),
      path("M430 470L770 300q40 90 0 190z", "#e9b765"),
      path("M430 470L770 490v46L440 506z", "#c98a3e"),
      line("M500 440l250 -100M540 446l226 -60M590 456l180 -20", "#b96a3a", 14),
      scatter(12, 5, 480, 320, 50, (x, y) => disc(x, y, 20, "#8f2f4a") + disc(x - 5, y - 6, 5, "#d98aa0")),
      disc(700, 240, 58, "#fdf6e6"),
      disc(684, 226, 20, "#ffffff"),
      herb(730, 230, 40, 0.6),
      line("M390 560q210 70 420 0", "#8f2f4a", 8),
    ),
  // The hole in the board is a disc in the tablecloth's color, so it has to use the same constant
  // as the tabletop. Each of the three slices is 30 further right and 20 higher than the one
  // before and covers part of it, with crust and crumb drawn in pairs to keep every slice whole.
  bread: () =>
    svg(
      tabletop(LINEN),
      box(200, 190, 800, 440, "#8a5d3d", 40),
      box(200, 180, 800, 430, WOOD, 40),
      disc(940, 400, 17, LINEN),
      path("M270 410q10 -170 240 -170t240 170q-10 130 -240 130t-240 -130z", "#b9713a"),
      path("M300 396q20 -130 210 -130t210 130q-40 -90 -210 -90t-210 90z", "#d99a55"),
      line("M380 330q40 60 20 140M480 296q40 90 20 200M580 300q40 80 20 180M670 340q20 50 10 110", "#f6e3c0", 17),
      repeat(
        3,
        (slice) =>
          path(`M${770 + slice * 30} ${480 - slice * 20}q-10 -120 60 -130q70 10 60 130z`, "#c98a4b") +
          path(`M${784 + slice * 30} ${470 - slice * 20}q-6 -96 46 -104q52 8 46 104z`, "#f6e3c0"),
      ),
      line("M230 690l190 -26", "#c4ccd0", 16),
      line("M420 664l90 -12", "#6b4a36", 22),
    ),
  // The swirl is one stroke of joined arcs with radii 30, 66, 100 and 134. The last three are
  // exact half circles, each moving sideways by twice its radius, so they all end at the height of
  // the center. Neighboring turns are 68 apart on either side, which leaves dough visible between
  // strokes of 24.
  bun: () =>
    svg(
      tabletop("#cbb79c"),
      plate("#3f6f78", 290),
      disc(600, 400, 172, "#b5713f"),
      path("M600 400m0 -30a30 30 0 1 1 -30 30a66 66 0 0 1 132 0a100 100 0 0 1 -200 0a134 134 0 0 1 268 0", "none", {
        stroke: "#e9b874",
        "stroke-width": 24,
      }),
      scatter(14, 46, 600, 400, 160, (x, y) => box(x, y, 9, 9, "#ffffff", 2)),
    ),
  // The toppings are spread so that they stay within the filling, whose radius is 240. Flakes
  // reach 220 plus their own 13, and the berries, spread around a point about 78 off center, come
  // to roughly 201. Larger pieces or a wider reach would spill over the rim.
  oats: () =>
    svg(
      tabletop(LINEN),
      disc(612, 424, 280, "#000000", { opacity: 0.14 }),
      disc(600, 400, 280, "#5d8f9c"),
      disc(600, 400, 240, "#f4ead6"),
      scatter(15, 60, 600, 400, 220, (x, y, grain) =>
        oval(x, y, 13, 8, "#dcc59b", { transform: `rotate(${grain * 31} ${x.toFixed()} ${y.toFixed()})` }),
      ),
      scatter(16, 17, 540, 350, 100, (x, y) => disc(x, y, 23, "#3f4f86") + disc(x - 6, y - 6, 6, "#8d9cc9")),
      scatter(17, 9, 690, 480, 74, (x, y) => oval(x, y, 24, 11, "#b5713f")),
      herb(620, 440, 80, 0.7),
    ),
  // The surface of the juice is an oval of radius 123, half the width of the liquid's upper edge,
  // 246, so the two join without a step. The straw begins at that surface and is painted after it.
  juice: () =>
    svg(
      tabletop("#f0d9a8"),
      path("M470 190h260l-26 430q-4 34 -40 34H536q-36 0 -40 -34z", "#ffffff", { opacity: 0.5 }),
      path("M477 270h246l-20 340q-4 26 -34 26H531q-30 0 -34 -26z", "#f59a23"),
      oval(600, 270, 123, 15, "#fbbf5a"),
      line("M650 270l50 -150", "#d8553a", 13),
      disc(330, 560, 96, "#ee8a1d"),
      disc(330, 560, 80, "#fbd08a"),
      repeat(8, (wedge) => group(`rotate(${wedge * 45} 330 560)`, path("M330 550l-17 -56q17 -15 34 0z", "#f59a23"))),
      disc(880, 580, 100, "#ee8a1d"),
      disc(848, 548, 22, "#fbbf5a"),
    ),
  // The cream has a radius of 100 in a cup of 112, which leaves a dark ring of coffee around it.
  // Both discs are joined into one string because cup takes its topping as a single argument.
  espresso: () =>
    svg(
      tabletop("#5a4034"),
      cup("#f4efe6", "#3a1f12", disc(600, 400, 100, "#a86a35") + disc(570, 376, 40, "#c98f52", { opacity: 0.7 }), 112),
      box(280, 560, 60, 60, "#f4e4c8", 8),
      line("M900 600l-120 60", "#c4ccd0", 13),
    ),
  // The lines across the foam have the color of the drink and look like gaps in it, so both colors
  // must agree. The sheet is turned by 8 degrees, but its lines of print are not inside that turn:
  // they are drawn at a slope of 25 in 180, close to 8 degrees, and need adjusting if the sheet is
  // turned further.
  coffee: () =>
    svg(
      tabletop("#b98f6c"),
      cup(
        "#2f6b7a",
        "#8a5530",
        path("M600 500q-90 -60 -90 -120q0 -50 44 -50q34 0 46 36q12 -36 46 -36q44 0 44 50q0 60 -90 120z", "#f8e8cf") +
          line("M600 480V380M600 440l-40 -44M600 440l40 -44", "#8a5530", 8),
      ),
      path("M150 130h250v330H150z", "#f4efe6", { transform: "rotate(-8 270 290)" }),
      line("M180 190l180 -25M186 232l170 -24M192 270l80 -11M196 304l80 -11M200 340l80 -11", "#8d969a", 8),
    ),
  // The topping argument holds a pale highlight here. The string starts inside the drink, crosses
  // the rim, and ends at 840, 360, on the upper edge of the tag.
  tea: () =>
    svg(
      tabletop("#d7dfcc"),
      cup("#ffffff", "#c9803a", oval(560, 360, 34, 16, "#f0b878", { opacity: 0.8 })),
      line("M690 320q120 -60 150 40", "#ffffff", 5),
      box(810, 360, 70, 60, "#4f8a68", 6),
      lemonSlice(330, 590, 62),
    ),
  // Slices alternate between two tones and sit 112 apart while each is about 116 wide at its foot,
  // so every one laps over the last. The shine is drawn together with its slice; in a pass of its
  // own it would also lie on top of neighbors.
  toast: () =>
    svg(
      tabletop(SLATE),
      box(250, 220, 700, 380, WOOD, 30),
      path("M330 330q10 -60 80 -60h380q70 0 80 60v150q-10 60 -80 60H410q-70 0 -80 -60z", "#8a5530"),
      path("M350 340q10 -50 70 -50h360q60 0 70 50v130q-10 50 -70 50H420q-60 0 -70 -50z", "#f3e8d6"),
      repeat(
        4,
        (fold) =>
          path(
            `M${370 + fold * 112} 480q-10 -120 66 -150q76 30 50 160q-60 24 -116 -10z`,
            fold % 2 ? "#f0906c" : "#ea7a58",
          ) + line(`M${400 + fold * 112} 460q6 -60 40 -100`, "#f9c2a6", 7),
      ),
      herb(560, 470, 70),
      herb(760, 440, 40),
      lemonSlice(880, 560, 50),
    ),
  // The swirl is an open path, so it has no fill and gets round ends. The croutons are placed by
  // their upper left corner, yet even at full reach their far corner is about 213 from the center,
  // inside the soup's radius of 220.
  soup: () =>
    svg(
      tabletop(LINEN),
      disc(612, 424, 290, "#000000", { opacity: 0.14 }),
      disc(600, 400, 290, "#ffffff"),
      disc(600, 400, 220, "#d9632c"),
      path("M480 380q60 -90 150 -40t60 110t-130 20t30 -90", "none", {
        stroke: "#fdeed6",
        "stroke-width": 17,
        "stroke-linecap": "round",
      }),
      greens(19, 640, 460, 40),
      scatter(20, 7, 540, 450, 90, (x, y) => box(x, y, 32, 32, "#c98a4b", 6)),
    ),
  // Seen from the side, so it paints its own backdrop and a table edge at 640 in place of the
  // tabletop. Bowl, stem and foot are a single translucent path. The drink begins at 420 on the
  // left, where the glass is at about 416, and the lighter band at its top comes after it.
  cocktail: () =>
    svg(
      box(0, 0, 1200, 800, "#17324a"),
      disc(600, 360, 320, "#e9a24b", { opacity: 0.25 }),
      box(0, 640, 1200, 160, "#5f3a2a"),
      oval(600, 712, 120, 16, "#000000", { opacity: 0.3 }),
      path("M380 220h440L616 460v220h60q20 6 20 22H504q0 -16 20 -22h60V460z", "#ffffff", { opacity: 0.35 }),
      path("M420 262h360L600 470z", "#f08a4b"),
      path("M420 262h360l-30 36H450z", "#f8b06a"),
      lemonSlice(790, 220, 62),
      line("M700 300L520 130", "#f4efe6", 7),
      disc(640, 242, 19, "#b8303f"),
      disc(606, 210, 19, "#b8303f"),
    ),
  "wine-red": () => drawWineBottle("#24382c", "#7d1f33", "#7d1f33", "#d9b9a6"),
  "wine-white": () => drawWineBottle("#7c8f52", "#f2e08f", "#5a6b3a", "#cfdccb"),
  "wine-rose": () => drawWineBottle("#e79a92", "#f3a9a0", "#b8505a", "#f2ddd0"),
  "wine-sparkling": () => drawWineBottle("#2d4a3a", "#f6e3a0", "#a9822f", "#c9d3dc", true),
};
