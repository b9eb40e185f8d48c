/*
 * Builds the records behind ordering on board: venues with their menus, one service page for the
 * ship, and the amenities guests can request. Venue data comes from the world module and feeds
 * both the venue records and the tiles that link to them, so the two stay in step through the
 * venue key. Amenities are flattened from a table grouped by service type.
 */
import { CONTENT_ROOT, SHIP } from "../world/brand";
import { VENUES, type VenueItem } from "../world/venues";
import { type ContentRecord, toContentRecords, toFileRef } from "./ContentRecord";
import { type TileSection, toSectionContent } from "./tileSections";

/**
 * The group key becomes part of the record id: "Bath towels" under delivery gives
 * "delivery-bath-towels". Names must therefore stay unique within a group, while two groups may
 * share one.
 */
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

/**
 * Built once at module load. Each link ends in the venue key, the same value that
 * createOrderingRecords uses as record id.
 */
const TILE_SECTIONS: TileSection[] = [
  {
    name: "Order ahead",
    size: "LARGE",
    items: VENUES.map(({ key, name, status, tile }) => ({
      label: name,
      status,
      link: `/content/${CONTENT_ROOT}/venues/${key}`,
      image: toFileRef(`${tile}.svg`),
    })),
  },
  {
    name: "In Room Amenities",
    size: "MEDIUM",
    items: [
      { label: "Suite services", status: "Day and night", link: "/inRoomOrdering", image: toFileRef("suite.svg") },
    ],
  },
];

/**
 * The spread comes after `default: false`, so a choice that sets its own `default` keeps it.
 */
const toAddOnCategory = ({ id, name, selectable, choices }: NonNullable<VenueItem["addOns"]>[number]) => ({
  id,
  name,
  selectableAddOns: selectable,
  addons: choices.map((choice) => ({ default: false, ...choice })),
});

/**
 * Missing advisories or add-ons count as empty lists, giving three false flags and no categories.
 * An item with ["health"] gets only healthAdvisory true.
 */
const toMenuItem = ({ id, name, description, price, picture, advisories = [], addOns = [] }: VenueItem) => ({
  id,
  name,
  description,
  price,
  image: toFileRef(`${picture}.svg`),
  imageAltText: name,
  healthAdvisory: advisories.includes("health"),
  serviceChargeAdvisory: advisories.includes("service charge"),
  toGoCupAdvisory: advisories.includes("to go"),
  addOnCategory: addOns.map(toAddOnCategory),
});

/** Creates the records for the food and drinks that guests can order on board. */
export const createOrderingRecords = (): ContentRecord[] => [
  ...toContentRecords("venues", VENUES, ({ key, name, description, picture, menus }) => ({
    id: key,
    name,
    data: {
      description,
      logo: toFileRef(`${picture}.svg`),
      logoalt: name,
      menus: menus.map((menu) => ({ ...menu, items: menu.items.map(toMenuItem) })),
    },
  })),
  ...toContentRecords("atYourService", [SHIP.code.toLowerCase()], (id) => ({
    id,
    name: "At your service",
    data: {
      active: true,
      header: { image: toFileRef("suite.svg"), text: "At your service" },
      sectionContent: toSectionContent(TILE_SECTIONS),
    },
  })),
  ...Object.entries(AMENITIES).flatMap(([serviceType, amenities]) =>
    toContentRecords("ordering", amenities, ([name, category, maxQuantity]) => ({
      id: `${serviceType}-${name.toLowerCase().replaceAll(" ", "-")}`,
      name,
      data: { active: true, serviceType, category, maxQuantity },
    })),
  ),
];
