import { CONTENT_ROOT, SHIP } from "../world/brand";
import { getReservationCodes, RESTAURANTS, type Restaurant } from "../world/restaurants";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";

const shipRoot = SHIP.code.toLowerCase();

const RESTAURANT_PICTURES: Record<string, [food: string, venue: string]> = {
  MAIN: ["dessert", "dining-room"],
  SELVANTO: ["pasta", "open-kitchen"],
  KELVO: ["salmon", "bow-restaurant"],
  BRENVALE: ["steak", "grill-room"],
  ORSANNE: ["omelette", "bistro"],
  MARRIVEL: ["coffee", "atrium"],
  SKERRY: ["cocktail", "pool"],
};

const MEAL_TITLES = { breakfast: "Breakfast", lunch: "Lunch", dinner: "Dinner" };

const toRestaurantRecord = (restaurant: Restaurant, index: number): Omit<ContentRecord, "type"> => {
  const [food = "", venue = ""] = RESTAURANT_PICTURES[restaurant.key] ?? [];
  const key = restaurant.key.toLowerCase();
  return {
    id: restaurant.key,
    name: restaurant.name,
    data: {
      additionalLocationCodes: getReservationCodes(restaurant),
      bookable: !restaurant.isCounter,
      cuisine: restaurant.cuisine,
      hasMenus: true,
      hidePrecruise: !!restaurant.isCounter,
      shortDescription: restaurant.shortDescription,
      longDescription: restaurant.longDescription,
      meals: restaurant.meals.map(({ meal }) => ({
        meal,
        // So the guests' plans call a table.
        title: restaurant.name,
        showMeal: true,
        showMenu: true,
        menuName: `${MEAL_TITLES[meal]} menu`,
        pricing: restaurant.price,
        isFixedPrice: restaurant.price > 0,
        hidePrice: restaurant.price === 0,
      })),
      order: index + 1,
      sampleMenu: `menu-${key}-${restaurant.meals.at(-1)?.meal}.pdf`,
      secondaryFlowId: restaurant.secondaryFlowId,
      showLocation: true,
      brendockId: restaurant.key,
      logo: toFileRef(`logo-${key}.svg`),
      food: toFileRef(`${food}.svg`),
      venue: toFileRef(`${venue}.svg`),
    },
  };
};

interface TileSection {
  name: string;
  size: "SMALL" | "MEDIUM" | "LARGE";
  action?: [label: string, link: string];
  /** Restaurant key or "", label, note, link, picture. */
  items: [id: string, label: string, status: string, link: string, picture: string][];
}

const toRestaurantTile = ({ key, name, cuisine }: Restaurant): TileSection["items"][number] => [
  key,
  name,
  cuisine,
  `/dining/${key}`,
  RESTAURANT_PICTURES[key]?.[0] ?? "",
];

const TILE_SECTIONS: TileSection[] = [
  {
    name: "Included in your voyage",
    size: "LARGE",
    items: RESTAURANTS.filter(({ price }) => price === 0).map(toRestaurantTile),
  },
  {
    name: "Something special",
    size: "MEDIUM",
    action: ["All restaurants", "/dining"],
    items: RESTAURANTS.filter(({ price }) => price > 0).map(toRestaurantTile),
  },
  {
    name: "Bars and cellars",
    size: "SMALL",
    items: [
      ["", "Lantern Lounge", "Deck 11", `/content/${CONTENT_ROOT}/lounges/lantern`, "jazz"],
      ["", "The Keel", "Deck 3", `/content/${CONTENT_ROOT}/lounges/keel`, "cocktail"],
      ["", "Wine list", "Order for dinner", "/diningAndDrinks/winelist", "wine-red"],
    ],
  },
];

/** Name, kind, country, producer, region, dollars, what it tastes like. */
const WINES: [string, string, string, string, string, number, string][] = [
  [
    "Pierwater Riesling",
    "White",
    "United States",
    "Longtide Cellars",
    "Columbia Valley",
    42,
    "Lime, wet stone and a little sweetness at the end.",
  ],
  [
    "Saltgrass Chardonnay",
    "White",
    "United States",
    "Longtide Cellars",
    "Willamette Valley",
    51,
    "Ripe pear, no butter, good with halibut.",
  ],
  [
    "Lantern Row Pinot Noir",
    "Red",
    "United States",
    "Alder & Daughters",
    "Willamette Valley",
    64,
    "Cherries and forest floor after rain.",
  ],
  ["Old Ferry Syrah", "Red", "United States", "Alder & Daughters", "Walla Walla", 58, "Dark fruit, pepper and smoke."],
  [
    "Clos du Phare Chablis",
    "White",
    "France",
    "Maison Verlaine-Oudry",
    "Burgundy",
    68,
    "Oyster shells and green apple.",
  ],
  ["Côte des Embruns", "Red", "France", "Domaine Tresq", "Rhône", 55, "Sun-warm herbs and plums."],
  ["Petit Quai Rosé", "Rosé", "France", "Domaine Tresq", "Provence", 39, "Pale, dry, gone too soon."],
  [
    "Brume Matinale Brut",
    "Sparkling",
    "France",
    "Maison Verlaine-Oudry",
    "Loire",
    62,
    "Fine bubbles, toast and lemon peel.",
  ],
  [
    "Vela Bianca Vermentino",
    "White",
    "Italy",
    "Cantina Portolano",
    "Sardinia",
    44,
    "Salty, bright, made for shellfish.",
  ],
  ["Mareggiata Barbera", "Red", "Italy", "Tenuta Sorvino", "Piedmont", 47, "Sour cherry and easy to like."],
  ["Torre Vecchia Riserva", "Red", "Italy", "Tenuta Sorvino", "Tuscany", 89, "Leather, dried rose, a long story."],
  ["Prosecco del Molo", "Sparkling", "Italy", "Cantina Portolano", "Veneto", 41, "White peach, for no reason at all."],
];

const WINE_PICTURES: Record<string, string> = {
  White: "wine-white",
  Red: "wine-red",
  Rosé: "wine-rose",
  Sparkling: "wine-sparkling",
};

/** Restaurants, their menus, the tiles of the dining page and the cellar. */
export const createDiningRecords = (): ContentRecord[] => [
  ...toContentRecords("dining", RESTAURANTS, toRestaurantRecord),
  ...RESTAURANTS.flatMap(({ key, name, meals }) =>
    toContentRecords("menu", meals, ({ meal }) => ({
      id: `${key.toLowerCase()}-${meal}`,
      name: `${name}, ${meal}`,
      root: shipRoot,
      data: {
        restaurant: toRecordRef(`dining/${key}`).pathRef,
        meal,
        menu: `menu-${key.toLowerCase()}-${meal}.pdf`,
        accessibleMenu: `menu-${key.toLowerCase()}-${meal}-accessible.pdf`,
      },
    })),
  ),
  ...toContentRecords("dininganddrinks", [shipRoot, "default"], (id) => ({
    id,
    name: "Dining and drinks",
    data: {
      active: true,
      header: { image: toFileRef("dining-room.svg"), text: "Dining and drinks" },
      sectionContent: TILE_SECTIONS.map(({ name, size, action: [actionLabel, actionLink] = ["", ""], items }) => ({
        name,
        size,
        actionLabel,
        actionLink,
        sectionItems: items.map(([key, label, status, url, picture]) => ({
          id: key,
          label,
          status,
          link: url,
          image: toFileRef(`${picture}.svg`),
        })),
      })),
    },
  })),
  ...toContentRecords(
    "wine",
    WINES,
    ([name, category, wineType, wineFamily, wineLocation, price, description], index) => ({
      id: `wine-${index + 1}`,
      name,
      root: shipRoot,
      data: {
        active: true,
        category,
        description,
        maxQuantity: 6,
        price,
        wineType,
        wineFamily,
        wineLocation,
        image: toFileRef(`${WINE_PICTURES[category]}.svg`),
        imageAltText: `A bottle of ${name}`,
      },
    }),
  ),
];
