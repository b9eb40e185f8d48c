import { getRestaurant } from "./restaurants";

interface AddOn {
  id: string;
  name: string;
  price: number;
  default?: boolean;
}

export interface VenueItem {
  id: string;
  name: string;
  description: string;
  price: number;
  picture: string;
  advisories?: ("health" | "service charge" | "to go")[];
  /** Time from which the item is sold out for the day. */
  lastsUntil?: string;
  /** If `selectable` is 1, guests can select at most one choice. */
  addOns?: { id: string; name: string; selectable: 0 | 1; choices: AddOn[] }[];
}

interface Venue {
  /** Key of the restaurant. */
  key: string;
  name: string;
  description: string;
  /** Picture on the venue's page. `tile` is the picture on the tile that links to this page. */
  picture: string;
  tile: string;
  status: string;
  menus: { id: string; name: string; startTime: string; endTime: string; items: VenueItem[] }[];
}

const MILK_OPTIONS: AddOn[] = [
  { id: "milk-whole", name: "Whole milk", price: 0, default: true },
  { id: "milk-oat", name: "Oat drink", price: 0.5 },
  { id: "milk-none", name: "No milk", price: 0 },
];

const COFFEE_EXTRAS: AddOn[] = [
  { id: "syrup-vanilla", name: "Vanilla", price: 0.75 },
  { id: "syrup-hazelnut", name: "Hazelnut", price: 0.75 },
  { id: "extra-shot", name: "Extra shot", price: 1.15 },
];

const ICE_OPTIONS: AddOn[] = [
  { id: "ice-some", name: "Some ice", price: 0, default: true },
  { id: "ice-plenty", name: "Plenty", price: 0 },
  { id: "ice-none", name: "None", price: 0 },
];

/** Venues where guests order in the app and pick up their order. A venue is open while one of its menus is served. */
export const VENUES: Venue[] = [
  {
    key: "MARRIVEL",
    name: getRestaurant("MARRIVEL").name,
    description: "Order here, pick it up at the counter in the atrium on deck 5.",
    picture: "atrium",
    tile: "coffee",
    status: "Ready in five minutes",
    menus: [
      {
        id: "cafe-morning",
        name: "Until noon",
        startTime: "06:00",
        endTime: "12:00",
        items: [
          {
            id: "latte",
            name: "Harbor Latte",
            description: "Two shots, silky milk, a cup you can hold with both hands.",
            price: 4.5,
            picture: "coffee",
            advisories: ["to go"],
            addOns: [
              { id: "latte-milk", name: "Milk", selectable: 1, choices: MILK_OPTIONS },
              { id: "latte-extras", name: "Extras", selectable: 0, choices: COFFEE_EXTRAS },
            ],
          },
          {
            id: "bun",
            name: "Cardamom Bun",
            description: "Still warm before eight, gone by half past ten.",
            price: 3.75,
            picture: "bun",
            lastsUntil: "10:30",
          },
          {
            id: "oats",
            name: "Overnight Oats",
            description: "With blueberries and toasted seeds.",
            price: 5,
            picture: "oats",
          },
          {
            id: "juice",
            name: "Orange, Squeezed Now",
            description: "Four oranges, nothing else.",
            price: 5.25,
            picture: "juice",
          },
        ],
      },
      {
        id: "cafe-afternoon",
        name: "From noon on",
        startTime: "12:00",
        endTime: "23:30",
        items: [
          {
            id: "espresso",
            name: "Espresso",
            description: "Short, dark, on a tiny saucer.",
            price: 3,
            picture: "espresso",
          },
          {
            id: "toast",
            name: "Smoked Salmon Toast",
            description: "Rye, dill, a squeeze of lemon.",
            price: 9.5,
            picture: "toast",
            advisories: ["health"],
          },
          {
            id: "cake",
            name: "Almond Cake",
            description: "The baker's grandmother's. She signed a paper.",
            price: 6,
            picture: "dessert",
          },
          {
            id: "tea",
            name: "Pot of Tea",
            description: "Assam, mint or whatever the weather asks for.",
            price: 4,
            picture: "tea",
          },
        ],
      },
    ],
  },
  {
    key: "SKERRY",
    name: getRestaurant("SKERRY").name,
    description: "Stay in your deck chair until it is ready. The bar is at the far end of the pool, on deck 10.",
    picture: "pool",
    tile: "cocktail",
    status: "Drinks for the pool",
    menus: [
      {
        id: "pool-drinks",
        name: "Long and cold",
        startTime: "10:00",
        endTime: "23:00",
        items: [
          {
            id: "sail-away",
            name: "Sail-Away",
            description: "Gin, elderflower, soda, and a slice of lemon for the seagulls.",
            price: 13,
            picture: "cocktail",
            advisories: ["service charge"],
            addOns: [
              { id: "sail-away-ice", name: "Ice", selectable: 1, choices: ICE_OPTIONS },
              {
                id: "sail-away-extras",
                name: "Extras",
                selectable: 0,
                choices: [
                  { id: "double-gin", name: "Double gin", price: 4 },
                  { id: "straw", name: "Paper straw", price: 0 },
                ],
              },
            ],
          },
          {
            id: "rose",
            name: "Petit Quai Rosé",
            description: "By the glass. Pale, dry, gone too soon.",
            price: 9.75,
            picture: "wine-rose",
            advisories: ["service charge"],
          },
          {
            id: "lemonade",
            name: "Fog Lemonade",
            description: "Pressed while you wait, with thyme. No alcohol.",
            price: 5.5,
            picture: "juice",
            advisories: ["service charge"],
            addOns: [{ id: "lemonade-ice", name: "Ice", selectable: 1, choices: ICE_OPTIONS }],
          },
          {
            id: "iced-tea",
            name: "Iced Tea with Mint",
            description: "On the house, as often as you like.",
            price: 0,
            picture: "tea",
          },
        ],
      },
      {
        id: "pool-bites",
        name: "Small and warm",
        startTime: "11:30",
        endTime: "18:00",
        items: [
          {
            id: "fish-soup",
            name: "Fish Soup",
            description: "For who stayed in the water too long.",
            price: 8,
            picture: "soup",
            advisories: ["health"],
          },
          {
            id: "flatbread",
            name: "Flatbread",
            description: "Olive oil, rosemary, salt from the rail.",
            price: 6.5,
            picture: "bread",
          },
        ],
      },
    ],
  },
];
