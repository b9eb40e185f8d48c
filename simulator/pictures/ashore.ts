/*
 * Draws the pictures of outings as SVG text, on a canvas 1200 wide and 800 high except for the
 * small round seal. Each entry is a function without arguments, so a picture costs nothing until
 * its name is looked up and called. Within a scene the shapes are listed from back to front,
 * usually sky, mountains, water and then the near things, because in SVG a later shape covers an
 * earlier one. Reordering arguments therefore changes what is hidden. The two helpers at the top
 * serve the otter and market scenes, while people, vessels and landscape come from the sibling
 * modules.
 */
import { DAWN, DAY, DUSK, MIST } from "./moods";
import { clouds, gulls, mountains, sea, sky, spruces } from "./nature";
import { standingPerson } from "./people";
import { box, disc, group, line, oval, path, polygon, repeat, svg, svgWithSize, withOpacity } from "./svg";
import { floatplane, kayak, sailboat } from "./vessels";

/**
 * The animal is drawn around its own origin and then scaled before it is moved, so x and y stay
 * the place of that origin at any size. At 520, 560 with scale 1.5 the head, centered on -156,
 * -26, lands at 286, 521. The body comes first and the paws last, so that the paws lie on the
 * belly.
 */
const otter = (x: number, y: number, scale: number) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    path("M-190 20q-10 -46 70 -56q150 -18 260 6q40 10 60 34q-40 34 -190 34q-150 4 -200 -18z", "#6b4a36"),
    path("M-110 0q110 -32 240 0q-90 26 -150 24q-60 0 -90 -24z", "#9b7355"),
    disc(-156, -26, 50, "#7d5a43"),
    oval(-162, -16, 30, 24, "#c9a687"),
    disc(-176, -38, 5.5, "#1c1512"),
    disc(-146, -42, 5.5, "#1c1512"),
    oval(-164, -24, 9, 6.5, "#1c1512"),
    line("M-188 -14l-26 -4M-188 -8l-24 6M-138 -14l26 -4M-138 -8l24 6", "#f3e3d0", 2),
    path("M-60 -26q26 -34 44 -18q10 14 -14 30zM-4 -28q24 -32 42 -16q10 14 -14 28z", "#5a3d2c"),
    path("M180 6q34 -40 56 -26q6 22 -30 40zM196 18q44 -12 54 8q-10 20 -50 10z", "#5a3d2c"),
  );

/**
 * Here x is the left edge of the counter, and all else hangs off it: four crates 72 apart, two
 * posts and six awning strips 54 apart. Strips are 64 wide at the lower edge, so neighbors overlap
 * by 10 and the awning spans x - 12 to x + 322. Stalls need at least 334 between their x values to
 * stay apart. Fruit lies in a row of four with three above: piece 5 goes to column 1, 13 higher.
 * Colors repeat by remainder, so lists of any length above zero work.
 */
const marketStall = (x: number, colors: string[], fruit: string[]) =>
  box(x, 520, 300, 150, "#8a6a4f") +
  repeat(
    4,
    (crate) =>
      box(x + 10 + crate * 72, 488, 66, 46, "#b08a63", 4) +
      repeat(7, (piece) =>
        disc(
          x + 20 + crate * 72 + (piece % 4) * 15,
          488 - Math.floor(piece / 4) * 13,
          9.5,
          fruit[crate % fruit.length] ?? "",
        ),
      ),
  ) +
  line(`M${x + 8} 330v200M${x + 292} 330v200`, "#5f4a3b", 8) +
  repeat(6, (strip) =>
    path(`M${x - 12 + strip * 54} 330l10 -70h54v70q-2 24 -29 24t-35 -24z`, colors[strip % colors.length] ?? ""),
  );

/** What guests do on land, by name. */
export const ASHORE: Record<string, () => string> = {
  // The mountains get a foot of 450 while the horizon lies at 436, and the sea is painted after
  // them, so the water covers their base and leaves no gap. The nearer kayak is both lower in the
  // picture and larger, 1.5 against 0.85.
  kayaks: () =>
    svg(
      sky(MIST, 760, 190, 44),
      mountains({ seed: 71, foot: 450, height: 250, peaks: 5, color: MIST.far, snow: 0.25, snowColor: MIST.snow }),
      spruces(14, 440, 120, MIST.middle, -20, 480),
      spruces(15, 446, 150, MIST.near, 850, 1240),
      sea(MIST, { horizon: 436, sunX: 760 }),
      kayak(430, 640, 1.5, "#e4572e"),
      kayak(880, 550, 0.85, "#f0b33f"),
      gulls(9, "#ffffff", 4, 420, 200),
    ),
  // The reflection is the same plane drawn through a matrix that turns y into 1100 - 0.7y, which
  // flips it and flattens it. Its origin at 620 comes out at 666, and the mirror line, where y
  // stays put, is near 647. It is painted before the real plane, which covers the overlap. Both
  // calls need the same three numbers, or plane and reflection drift apart.
  floatplane: () =>
    svg(
      sky(DAY, 250, 140, 38),
      clouds(21, "#ffffff"),
      mountains({ seed: 73, foot: 520, height: 400, peaks: 4, color: DAY.middle, snow: 0.35 }),
      spruces(16, 520, 90, DAY.near),
      sea(DAY, { horizon: 512, sunX: 250, isCalm: true }),
      withOpacity(0.2, group("matrix(1 0 0 -0.7 0 1100)", floatplane(620, 620, 1.6))),
      floatplane(620, 620, 1.6),
    ),
  boardwalk: () =>
    svg(
      sky(MIST, 600, 170, 46),
      spruces(17, 470, 260, MIST.middle),
      spruces(18, 540, 330, "#3f736a", -20, 420),
      spruces(19, 540, 330, "#3f736a", 800, 1240),
      path("M0 520H1200V800H0z", "#7f9d84"),
      path("M0 560q300 -30 460 0T1200 540V800H0z", "#5f8573"),
      polygon(
        [
          [548, 516],
          [652, 516],
          [900, 800],
          [300, 800],
        ],
        "#b58f6a",
      ),
      line(
        repeat(10, (plank) => `M${542 - plank ** 1.65 * 5.6} ${524 + plank ** 1.6 * 7}H${658 + plank ** 1.65 * 5.6}`),
        "#7f5f45",
        4,
      ),
      line("M540 470L250 720M660 470L950 720M544 516v-46M656 516v-46M400 646v-60M800 646v-60", "#6b5140", 9),
      standingPerson(585, 610, 0.95, 1),
      standingPerson(628, 604, 0.9, 0),
      standingPerson(560, 566, 0.6, 4),
    ),
  // The rider is placed by hand on the cable. The curve passes y 275 at its middle, x 600, and the
  // group's origin at 590, 282 puts the trolley box between 274 and 288, right on it. Bending the
  // cable means moving the group too. The post comes last so that it covers the cable where they
  // cross.
  zipline: () =>
    svg(
      sky(MIST, 930, 150, 44),
      mountains({ seed: 75, foot: 560, height: 360, peaks: 4, color: MIST.far }),
      spruces(20, 640, 230, MIST.middle),
      box(0, 634, 1200, 166, MIST.middle),
      spruces(22, 830, 330, MIST.near),
      line("M-20 190Q600 330 1220 250", "#33464f", 6),
      group(
        "translate(590 282)",
        line("M0 0V70", "#22303a", 5),
        box(-16, -8, 32, 14, "#d9a441", 5),
        path("M-24 70q24 -16 48 0l8 64h-60z", "#d8553a"),
        line("M-8 130l44 26l30 34M8 130l52 14l36 26", "#22384a", 17),
        line("M-16 86L-4 12M16 86L6 12", "#d8553a", 12),
        disc(0, 52, 18, "#d9a679"),
        path("M-21 50a21 21 0 0 1 42 0z", "#f3b23c"),
      ),
      path("M1060 800V236h34V800z", "#5f4a3b"),
    ),
  // The cabin hangs from a straight cable that is at about y 375 where x is 640. The group starts
  // at 386 and its top bar sits 8 higher, at 378, so the bar touches the cable. The passengers
  // follow the windows and the stripe, since they would vanish behind them otherwise.
  tram: () =>
    svg(
      sky(DAY, 260, 140, 38),
      clouds(25, "#ffffff"),
      mountains({ seed: 77, foot: 620, height: 480, peaks: 3, color: DAY.middle, snow: 0.25 }),
      sea(DAY, { horizon: 600, sunX: 260, isCalm: true }),
      spruces(23, 790, 170, DAY.near, -20, 520),
      line("M-20 700L1220 90", "#33464f", 7),
      group(
        "translate(640 386)",
        line("M-30 -8h60M0 0V46", "#22303a", 9),
        box(-108, 44, 216, 150, "#c8452f", 22),
        box(-92, 64, 84, 66, "#cfe9ef", 8),
        box(8, 64, 84, 66, "#cfe9ef", 8),
        box(-108, 146, 216, 14, "#f6ead9"),
        standingPerson(-52, 130, 0.55, 2),
        standingPerson(40, 130, 0.55, 5),
        standingPerson(66, 130, 0.5, 0),
      ),
    ),
  // The tail is drawn with the water line at y 0 of its group, and the pale oval comes last to
  // cover the flat cut where it meets the sea. Drops are spread evenly from -96 to 96 and step
  // through three heights by remainder: drop 4 is at 32, -38, which the group turns into 518, 583
  // in the picture.
  whale: () =>
    svg(
      sky(DUSK, 800, 380, 56),
      clouds(27, "#ffcf9a", 5, 60, 280),
      mountains({ seed: 79, foot: 480, height: 170, peaks: 7, color: DUSK.far, snow: 0.25, snowColor: DUSK.snow }),
      sea(DUSK, { sunX: 800 }),
      group(
        "translate(470 640) scale(1.5)",
        path(
          "M-26 0q12 -70 4 -128q-60 -4 -116 -54q70 -22 108 12q16 12 20 26q6 -16 22 -28q40 -32 108 -6q-56 46 -112 50q-10 58 6 128z",
          "#1a2048",
        ),
        path("M-8 -4q8 -60 2 -122q8 62 20 122z", "#3a3c70"),
        repeat(7, (drop) => disc(-96 + drop * 32, -60 + (drop % 3) * 22, 3.4, "#ffdca0")),
        oval(2, 4, 86, 9, "#ffdca0", { opacity: 0.5 }),
      ),
    ),
  // Distance is suggested by size and height together: the second otter has scale 0.7 instead of
  // 1.5 and sits 120 higher. As in the kayak scene, the sea starts 10 above the foot of the
  // mountains and hides it.
  otters: () =>
    svg(
      sky(DAWN, 950, 160, 36),
      mountains({ seed: 81, foot: 330, height: 150, peaks: 7, color: DAWN.far }),
      sea(DAWN, { horizon: 320, sunX: 950, isCalm: true }),
      line("M90 740q120 -60 240 0t260 0M620 760q140 -60 270 0t260 -10", "#4f6b3f", 16, { opacity: 0.7 }),
      otter(520, 560, 1.5),
      otter(930, 440, 0.7),
    ),
  // The trunk and branches are one path with no fill and a thick stroke, because a filled path
  // would close each open branch into a solid shape. The bird is layered over it: body, wing, then
  // the white head over the shoulders, and finally the tail over the lower end of the body.
  eagle: () =>
    svg(
      sky(DAY, 300, 160, 44),
      clouds(29, "#ffffff"),
      mountains({ seed: 83, foot: 820, height: 420, peaks: 4, color: DAY.far, snow: 0.3 }),
      spruces(24, 850, 260, DAY.middle),
      path("M610 800V380l-90 60M610 520l100 -40M610 620l-130 -26M610 700l140 -30", "none", {
        stroke: "#4a3a30",
        "stroke-width": 24,
      }),
      path("M560 392q-50 -150 60 -186q90 20 74 160q-14 70 -60 104z", "#4b362a"),
      path("M584 380q-20 -90 22 -140q30 60 16 190z", "#37261d"),
      path("M604 214q0 -62 54 -60q44 8 38 56q-44 26 -92 4z", "#ffffff"),
      path("M690 176q34 2 32 30q-20 -12 -34 -6z", "#f3b23c"),
      disc(668, 178, 6, "#1c1512"),
      path("M604 440l34 4l16 58h-46z", "#ffffff"),
    ),
  // The wall starts at 240 and covers any sky below it, which leaves a strip of daylight along the
  // top. The floor starts at 650 while the counters reach down to 670, so the stalls stand on the
  // floor and not on its edge. Lamp cords begin at 262, the lower edge of the beam, and end at
  // 306, inside the disc of the lamp, whose top is at 301.
  market: () =>
    svg(
      box(0, 0, 1200, 800, "#f3dfc0"),
      sky(DAWN, 980, 200, 40),
      box(0, 240, 1200, 560, "#c9a27d"),
      box(0, 240, 1200, 22, "#7a5a43"),
      repeat(
        5,
        (lamp) => line(`M${130 + lamp * 235} 262v44`, "#4a3a30", 4) + disc(130 + lamp * 235, 318, 17, "#ffe19a"),
      ),
      box(0, 650, 1200, 150, "#8d7260"),
      marketStall(110, ["#c8513a", "#fbf3e4"], ["#e8743b", "#7aa04c", "#f3c04a", "#c23b43"]),
      marketStall(470, ["#2f6b7a", "#fbf3e4"], ["#e08a74", "#9db8c6", "#e08a74", "#d9e3e6"]),
      marketStall(830, ["#d9a441", "#fbf3e4"], ["#9c4f86", "#f0b7c4", "#f3c04a", "#f6f0e2"]),
      standingPerson(400, 740, 1.9, 1),
      standingPerson(780, 752, 2, 3),
      standingPerson(850, 744, 1.2, 5),
    ),
  // Everything on the table is turned as one group by 4 degrees about the middle of the canvas, so
  // its contents can be placed as if the sheet lay straight. The grid is one path, which keeps its
  // crossings from looking darker at opacity 0.6, and the land is painted over it. The two discs
  // must match the ends of the dotted route, 290, 640 and 850, 150. The compass star shares its
  // center, 470, 250, with the ring and reaches 90 out, 16 beyond the ring's radius of 74.
  chart: () =>
    svg(
      box(0, 0, 1200, 800, "#5b4231"),
      group(
        "rotate(-4 600 400)",
        box(90, 90, 1020, 640, "#000000", 6, { opacity: 0.22 }),
        box(80, 76, 1020, 640, "#efe3c6", 6),
        line(
          repeat(9, (row) => `M80 ${150 + row * 64}h1020`) + repeat(15, (column) => `M${150 + column * 64} 76v640`),
          "#b59f74",
          1.6,
          { opacity: 0.6 },
        ),
        path("M80 716V500q110 -30 150 -110t140 -100q60 -40 40 -110t90 -104H80z", "#c9cf9f"),
        path("M1100 76v300q-80 30 -100 100t-90 90q-40 80 -130 60t-120 90h440z", "#c9cf9f"),
        line("M290 640C360 560 420 520 520 470S690 380 760 250L850 150", "#c8452f", 7, { "stroke-dasharray": "2 17" }),
        disc(290, 640, 13, "#c8452f"),
        disc(850, 150, 13, "#c8452f"),
        disc(470, 250, 74, "none", { stroke: "#7a5a43", "stroke-width": 5 }),
        polygon(
          [
            [470, 160],
            [486, 236],
            [560, 250],
            [486, 264],
            [470, 340],
            [454, 264],
            [380, 250],
            [454, 236],
          ],
          "#2f5a73",
        ),
        polygon(
          [
            [470, 160],
            [486, 236],
            [470, 250],
          ],
          "#c8452f",
        ),
        sailboat(680, 560, 0.9, "#fbf7ee"),
      ),
    ),
  /** The seal of a World Heritage site. */
  heritage: () =>
    svgWithSize(
      120,
      120,
      disc(60, 60, 58, "#2f5a73"),
      disc(60, 60, 51, "none", { stroke: "#f6dcae", "stroke-width": 2 }),
      path("M28 48L60 26L92 48zM30 84h60v7H30z", "#fbf7ee"),
      repeat(4, (column) => box(35 + column * 14.5, 52, 7, 29, "#fbf7ee")),
    ),
};
