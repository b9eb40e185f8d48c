/*
 * Builds the content records for the dining pages from the shared restaurant list and the picture,
 * bar and wine tables. Each restaurant gives one dining record and one tile, and each of its meals
 * gives one menu record, which points back to the dining record by the restaurant's key. Keys keep
 * their case in ids, links and references, but are lower-cased in file names and menu ids. The
 * tiles are built once, when the module loads, while the records are new on each call. Menu file
 * names follow the same pattern as the document names in documents.ts, so change both together.
 */
import { CONTENT_ROOT, SHIP } from "../world/brand";
import { getReservationCodes, RESTAURANTS, type Restaurant } from "../world/restaurants";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";
import { type Tile, type TileSection, toSectionContent } from "./tileSections";

/**
 * Root of the menu and wine records. It is also the id of one of the two "Dining and drinks"
 * records, whose twin has the id "default" and the same content.
 */
const shipRoot = SHIP.code.toLowerCase();

/**
 * Picture names without the ending, by restaurant key in its original case. The record uses both
 * pictures, the tile just the food. A key without an entry isn't an error: both names fall back to
 * empty text.
 */
const RESTAURANT_PICTURES: Record<string, [food: string, venue: string]> = {
  MAIN: ["dessert", "dining-room"],
  SELVANTO: ["pasta", "open-kitchen"],
  KELVO: ["salmon", "bow-restaurant"],
  BRENVALE: ["steak", "grill-room"],
  ORSANNE: ["omelette", "bistro"],
  MARRIVEL: ["coffee", "atrium"],
  SKERRY: ["cocktail", "pool"],
};

/**
 * Needs an entry for each meal a restaurant can serve, because the title goes straight into the
 * menu name: dinner becomes "Dinner menu".
 */
const MEAL_TITLES = { breakfast: "Breakfast", lunch: "Lunch", dinner: "Dinner" };

/**
 * The record type is left out because the caller passes "dining" once for the whole list. A
 * counter can't be booked and is hidden before the cruise, both from `isCounter`. A price of 0
 * hides the price and clears the fixed-price flag; any price above 0 does the opposite. The sample
 * menu is that of the last meal in the list, so the order of a restaurant's meals matters: KELVO
 * with dinner last gives "menu-kelvo-dinner.pdf".
 */
const toRestaurantRecord = (restaurant: Restaurant, index: number): Omit<ContentRecord, "type"> => {
  const [food = "", venue = ""] = RESTAURANT_PICTURES[restaurant.key] ?? [];
  // For file names. The id below must keep the original case, since menu records refer to
  // `dining/` plus the unchanged key.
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
        // The guest's planner shows this title for a reservation.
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

/**
 * The link keeps the key's case, e.g. "/dining/KELVO", which is also how the home page links to a
 * restaurant.
 */
const toRestaurantTile = ({ key, name, cuisine }: Restaurant): Tile => ({
  id: key,
  label: name,
  status: cuisine,
  link: `/dining/${key}`,
  image: toFileRef(`${RESTAURANT_PICTURES[key]?.[0] ?? ""}.svg`),
});

/**
 * The price decides the section: 0 goes to the first, anything above 0 to the second, so no
 * restaurant appears in both. Within a section the restaurants keep the order of the shared list.
 * Bars and the wine list aren't restaurants there, so their tiles are written out by hand.
 */
const TILE_SECTIONS: TileSection[] = [
  {
    name: "Included in your voyage",
    size: "LARGE",
    items: RESTAURANTS.filter(({ price }) => price === 0).map(toRestaurantTile),
  },
  {
    name: "Something special",
    size: "MEDIUM",
    action: { label: "All restaurants", link: "/dining" },
    items: RESTAURANTS.filter(({ price }) => price > 0).map(toRestaurantTile),
  },
  {
    name: "Bars and cellars",
    size: "SMALL",
    items: [
      {
        id: "",
        label: "Lantern Lounge",
        status: "Deck 11",
        link: `/content/${CONTENT_ROOT}/lounges/lantern`,
        image: toFileRef("jazz.svg"),
      },
      {
        id: "",
        label: "The Keel",
        status: "Deck 3",
        link: `/content/${CONTENT_ROOT}/lounges/keel`,
        image: toFileRef("cocktail.svg"),
      },
      {
        id: "",
        label: "Wine list",
        status: "Order for dinner",
        link: "/diningAndDrinks/winelist",
        image: toFileRef("wine-red.svg"),
      },
    ],
  },
];

/**
 * Some fields change their names on the way into the record: country becomes `wineType`, producer
 * `wineFamily` and region `wineLocation`.
 */
interface Wine {
  name: string;
  /**
   * Must be a key of WINE_PICTURES, with the same spelling and accent, because the record looks up
   * its picture without a fallback.
   */
  category: string;
  country: string;
  producer: string;
  region: string;
  /** In dollars. */
  price: number;
  description: string;
}

/**
 * The position makes the id: the first wine is "wine-1", the last "wine-12". Add new wines at the
 * end, since one inserted higher up gives every wine after it a new id.
 */
const WINES: Wine[] = [
  {
    name: "Pierwater Riesling",
    category: "White",
    country: "United States",
    producer: "Longtide Cellars",
    region: "Columbia Valley",
    price: 42,
    description: "Lime, wet stone and a little sweetness at the end.",
  },
  {
    name: "Saltgrass Chardonnay",
    category: "White",
    country: "United States",
    producer: "Longtide Cellars",
    region: "Willamette Valley",
    price: 51,
    description: "Ripe pear, no butter, good with halibut.",
  },
  {
    name: "Lantern Row Pinot Noir",
    category: "Red",
    country: "United States",
    producer: "Alder & Daughters",
    region: "Willamette Valley",
    price: 64,
    description: "Cherries and forest floor after rain.",
  },
  {
    name: "Old Ferry Syrah",
    category: "Red",
    country: "United States",
    producer: "Alder & Daughters",
    region: "Walla Walla",
    price: 58,
    description: "Dark fruit, pepper and smoke.",
  },
  {
    name: "Clos du Phare Chablis",
    category: "White",
    country: "France",
    producer: "Maison Verlaine-Oudry",
    region: "Burgundy",
    price: 68,
    description: "Oyster shells and green apple.",
  },
  {
    name: "Côte des Embruns",
    category: "Red",
    country: "France",
    producer: "Domaine Tresq",
    region: "Rhône",
    price: 55,
    description: "Sun-warm herbs and plums.",
  },
  {
    name: "Petit Quai Rosé",
    category: "Rosé",
    country: "France",
    producer: "Domaine Tresq",
    region: "Provence",
    price: 39,
    description: "Pale, dry, gone too soon.",
  },
  {
    name: "Brume Matinale Brut",
    category: "Sparkling",
    country: "France",
    producer: "Maison Verlaine-Oudry",
    region: "Loire",
    price: 62,
    description: "Fine bubbles, toast and lemon peel.",
  },
  {
    name: "Vela Bianca Vermentino",
    category: "White",
    country: "Italy",
    producer: "Cantina Portolano",
    region: "Sardinia",
    price: 44,
    description: "Salty, bright, made for shellfish.",
  },
  {
    name: "Mareggiata Barbera",
    category: "Red",
    country: "Italy",
    producer: "Tenuta Sorvino",
    region: "Piedmont",
    price: 47,
    description: "Sour cherry and easy to like.",
  },
  {
    name: "Torre Vecchia Riserva",
    category: "Red",
    country: "Italy",
    producer: "Tenuta Sorvino",
    region: "Tuscany",
    price: 89,
    description: "Leather, dried rose, a long story.",
  },
  {
    name: "Prosecco del Molo",
    category: "Sparkling",
    country: "Italy",
    producer: "Cantina Portolano",
    region: "Veneto",
    price: 41,
    description: "White peach, for no reason at all.",
  },
];

/**
 * File names without the ending, by wine category. A new category needs an entry here as well.
 */
const WINE_PICTURES: Record<string, string> = {
  White: "wine-white",
  Red: "wine-red",
  Rosé: "wine-rose",
  Sparkling: "wine-sparkling",
};

/** Creates the records for restaurants, menus, dining page tiles and the wine list. */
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
      sectionContent: toSectionContent(TILE_SECTIONS),
    },
  })),
  ...toContentRecords("wine", WINES, ({ name, category, country, producer, region, price, description }, index) => ({
    id: `wine-${index + 1}`,
    name,
    root: shipRoot,
    data: {
      active: true,
      category,
      description,
      maxQuantity: 6,
      price,
      wineType: country,
      wineFamily: producer,
      wineLocation: region,
      image: toFileRef(`${WINE_PICTURES[category]}.svg`),
      imageAltText: `A bottle of ${name}`,
    },
  })),
];
