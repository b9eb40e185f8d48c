import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { IN_ROOM_ORDERING } from "#core/kinds";
import { toFiniteNumber } from "#core/numbers";
import type { ContentRecord } from "#state/shapes/content";
import type { MenuItem, OrderingVenue, VenueMenu } from "#state/shapes/venues";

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

/** Opens or closes a venue, an item, one of its extras, or the orders to the suite. */
export interface Toggle {
  type: string;
  deptId?: string;
  id?: string;
  active: boolean;
}

type Venues = Record<string, OrderingVenue>;

/** The editors may leave out an item's id, which the basket needs. */
export const withItemIds = (records: VenueRecord[], createId: () => string): VenueRecord[] =>
  records.map((record) => ({
    ...record,
    data: {
      ...record.data,
      menus: record.data.menus?.map((menu) => ({
        ...menu,
        items: menu.items?.map((item) => ({ ...item, id: item.id || createId() })),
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

/** What isn't mentioned can't be ordered. */
export function withToggles(venues: Venues, toggles: readonly Toggle[]): Venues {
  const active = new Map(toggles.map((toggle) => [toggle.type === "venue" ? toggle.deptId : toggle.id, toggle.active]));
  const toggled = <Entry extends { id?: string }>(entry: Entry) => ({ ...entry, active: !!active.get(entry.id) });
  const toggledItem = (item: MenuItem) => ({
    ...toggled(item),
    addOnCategory: item.addOnCategory?.map((category) => ({
      ...toggled(category),
      addons: category.addons?.map(toggled),
    })),
  });
  const entries = Object.entries(venues).map(([key, venue]) => {
    if (venue.id !== key) return [key, venue];
    const menus = venue.menus.map((menu) => ({ ...menu, open: true, items: menu.items.map(toggledItem) }));
    return [key, { ...toggled(venue), menus }];
  });
  const inRoom = { active: active.get(IN_ROOM_ORDERING), menus: [{ items: [], startTime: null, endTime: null }] };
  return { ...Object.fromEntries(entries), ...(active.has(IN_ROOM_ORDERING) && { [IN_ROOM_ORDERING]: inRoom }) };
}

const TOGGLED = ["active", "open", IN_ROOM_ORDERING];

/** Whether the editors have changed nothing, whatever is open. */
export function haveSameContent(one: Venues, other: Venues) {
  const contentOf = (venues: Venues) =>
    JSON.stringify(venues, (key, value) => (TOGGLED.includes(key) ? undefined : value));
  return contentOf(one) === contentOf(other);
}
