import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { IN_ROOM_ORDERING_KEY } from "#core/kinds";
import { toFiniteNumber } from "#core/numbers";
import type { ContentRecord } from "#state/types/content";
import type { MenuItem, OrderingVenue, VenueMenu } from "#state/types/venues";

type MenuItemRecord = Omit<MenuItem, "id" | "image" | "price"> & {
  id?: string;
  image?: FileRef;
  imageAltText?: string;
  price?: string | number;
};
export type VenueRecord = ContentRecord<{
  description?: string;
  logo?: FileRef;
  logoalt?: string;
  menus?: (Omit<VenueMenu, "items"> & { items?: MenuItemRecord[] })[];
}>;

/** Server-side switch that makes a venue, an item, an add-on or in-room ordering available or unavailable. */
export interface AvailabilityToggle {
  type: string;
  deptId?: string;
  id?: string;
  active: boolean;
}

type Venues = Record<string, OrderingVenue>;

/** Adds an id to menu items that have none. Editors can leave the id out, but the basket needs it. */
export const addMissingItemIds = (records: VenueRecord[], createId: () => string): VenueRecord[] =>
  records.map((record) => ({
    ...record,
    data: {
      ...record.data,
      menus: record.data.menus?.map((menu) => ({
        ...menu,
        items: menu.items?.map((item) => (item.id ? item : { ...item, id: createId(), hasGeneratedId: true })),
      })),
    },
  }));

export function toVenue({ id, name, data, files }: VenueRecord): OrderingVenue {
  return {
    id,
    name,
    description: data.description,
    logo: { alt: data.logoalt, src: resolveFileRef(data, "logo", files)?.path },
    menus: (data.menus ?? []).map(({ items = [], ...menu }) => ({
      ...menu,
      items: items.map((item) => ({
        ...item,
        id: item.id ?? "",
        image: { alt: item.imageAltText, src: resolveFileRef(item, "image", files)?.path },
        price: toFiniteNumber(item.price),
      })),
    })),
  };
}

/** Sets `active` on all venues, items and add-ons. Those without a toggle can't be ordered. */
export function applyAvailabilityToggles(venues: Venues, toggles: readonly AvailabilityToggle[]): Venues {
  const activeById = new Map(
    toggles.map((toggle) => [toggle.type === "venue" ? toggle.deptId : toggle.id, toggle.active]),
  );
  const applyToggle = <Entry extends { id?: string }>(entry: Entry) => ({
    ...entry,
    active: !!activeById.get(entry.id),
  });
  const applyItemToggles = (item: MenuItem) => ({
    ...applyToggle(item),
    addOnCategory: item.addOnCategory?.map((category) => ({
      ...applyToggle(category),
      addons: category.addons?.map(applyToggle),
    })),
  });
  const entries = Object.entries(venues).map(([key, venue]) => {
    // Only the entry for in-room ordering has no id. If it has a toggle, `inRoomVenue` replaces it below.
    if (venue.id !== key) return [key, venue];
    const menus = venue.menus.map((menu) => ({ ...menu, open: true, items: menu.items.map(applyItemToggles) }));
    return [key, { ...applyToggle(venue), menus }];
  });
  // In-room ordering is available at any hour, so its menu has no times. Its items are in `app.ordering.amenities`.
  const inRoomVenue = {
    active: activeById.get(IN_ROOM_ORDERING_KEY),
    menus: [{ items: [], startTime: null, endTime: null }],
  };
  return {
    ...Object.fromEntries(entries),
    ...(activeById.has(IN_ROOM_ORDERING_KEY) && { [IN_ROOM_ORDERING_KEY]: inRoomVenue }),
  };
}

const TOGGLED_KEYS = ["active", "open", IN_ROOM_ORDERING_KEY];

/** Whether the venues have the same content, regardless of what is currently open and of generated ids. */
export function haveSameVenueContent(one: Venues, other: Venues) {
  const serializeContent = (venues: Venues) =>
    JSON.stringify(venues, (key, value) => {
      if (TOGGLED_KEYS.includes(key)) return undefined;
      return value?.hasGeneratedId ? { ...value, id: undefined } : value;
    });
  return serializeContent(one) === serializeContent(other);
}
