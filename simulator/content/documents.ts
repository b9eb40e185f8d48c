/*
 * Collects the printable documents in one map: a menu for each meal of each restaurant, a menu for
 * each lounge, and a few fixed texts. The map is filled once, when the module loads, and
 * findDocument reads from it. Copies in larger type aren't stored but derived on request from the
 * plain entry. In the texts, a line that starts with "# " opens a section and an empty string
 * leaves a blank line between sections.
 */
import { RESTAURANTS } from "../world/restaurants";
import type { PrintableDocument } from "./createPdf";
import { LOUNGES } from "./lounges";

/**
 * Kept apart from the menus by meal, but used like them: the lines are copied into the finished
 * document, so this array itself isn't handed out.
 */
const BREAKFAST_MENU = [
  "# From the oven",
  "Sourdough, rye and croissants with salted butter",
  "",
  "# From the pan",
  "Eggs as you like them, with potatoes and greens",
  "Buttermilk pancakes, blueberries, maple syrup",
  "",
  "# From the sea",
  "Smoked salmon, dill cream, pickled cucumber",
];

/** Menus by restaurant and meal, e.g. "KELVO dinner". */
const MENUS: Record<string, string[]> = {
  "MAIN breakfast": BREAKFAST_MENU,
  "MAIN lunch": [
    "# Soup",
    "Tomato and fennel",
    "",
    "# Plates",
    "Fish and chips with malt vinegar",
    "Barley salad with roasted squash",
    "",
    "# Sweet",
    "Lemon posset",
  ],
  "MAIN dinner": [
    "# First",
    "Beetroot, goat cheese, walnut",
    "Chowder with clams and bacon",
    "",
    "# Then",
    "Roast halibut, brown butter, capers",
    "Braised short rib, parsnip",
    "Mushroom pie with thyme crust",
    "",
    "# Last",
    "Apple tart and sour cream ice",
  ],
  "SELVANTO dinner": [
    "# Antipasti",
    "Burrata, peach, basil",
    "Fried squid, lemon",
    "",
    "# Pasta, rolled today",
    "Tagliatelle with duck ragù",
    "Ravioli of ricotta and lemon",
    "Spaghetti with clams",
    "",
    "# Dolci",
    "Tiramisu, mixed at your table",
  ],
  "KELVO dinner": [
    "# Cold",
    "Oysters on ice, three sauces",
    "Cured salmon, mustard, rye",
    "",
    "# Smoke",
    "Halibut over alder wood",
    "Scallops in their shells",
    "King crab with brown butter (extra charge $18)",
    "",
    "# Sweet",
    "Cloudberries and warm cream",
  ],
  "BRENVALE dinner": [
    "# Start",
    "Beef tartare with egg yolk *",
    "Wedge salad, blue cheese",
    "",
    "# Grill",
    "Ribeye 14 oz, dry-aged *",
    "Filet 8 oz *",
    "Whole trout with herbs",
    "",
    "# For the table",
    "Creamed spinach, fries, roasted carrots",
    "",
    "* Raw or undercooked meat may increase the risk of illness.",
  ],
  "ORSANNE lunch": [
    "# All day",
    "Omelette with herbs",
    "Onion soup",
    "Steak frites ($19)",
    "",
    "# Cheese",
    "Three kinds, one pear",
  ],
  "ORSANNE dinner": [
    "# Small",
    "Leeks vinaigrette",
    "Pâté with pickles",
    "",
    "# Large",
    "Chicken in Riesling",
    "Steak frites ($19)",
    "Ratatouille and an egg",
    "",
    "# Cheese or chocolate",
    "Or both",
  ],
  "MARRIVEL breakfast": [
    "# Coffee",
    "Latte, flat white, filter",
    "",
    "# Baked",
    "Cardamom bun, croissant, banana bread",
  ],
  "MARRIVEL lunch": [
    "# Toasts",
    "Smoked salmon, dill",
    "Avocado, lime, chili",
    "",
    "# Cakes",
    "Almond cake, carrot cake",
  ],
  "SKERRY lunch": [
    "# Long and cold",
    "Sail-Away, Fog Lemonade",
    "Iced tea with mint",
    "",
    "# Small and warm",
    "Fish soup, flatbread",
  ],
};

/**
 * Makes name and document pairs for the map. The name has the key in lower case, while the lookup
 * in MENUS uses the original case: KELVO and dinner give the name "menu-kelvo-dinner" and the text
 * under "KELVO dinner", headed by "# Dinner" and a blank line. A meal without a text in MENUS
 * still gets a document, with the heading alone. The declared tuple type is needed because
 * TypeScript would otherwise infer a plain array, which the Map constructor doesn't accept.
 */
const MENU_DOCUMENTS = RESTAURANTS.flatMap(({ key, name, meals }) =>
  meals.map(({ meal }): [string, PrintableDocument] => [
    `menu-${key.toLowerCase()}-${meal}`,
    {
      title: name,
      lines: [`# ${meal.charAt(0).toUpperCase()}${meal.slice(1)}`, "", ...(MENUS[`${key} ${meal}`] ?? [])],
    },
  ]),
);

/**
 * Lounges share one list of drinks and snacks; just the title and the first heading differ. These
 * pairs follow the restaurant menus in the map, so if a lounge's id ever produced the same name as
 * a restaurant menu, the lounge's document would replace it.
 */
const BAR_MENU_DOCUMENTS = LOUNGES.map(({ id, name, menu }): [string, PrintableDocument] => [
  `menu-${id}`,
  {
    title: name,
    lines: [
      `# ${menu}`,
      "",
      "Sail-away: gin, elderflower, soda",
      "Fog Signal: rye, smoke, orange",
      "Dry Dock: cucumber, lime, no alcohol",
      "",
      "Salted almonds",
      "Fried olives",
    ],
  },
]);

/**
 * This text is stored with large type already switched on, so it needs no second copy.
 */
const ACCESSIBLE_ROUTES = [
  "# Getting around without steps",
  "Every deck is reached by the midship elevators; their doors are 42 inches wide.",
  "Deck 7: the promenade has a ramp at both ends.",
  "Deck 10: a lift takes you into the pool.",
  "",
  "# At the muster stations",
  "Crew with yellow vests bring chairs and go with you. Tell guest services once, and it is arranged for the voyage.",
];

/** Documents by file name, without the extension. */
export const DOCUMENTS = new Map<string, PrintableDocument>([
  ...MENU_DOCUMENTS,
  ...BAR_MENU_DOCUMENTS,
  [
    "deckplan",
    {
      title: "All decks",
      lines: [
        "# Deck 11",
        "Lantern Lounge, Kelvo",
        "",
        "# Deck 10",
        "Lido Pool, Brenvale Grill",
        "",
        "# Deck 9",
        "Stillwater Spa, Fitness Center",
        "",
        "# Deck 8",
        "Suites, Observation Bow",
        "",
        "# Deck 7",
        "Promenade, Chart Library, suites",
        "",
        "# Deck 6",
        "Shops, casino, gallery",
        "",
        "# Deck 5",
        "Atrium, Guest Services, Marrivel Café, Orsanne Table",
        "",
        "# Deck 4",
        "Selvanto, Screening Room",
        "",
        "# Deck 3",
        "Vessary Dining Room, The Keel",
        "",
        "# Deck 2",
        "Halvard Theater, Medical Center",
      ],
    },
  ],
  ["accessible-routes", { title: "Accessible routes", lines: ACCESSIBLE_ROUTES, isLarge: true }],
  [
    "visitor-guidelines",
    {
      title: "Visitor guidelines",
      lines: [
        "# You are the guest here",
        "Walk where your guide walks. Leave stones, feathers and bones where they lie.",
        "",
        "# Nothing stays behind",
        "Not even an apple core.",
      ],
    },
  ],
  [
    "keeping-your-distance",
    {
      title: "Keeping your distance",
      lines: [
        "# Five meters from any animal",
        "If it changes what it is doing, you are too close.",
        "",
        "# Fifteen meters from fur seals",
        "They are faster than you.",
      ],
    },
  ],
  [
    "clean-boots",
    {
      title: "Clean boots, clean pockets",
      lines: [
        "# Before each landing",
        "Brush, rinse, disinfect. Empty your pockets of seeds and crumbs.",
        "",
        "# After each landing",
        "The same again.",
      ],
    },
  ],
]);

/**
 * The leading hyphen belongs to the suffix, so that cutting it off leaves the exact name of the
 * plain document.
 */
const ACCESSIBLE_SUFFIX = "-accessible";

/** Returns a document by name. The accessible copy of a menu has the same text in larger type. */
export function findDocument(name: string): PrintableDocument | undefined {
  // A name must end with the suffix to count as a large copy. "accessible-routes" merely begins
  // with the word, so it is looked up unchanged. An unknown name gives undefined.
  if (!name.endsWith(ACCESSIBLE_SUFFIX)) return DOCUMENTS.get(name);
  // The negative end cuts the 11 characters of the suffix: "menu-kelvo-dinner-accessible" becomes
  // "menu-kelvo-dinner". This works for any document in the map, not just for menus.
  const plain = DOCUMENTS.get(name.slice(0, -ACCESSIBLE_SUFFIX.length));
  // Sets the flag on a copy, because changing the stored entry would enlarge the plain document
  // for later requests too. If the plain document doesn't exist, undefined is passed on.
  return plain && { ...plain, isLarge: true };
}
