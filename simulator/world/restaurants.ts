/** Restaurant on board. */
export interface Restaurant {
  /** Id of the restaurant in routes, schedules and orders. */
  key: string;
  /**
   * Name for display. Lookups use the key, which can look quite different: "Vessary Dining Room"
   * has the key MAIN.
   */
  name: string;
  location: string;
  /**
   * Repeats the deck number from the location as a separate string, so a restaurant that moves
   * needs both changed: "Deck 11, forward" goes with "11".
   */
  deck: string;
  /** Id of the restaurant in the pre-cruise shop. */
  secondaryFlowId: string;
  cuisine: string;
  shortDescription: string;
  /**
   * Contains HTML paragraphs, unlike the short description, which is plain text.
   */
  longDescription: string;
  /** Price per guest in dollars. It is 0 if the restaurant is included in the voyage. */
  price: number;
  /** Codes of the restaurant in the ship's reservation system. Defaults to the key. */
  additionalLocationCodes?: string[];
  /**
   * Must be in order of opening, with zero-padded HH:MM times. createDinnerEntry takes the last
   * meal that has opened by the reserved time and doesn't look at the closing time. At 12:00 in
   * MARRIVEL, breakfast (06:00) and lunch (11:00) have both opened, so the meal is lunch. In
   * reverse order it would be breakfast.
   */
  meals: { meal: "breakfast" | "lunch" | "dinner"; opens: string; closes: string }[];
  /** Whether the restaurant has no tables that can be reserved. */
  isCounter?: boolean;
}

/**
 * Keys must be unique, because getRestaurant stops at the first match. Other code relies on some
 * of them: the dining credit needs BRENVALE, and the onboard schedule needs KELVO and MAIN.
 * Without these entries, building the party or the schedule would throw an error.
 */
export const RESTAURANTS: Restaurant[] = [
  {
    key: "MAIN",
    name: "Vessary Dining Room",
    location: "Deck 3, aft",
    deck: "3",
    secondaryFlowId: "5101",
    cuisine: "Seasonal classics",
    shortDescription: "White linen, wide windows and a menu that follows the coast.",
    longDescription:
      "<p>Three courses, a new menu every evening and a table by the glass if you come early. The bread is baked on board at four in the morning; ask for the rye.</p><p>Breakfast and lunch are served here on sea days.</p>",
    price: 0,
    meals: [
      { meal: "breakfast", opens: "07:30", closes: "09:30" },
      { meal: "lunch", opens: "12:00", closes: "13:30" },
      { meal: "dinner", opens: "17:30", closes: "21:00" },
    ],
  },
  {
    key: "SELVANTO",
    name: "Selvanto",
    location: "Deck 4, aft",
    deck: "4",
    secondaryFlowId: "5102",
    cuisine: "Italian",
    shortDescription: "Hand-rolled pasta and an open kitchen, one flight above the dining room.",
    longDescription:
      "<p>Sit at the counter and watch the pasta being cut, or take a round table for eight and share everything. The tiramisu is mixed at your table.</p>",
    price: 0,
    additionalLocationCodes: ["UPPER"],
    meals: [{ meal: "dinner", opens: "17:30", closes: "21:30" }],
  },
  {
    key: "KELVO",
    name: "Kelvo",
    location: "Deck 11, forward",
    deck: "11",
    secondaryFlowId: "5103",
    cuisine: "Nordic seafood",
    shortDescription: "Smoke, salt and the morning's catch, high above the bow.",
    longDescription:
      "<p>Halibut over alder wood, scallops in their shells, potatoes with more butter than is wise. Twelve tables, so the room stays quiet enough to hear the sea.</p>",
    price: 35,
    meals: [{ meal: "dinner", opens: "18:00", closes: "21:00" }],
  },
  {
    key: "BRENVALE",
    name: "Brenvale Grill",
    location: "Deck 10, midship",
    deck: "10",
    secondaryFlowId: "5104",
    cuisine: "Steakhouse",
    shortDescription: "Dry-aged beef, cast iron and a long list of reds.",
    longDescription:
      "<p>Choose your cut from the board, then your knife from the box. Sides come in little copper pans and are meant for the whole table.</p>",
    price: 49,
    meals: [{ meal: "dinner", opens: "18:00", closes: "21:30" }],
  },
  {
    key: "ORSANNE",
    name: "Orsanne Table",
    location: "Deck 5, midship",
    deck: "5",
    secondaryFlowId: "5105",
    cuisine: "French bistro",
    shortDescription: "A small bistro where you pay for what you order, if anything.",
    longDescription:
      "<p>Come for an omelette, stay for the cheese. There is no charge for a seat; a few dishes and the older wines carry a price.</p>",
    price: 0,
    meals: [
      { meal: "lunch", opens: "11:30", closes: "14:30" },
      { meal: "dinner", opens: "17:30", closes: "22:00" },
    ],
  },
  {
    key: "MARRIVEL",
    name: "Marrivel Café",
    location: "Deck 5, atrium",
    deck: "5",
    secondaryFlowId: "5106",
    cuisine: "Coffee and pastry",
    shortDescription: "Proper espresso, warm cardamom buns and the best chairs on board.",
    longDescription:
      "<p>Order on your phone and pick it up at the counter, or stay: the chairs by the staircase have the morning sun on the way north.</p>",
    price: 0,
    meals: [
      { meal: "breakfast", opens: "06:00", closes: "11:00" },
      { meal: "lunch", opens: "11:00", closes: "17:00" },
    ],
    isCounter: true,
  },
  {
    key: "SKERRY",
    name: "Skerry Bar",
    location: "Deck 10, by the pool",
    deck: "10",
    secondaryFlowId: "5107",
    cuisine: "Poolside drinks",
    shortDescription: "Cold glasses, warm towels, and a view over the stern.",
    longDescription:
      "<p>Order from your deck chair and pick it up when your phone says so. The lemonade is pressed while you wait; so, some afternoons, is the barman.</p>",
    price: 0,
    meals: [{ meal: "lunch", opens: "10:00", closes: "23:00" }],
    isCounter: true,
  },
];

/** Returns a restaurant's codes in the ship's reservation system. */
export const getReservationCodes = ({ additionalLocationCodes, isCounter, key }: Restaurant) =>
  additionalLocationCodes ?? (isCounter ? [] : [key]);

/**
 * Finds a restaurant by its exact key. Case matters, so "kelvo" fails, and the other ids aren't
 * searched: neither "5103" nor the reservation code "UPPER" finds anything.
 */
export function getRestaurant(key: string): Restaurant {
  const found = RESTAURANTS.find((candidate) => candidate.key === key);
  // An ordinary error, not the notFound error that is used for guests. Callers that accept a key
  // from a request have to deal with an unknown one themselves if they want a different answer.
  if (!found) throw new Error(`No restaurant ${key}`);
  // This is the shared object from RESTAURANTS, not a copy, so a change to it would be seen by
  // every later caller.
  return found;
}
