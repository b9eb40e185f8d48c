import { CONTENT_ROOT, SHIP } from "../world/brand";
import { type ContentRecord, file, records } from "./ContentRecord";

interface AddOn {
  id: string;
  name: string;
  price: number;
  default?: boolean;
}

interface Item {
  id: string;
  name: string;
  description: string;
  price: number;
  picture: string;
  /** Raw or undercooked, a service charge, a cup to go. */
  advisories?: boolean;
  addOns?: { id: string; name: string; selectable: number; choices: AddOn[] }[];
}

const MILK: AddOn[] = [
  { id: "milk-whole", name: "Whole milk", price: 0, default: true },
  { id: "milk-oat", name: "Oat drink", price: 0.5 },
  { id: "milk-none", name: "No milk", price: 0 },
];

const SYRUP: AddOn[] = [
  { id: "syrup-vanilla", name: "Vanilla", price: 0.75 },
  { id: "syrup-hazelnut", name: "Hazelnut", price: 0.75 },
  { id: "extra-shot", name: "Extra shot", price: 1 },
];

/** The café's counter: two menus that follow each other and cover the whole day. */
export const CAFE_MENUS: { id: string; name: string; startTime: string; endTime: string; items: Item[] }[] = [
  {
    id: "cafe-morning",
    name: "Until noon",
    startTime: "00:00",
    endTime: "12:00",
    items: [
      {
        id: "latte",
        name: "Harbor Latte",
        description: "Two shots, silky milk, a cup you can hold with both hands.",
        price: 4.5,
        picture: "coffee",
        advisories: true,
        addOns: [
          { id: "latte-milk", name: "Milk", selectable: 1, choices: MILK },
          { id: "latte-extras", name: "Extras", selectable: 2, choices: SYRUP },
        ],
      },
      { id: "bun", name: "Cardamom Bun", description: "Still warm before eight.", price: 3.75, picture: "bun" },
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
    endTime: "23:59",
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
      // The counter has no switch for this one, so it can't be ordered.
      { id: "soup", name: "Soup of the Watch", description: "Ask at the counter.", price: 7, picture: "soup" },
    ],
  },
];

const AMENITIES: Record<"delivery" | "pickup" | "service", [name: string, category: string, maxQuantity: number][]> = {
  delivery: [
    ["Bath towels", "Bathroom", 6],
    ["Robe", "Bathroom", 4],
    ["Feather pillow", "Bed", 4],
    ["Extra blanket", "Bed", 2],
    ["Ice", "Drinks", 2],
    ["Phone charger", "Desk", 1],
  ],
  pickup: [
    ["Laundry", "Wardrobe", 1],
    ["Shoes to polish", "Wardrobe", 1],
    ["Dishes", "Table", 1],
  ],
  service: [
    ["Turn down the bed", "Suite", 1],
    ["Fix a lamp", "Suite", 1],
    ["Open the connecting door", "Suite", 1],
  ],
};

const TILES: [
  section: string,
  size: string,
  items: [label: string, status: string, link: string, picture: string][],
][] = [
  [
    "Order ahead",
    "LARGE",
    [["Marrivel Café", "Ready in ten minutes", `/content/${CONTENT_ROOT}/venues/MARRIVEL`, "coffee"]],
  ],
  ["In Room Amenities", "MEDIUM", [["Suite services", "Day and night", "/inRoomOrdering", "suite"]]],
];

/** What guests can order on board. */
export const orderingRecords = (): ContentRecord[] => [
  ...records("venues", ["MARRIVEL"], (id) => ({
    id,
    name: "Marrivel Café",
    data: {
      description: "Order here, pick it up at the counter in the atrium on deck 5.",
      logo: file("logo-marrivel.svg"),
      logoalt: "Marrivel Café",
      menus: CAFE_MENUS.map(({ items, ...menu }) => ({
        ...menu,
        items: items.map(({ picture, advisories = false, addOns = [], ...item }) => ({
          ...item,
          image: file(`${picture}.svg`),
          imageAltText: item.name,
          healthAdvisory: advisories,
          serviceChargeAdvisory: advisories,
          toGoCupAdvisory: advisories,
          addOnCategory: addOns.map(({ selectable, choices, ...category }) => ({
            ...category,
            selectableAddOns: selectable,
            addons: choices.map((choice) => ({ default: false, ...choice })),
          })),
        })),
      })),
    },
  })),
  ...records("atYourService", [SHIP.code.toLowerCase()], (id) => ({
    id,
    name: "At your service",
    data: {
      active: true,
      header: { image: file("suite.svg"), text: "At your service" },
      sectionContent: TILES.map(([name, size, items]) => ({
        name,
        size,
        actionLabel: "",
        actionLink: "",
        sectionItems: items.map(([label, status, link, picture]) => ({
          label,
          status,
          link,
          image: file(`${picture}.svg`),
        })),
      })),
    },
  })),
  ...Object.entries(AMENITIES).flatMap(([serviceType, amenities]) =>
    records("ordering", amenities, ([name, category, maxQuantity]) => ({
      id: `${serviceType}-${name.toLowerCase().replaceAll(" ", "-")}`,
      name,
      data: { active: true, serviceType, category, maxQuantity },
    })),
  ),
];
