/*
 * Draws the rooms on board as SVG text, each by a function that runs when its picture is asked
 * for. A room with windows starts with the view outside, lays a wall with holes over it, then adds
 * floor, lamps, furniture and people; the others start with a plain wall across the whole picture.
 * The order of the arguments is the order of painting, so whatever stands in front comes later.
 * Small helpers draw furniture around an origin of their own and then move and scale it. Sizes are
 * written for a picture of 1200 by 800.
 */
import { DAWN, DAY, DUSK, type Mood, NIGHT } from "./moods";
import { clouds, mountains, sea, sky, stars } from "./nature";
import { audience, standingPerson } from "./people";
import { box, disc, glow, group, line, oval, path, polygon, repeat, svg, withOpacity } from "./svg";

/**
 * Stars replace the clouds when the mood is the NIGHT object itself; a copy of it would get
 * clouds. The sea starts at 410 and covers the foot of the mountains at 420. Sky and sea get the
 * same sunX, which keeps the glitter below the sun.
 */
const windowView = (mood: Mood, seed: number, sunX = 760) =>
  sky(mood, sunX, 230, 36) +
  (mood === NIGHT ? stars(seed, 50) : clouds(seed, mood.glint, 4)) +
  mountains({ seed, foot: 420, height: 150, peaks: 7, color: mood.far, snow: 0.35, snowColor: mood.snow }) +
  sea(mood, { horizon: 410, sunX });

/** A wall with panes; what lies behind it shows through. */
const windowWall = (color: string, panes: number, { top = 110, bottom = 500, gap = 26, radius = 14 } = {}) => {
  // There is a gap on both outer sides too, hence one more gap than panes: 4 panes with gaps of 26
  // are 267.5 wide.
  const paneWidth = (1200 - gap * (panes + 1)) / panes;
  const holes = repeat(panes, (pane) => {
    const x = gap + pane * (paneWidth + gap);
    // Runs clockwise from the top left; the upper corners are rounded and the lower ones square.
    // Panes must be at least twice the radius wide, or the top edge would run backward.
    return `M${x + radius} ${top}h${paneWidth - 2 * radius}q${radius} 0 ${radius} ${radius}V${bottom}H${x}V${top + radius}q0 ${-radius} ${radius} ${-radius}z`;
  });
  // Wall and panes are one path. They run in the same direction, so without the even-odd rule the
  // panes would be filled like the wall and hide the view.
  return path(`M0 0H1200V800H0z${holes}`, color, { "fill-rule": "evenodd" });
};

/**
 * The shade's rim hangs 34 below the given length: 70 puts it at 104. The shade is painted over
 * the end of the cord. The id of the glow contains x, so lamps in one picture need different
 * places.
 */
const lamp = (x: number, length: number, color: string) =>
  line(`M${x} 0V${length}`, "#2b2a2e", 3) +
  glow(`lamp${x}`, "#ffe2a0", x, length + 34, 120, 0.5) +
  path(`M${x - 44} ${length + 34}q4 -40 44 -42q40 2 44 42z`, color) +
  oval(x, length + 34, 30, 7, "#fff0c4");

/** A laid round table, seen from where the waiter stands. */
const table = (x: number, y: number, scale: number, cloth = "#fbf7ee") =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    oval(0, 150, 150, 22, "#000000", { opacity: 0.18 }),
    path("M-170 0q10 120 -4 146q174 30 348 0q-14 -26 -4 -146z", cloth),
    path("M-100 20q-4 90 -24 132M40 30q2 90 -8 130M120 16q4 80 24 132", "none", {
      stroke: "#0d2130",
      "stroke-width": 3,
      opacity: 0.1,
    }),
    oval(0, 0, 172, 40, cloth),
    oval(0, 0, 172, 40, "#0d2130", { opacity: 0.05 }),
    ...[-92, 92].map((place) => oval(place, 6, 44, 12, "#ffffff") + oval(place, 6, 28, 7, "#e4e9ea")),
    line("M-30 -4v-40M34 -2v-38", "#cfd9dd", 4),
    path("M-48 -88h36q0 44 -18 46q-18 -2 -18 -46z", "#b8445a", { opacity: 0.9 }),
    path("M16 -84h36q0 42 -18 44q-18 -2 -18 -44z", "#f2dfa0", { opacity: 0.9 }),
    box(-7, -34, 13, 30, "#f6ead9", 3),
    path("M-1 -34q-9 -12 0 -24q9 12 0 24z", "#f7a83c"),
  );

/**
 * The origin is the bottom of the backrest, in the middle; the back rises 142 above it and the
 * legs reach 60 below. Scenes draw chairs before their tables, so that the tablecloth covers what
 * is behind it.
 */
const chair = (x: number, y: number, scale: number, color: string) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    path("M-52 0V-116q2 -26 52 -26t52 26V0z", color),
    path("M-38 -10V-108q4 -16 38 -16t38 16v98z", "#ffffff", { opacity: 0.1 }),
    line("M-44 0v60M44 0v60", "#2b2a2e", 9),
  );

/**
 * Fills from y down to the bottom edge and hides whatever reached lower, so people and furniture
 * that stand on it must follow. The dark strip sets it off from the wall.
 */
const floor = (color: string, y = 600) =>
  box(0, y, 1200, 800 - y, color) + box(0, y, 1200, 10, "#000000", 0, { opacity: 0.12 });

/**
 * The instrument is drawn in the person's own measures, feet at 0 and head at -89, and grows and
 * moves with them. At y 690 and scale 2.9 the head is at about 432.
 */
const musician = (x: number, y: number, scale: number, who: number, thing: string) =>
  group(`translate(${x} ${y}) scale(${scale})`, standingPerson(0, 0, 1, who), thing);

/**
 * Folds are 44 apart, so a width of 220 gets five, the last from 180 to 195. Keep to multiples of
 * 44: a width of 221 would put a sixth fold at 224, outside the cloth.
 */
const curtain = (x: number, width: number, color: string) =>
  box(x, 0, width, 640, color) +
  repeat(Math.ceil(width / 44), (fold) => box(x + fold * 44 + 4, 0, 15, 640, "#000000", 6, { opacity: 0.18 }));

/** Indoors on board, by name. */
export const ROOMS: Record<string, () => string> = {
  "dining-room": () =>
    svg(
      windowView(DAWN, 91),
      windowWall("#31596b", 4),
      floor("#8a5d45", 560),
      lamp(300, 70, "#d9a441"),
      lamp(900, 70, "#d9a441"),
      chair(180, 620, 1, "#d0804f"),
      chair(560, 620, 1, "#d0804f"),
      chair(1020, 600, 0.8, "#d0804f"),
      table(370, 620, 1.15),
      table(900, 590, 0.85),
    ),
  "bow-restaurant": () =>
    svg(
      windowView(DUSK, 92, 600),
      windowWall("#20304a", 5, { top: 70, bottom: 520, gap: 16, radius: 4 }),
      floor("#3a2f3f", 560),
      lamp(600, 50, "#e4572e"),
      chair(390, 640, 1.1, "#4f7a86"),
      chair(810, 640, 1.1, "#4f7a86"),
      table(600, 630, 1.25),
    ),
  "grill-room": () =>
    svg(
      box(0, 0, 1200, 800, "#472a26"),
      repeat(
        12,
        (row) =>
          box(0, row * 50, 1200, 3, "#000000", 0, { opacity: 0.16 }) +
          repeat(13, (brick) => box(brick * 100 + (row % 2) * 50, row * 50, 3, 50, "#000000", 0, { opacity: 0.12 })),
      ),
      glow("fire", "#ff9a3c", 600, 420, 380, 0.75),
      path("M430 560V300q170 -130 340 0v260z", "#1d1212"),
      repeat(5, (flame) =>
        path(
          `M${480 + flame * 52} 552q-30 -90 14 -${150 + (flame % 3) * 36}q50 80 26 ${150 + (flame % 3) * 36}z`,
          flame % 2 ? "#ffcf5a" : "#f2672a",
        ),
      ),
      floor("#6b4431", 560),
      lamp(210, 90, "#1d1212"),
      lamp(990, 90, "#1d1212"),
      table(300, 640, 1.1, "#f3e6d2"),
      table(900, 640, 1.1, "#f3e6d2"),
    ),
  "open-kitchen": () =>
    svg(
      box(0, 0, 1200, 800, "#dfe7df"),
      repeat(12, (row) =>
        repeat(17, (tile) => box(tile * 74 + 2, row * 40 + 2, 70, 36, (row + tile) % 5 ? "#f7faf4" : "#e9f0e6", 3)),
      ),
      box(80, 150, 1040, 14, "#8a6a4f"),
      repeat(
        7,
        (jar) =>
          box(130 + jar * 150, 90, 46, 60, ["#c8513a", "#e3a943", "#6d8f5e"][jar % 3] ?? "", 8) +
          box(130 + jar * 150, 80, 46, 14, "#5f4a3b", 4),
      ),
      repeat(
        5,
        (pan) =>
          line(`M${220 + pan * 190} 164v40`, "#4a5962", 5) +
          disc(220 + pan * 190, 240, 40, "#b5713f") +
          disc(220 + pan * 190, 240, 30, "#9a5c31"),
      ),
      standingPerson(430, 600, 3.1, 3),
      standingPerson(760, 600, 3.1, 1),
      path("M388 300q-22 -54 42 -58q64 4 42 58zM718 300q-22 -54 42 -58q64 4 42 58z", "#ffffff"),
      box(0, 540, 1200, 260, "#7d5a43"),
      box(0, 520, 1200, 40, "#f4efe4"),
      repeat(
        3,
        (plate) =>
          oval(300 + plate * 300, 528, 90, 15, "#ffffff") +
          line(`M${250 + plate * 300} 516q50 -26 100 0M${260 + plate * 300} 522q40 -30 80 2`, "#eebf55", 8),
      ),
    ),
  // The awning hangs from 130, the same height as the top of the panes, and its scalloped edge is
  // drawn from right to left, 80 for each scallop. Move the top of the windows and the awning must
  // move with it.
  bistro: () =>
    svg(
      windowView(DAY, 94),
      windowWall("#7d3b37", 3, { top: 130, bottom: 520 }),
      path(
        "M0 130h1200l-20 60q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0q-40 24 -80 0z",
        "#e9dcc3",
      ),
      floor("#c9a27d", 580),
      chair(420, 660, 0.9, "#2f5a4c"),
      chair(780, 660, 0.9, "#2f5a4c"),
      table(600, 660, 0.9),
      standingPerson(1010, 720, 2.3, 3),
    ),
  // The nine steps get narrower as they climb: each is 38 higher and 13 shorter on both sides,
  // from 310 to 890 at the bottom to 414 to 786 at the top. The 41 bars of the railing, 30 apart,
  // span the full width between the two rails. People come last, and those lower in the picture
  // are larger because they are nearer.
  atrium: () =>
    svg(
      box(0, 0, 1200, 800, "#e9dcc6"),
      box(0, 0, 1200, 250, "#d6c2a4"),
      glow("dome", "#fff6d8", 600, 60, 420, 0.9),
      repeat(
        9,
        (drop) =>
          line(`M${440 + drop * 40} 0v${70 + Math.sin(drop * 0.78) * 110}`, "#c49a4a", 2) +
          disc(440 + drop * 40, 78 + Math.sin(drop * 0.78) * 110, 9, "#fff1c2"),
      ),
      line("M0 250H1200M0 300H1200", "#a8895c", 8),
      line(
        repeat(41, (bar) => `M${bar * 30} 252v46`),
        "#c2a574",
        3,
      ),
      path("M270 800q40 -330 330 -380q290 50 330 380z", "#8f3d3a"),
      repeat(9, (step) =>
        path(
          `M${310 + step * 13} ${760 - step * 38}Q600 ${650 - step * 34} ${890 - step * 13} ${760 - step * 38}`,
          "none",
          { stroke: "#f3e6d2", "stroke-width": 5, opacity: 0.6 },
        ),
      ),
      line("M250 800Q280 470 560 410M950 800Q920 470 640 410", "#a8895c", 13),
      standingPerson(560, 560, 1.2, 0),
      standingPerson(640, 700, 1.9, 4),
      standingPerson(160, 770, 2.2, 1),
      standingPerson(1040, 770, 2.2, 5),
    ),
  // Book heights and colors come from arithmetic on book and shelf, so they look mixed but stay
  // the same each time. What is taken off a book's height is added to its top, so all stand on the
  // shelf: the second book on the first shelf starts at 98, is 94 high and ends at 192, where the
  // shelf ends. The floor is painted last and covers the foot of the lamp.
  library: () =>
    svg(
      box(0, 0, 1200, 800, "#4a2f25"),
      repeat(
        4,
        (shelf) =>
          box(60, 60 + shelf * 150, 700, 132, "#2f1d17") +
          repeat(31, (book) =>
            box(
              70 + book * 22,
              84 + shelf * 150 + ((book * 7 + shelf * 3) % 5) * 7,
              18,
              108 - ((book * 7 + shelf * 3) % 5) * 7,
              ["#c8513a", "#e3a943", "#3f7a86", "#f1e8d6", "#6d8f5e", "#a9574f", "#2f5a73"][(book * 3 + shelf) % 7] ??
                "",
              2,
            ),
          ),
      ),
      glow("reading", "#ffdf9a", 930, 330, 330, 0.7),
      line("M1060 760V300q-10 -50 -80 -40", "#c49a4a", 9),
      path("M910 330q10 -76 70 -76t70 76z", "#f6d58a"),
      path("M800 740V540q0 -80 130 -80t130 80v200z", "#2f6b6a"),
      path("M770 740V600q0 -36 40 -36t40 36v60h160v-60q0 -36 40 -36t40 36v140z", "#3f8482"),
      floor("#7a4f38", 740),
    ),
  // Both shop windows are painted before the goods, which are placed by hand to fit: the hats rest
  // just above the shelf at 420, and the parcels end at 640, inside the window's lower edge at
  // 650. Each list of colors has one entry for each item, so a further item needs a further color.
  shops: () =>
    svg(
      box(0, 0, 1200, 800, "#1f4a5c"),
      box(60, 60, 1080, 84, "#f4e9d3", 8),
      line("M420 102H780", "#1f4a5c", 10),
      box(90, 190, 460, 460, "#ffe9bd", 6),
      box(650, 190, 460, 460, "#ffe9bd", 6),
      line("M90 420H550M650 420H1110", "#b98d55", 8),
      ...[0, 1, 2].map(
        (hat) =>
          oval(180 + hat * 140, 400, 62, 12, ["#c8513a", "#2f5a73", "#e3a943"][hat] ?? "") +
          path(`M${142 + hat * 140} 398q0 -62 38 -64t38 64z`, ["#c8513a", "#2f5a73", "#e3a943"][hat] ?? ""),
      ),
      ...[0, 1, 2, 3].map(
        (scarf) =>
          path(
            `M${704 + scarf * 106} 210h56v170l-10 24l-9 -20l-9 20l-9 -20l-9 20l-10 -24z`,
            ["#a9574f", "#3f7a86", "#f0b33f", "#7b5a8c"][scarf] ?? "",
          ) + box(704 + scarf * 106, 300, 56, 12, "#ffffff", 0, { opacity: 0.5 }),
      ),
      ...[0, 1, 2].map(
        (box_) =>
          box(130 + box_ * 140, 540, 100, 100, ["#3f7a86", "#d9a441", "#a9574f"][box_] ?? "", 4) +
          line(`M${180 + box_ * 140} 540v100M${130 + box_ * 140} 590h100`, "#fff7e6", 8),
      ),
      disc(760, 560, 62, "#ffffff"),
      disc(760, 560, 62, "none", { stroke: "#c49a4a", "stroke-width": 12 }),
      line("M760 560V522M760 560l26 14", "#1f2d35", 6),
      path("M900 636q-10 -110 70 -110t70 110z", "#6b8f83"),
      floor("#5f7d7f", 690),
      standingPerson(600, 770, 2.6, 2),
    ),
  // With two panes and gaps of 120 the panes run from 120 to 540 and from 660 to 1080. The
  // curtains are drawn for these numbers: the middle one hangs on the post between the panes, the
  // others at the outer edges. The blanket comes after the mattress it covers.
  suite: () =>
    svg(
      windowView(DAWN, 96, 600),
      windowWall("#e6d8c3", 2, { top: 70, bottom: 560, gap: 120 }),
      path(
        "M90 40q70 260 20 540H40V40zM1110 40q-70 260 -20 540h70V40zM560 40q40 260 0 540h80q-40 -280 0 -540z",
        "#c9ad8a",
      ),
      floor("#a17d60", 600),
      path("M240 800V610q10 -50 90 -50h540q80 0 90 50v190z", "#fdfaf3"),
      path("M240 800V700q360 -60 720 0v100z", "#2f6b7a"),
      box(330, 540, 210, 90, "#ffffff", 34),
      box(660, 540, 210, 90, "#ffffff", 34),
      box(390, 570, 150, 60, "#e3a943", 26),
      box(660, 570, 150, 60, "#e3a943", 26),
    ),
  // The spotlight widens from 160 at the top to 600 on the stage and ends in a bright oval.
  // Curtains come after the singers, so they would hide anyone too close to the side. The dark
  // strip from 606 covers the curtains' lower ends, and the heads are painted on top of it; the
  // front row is larger, darker and shifted by 40 so that it does not line up with the row behind.
  theater: () =>
    svg(
      box(0, 0, 1200, 800, "#2a0f1d"),
      box(180, 60, 840, 540, "#43203a"),
      polygon(
        [
          [520, 0],
          [680, 0],
          [900, 600],
          [300, 600],
        ],
        "#ffe6ae",
        { opacity: 0.3 },
      ),
      oval(600, 590, 310, 40, "#ffe6ae", { opacity: 0.55 }),
      path("M420 560q180 46 360 0l-40 -50H460z", "#6b8fa6"),
      line("M600 520V230M600 250q110 70 120 220h-120M596 270q-90 60 -100 190h100", "#f6ead9", 7),
      standingPerson(430, 606, 2.2, 0),
      standingPerson(770, 606, 2.2, 2),
      standingPerson(600, 600, 2, 5),
      curtain(0, 220, "#a32c3a"),
      curtain(980, 220, "#a32c3a"),
      path(
        "M0 0H1200V90q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0q-60 56 -120 0z",
        "#c33a48",
      ),
      box(0, 606, 1200, 200, "#1a0912"),
      audience(690, 40, "#0f050b"),
      audience(760, 52, "#060204", -40),
    ),
  // The piano and its keys come before the player, who sits in front of them and so gets no
  // instrument of their own. The twelve dark keys run from 166 to 386, inside the white strip from
  // 150 to 400. The other two bring theirs along, drawn in the measures of a person.
  jazz: () =>
    svg(
      windowView(NIGHT, 98, 320),
      windowWall("#2a1d33", 4, { top: 60, bottom: 470, gap: 20, radius: 4 }),
      floor("#3d2733", 560),
      glow("stage", "#ffc873", 640, 430, 400, 0.5),
      path("M150 640V470q0 -40 60 -44l230 -18q60 20 70 90q6 60 -30 90l10 52z", "#120c16"),
      box(150, 520, 250, 22, "#f6f1e6"),
      line(
        repeat(12, (key) => `M${166 + key * 20} 520v13`),
        "#120c16",
        8,
        { "stroke-linecap": "butt" },
      ),
      musician(440, 680, 2.7, 1, ""),
      musician(
        690,
        690,
        2.9,
        4,
        path("M34 -12q-30 -4 -22 -32q-12 -20 12 -34q22 14 12 34q8 28 -2 32z", "#b5713f") +
          line("M24 -70V-112", "#5f3a22", 3),
      ),
      musician(
        930,
        690,
        2.7,
        2,
        line("M12 -62l26 26q10 12 0 18t-14 -8", "#f3c04a", 8) + oval(30, -20, 9, 6, "#f3c04a"),
      ),
      lamp(980, 40, "#d9a441"),
    ),
  // A single pane with a gap of 90 is 1020 wide. The three arcs share their middle at 600 with the
  // dot below them and shrink from 260 to 170 to 80. The phone is drawn around its own center, so
  // it tilts in place.
  wifi: () =>
    svg(
      windowView(DAY, 99),
      windowWall("#d9e3dd", 1, { top: 60, bottom: 540, gap: 90 }),
      floor("#b98d66", 590),
      line("M470 300q130 -110 260 0M515 350q85 -70 170 0M560 398q40 -32 80 0", "#ffffff", 18),
      disc(600, 440, 14, "#ffffff"),
      group(
        "translate(600 660) rotate(-8)",
        box(-70, -130, 140, 260, "#1b2c38", 22),
        box(-60, -112, 120, 224, "#3f8fa3", 8),
        box(-44, -90, 88, 60, "#fdf3df", 8),
        box(-44, -20, 88, 16, "#a9d5d9", 6),
        box(-44, 8, 60, 16, "#a9d5d9", 6),
      ),
      oval(850, 690, 86, 24, "#ffffff"),
      path("M790 610h120q0 80 -60 82q-60 -2 -60 -82z", "#e4572e"),
      oval(850, 612, 60, 15, "#5a3421"),
    ),
  // The card is drawn around its center, so the turn by 7 degrees leaves it in the middle of the
  // picture. Its shadow goes first, 10 to the right and 20 lower. The pale wave ends at the card's
  // lower edge, 210, with the same corner radius of 30; change one and the other must follow. The
  // star alternates outer and inner points.
  club: () =>
    svg(
      box(0, 0, 1200, 800, "#123448"),
      withOpacity(
        0.3,
        repeat(7, (wave) => line(`M-20 ${140 + wave * 100}q100 -50 200 0t200 0t200 0t200 0t200 0t240 0`, "#3f8fa3", 6)),
      ),
      group(
        "translate(600 400) rotate(-7)",
        box(-330, -190, 680, 420, "#000000", 30, { opacity: 0.25 }),
        box(-340, -210, 680, 420, "#d9a441", 30),
        path("M-340 60q170 -70 340 0t340 0v120q0 30 -30 30h-620q-30 0 -30 -30z", "#f1cf85"),
        polygon(
          [
            [-210, -150],
            [-192, -100],
            [-140, -98],
            [-182, -66],
            [-168, -14],
            [-210, -44],
            [-252, -14],
            [-238, -66],
            [-280, -98],
            [-228, -100],
          ],
          "#fff5dc",
        ),
        line("M-60 -110H250M-60 -66H130", "#8a6420", 14),
        line("M-270 130H-40M60 130H280", "#8a6420", 12, { "stroke-dasharray": "34 22" }),
      ),
    ),
};
