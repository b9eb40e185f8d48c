import type { Picture } from "./content";

export interface RestaurantMeal {
  /** Name of the meal in lower case. */
  meal: string;
  title?: string;
  showMeal?: boolean;
  showMenu?: boolean;
  menuName?: string;
  pricing?: number;
  isFixedPrice?: boolean;
  hidePrice?: boolean;
  sampleMenuUrl?: string | null;
  menuUrl?: string | null;
  accessibleMenuUrl?: string | null;
}

export interface Restaurant {
  restaurantKey: string;
  name: string;
  cuisine?: string;
  /** HTML, like `longDescription`. */
  shortDescription?: string;
  longDescription?: string;
  location?: string;
  showLocation?: boolean;
  images: { logo: string | null; food: string | null; venue: string | null };
  meals: RestaurantMeal[];
  /** Other codes that the booking service and the guest's schedule use for this restaurant. */
  additionalLocationCodes: string[];
  /** The restaurant's id in bookings made before the voyage. */
  secondaryFlowId?: string | number;
  /** The restaurant's code in the ship's reservation system. */
  brendockId?: string | number;
  bookable?: boolean;
  hasMenus?: boolean;
  hidePrecruise?: boolean;
  sortOrder?: number;
  isDiningRoom: boolean;
  /** Whether lists show the restaurant. Always true, unless the stored state already contains false. */
  display: boolean;
}

export interface DiningSlot {
  /** ISO time, e.g. "18:30" */
  diningTime: string;
  /** If empty, the slot can't be booked. */
  mealPeriod?: string;
  /** Free seats for reservations on board. */
  numberAvailable?: number;
  available?: boolean;
  capacity?: number;
  assigned?: number;
  /** Sizes of the available tables. Only x-dining reports them. */
  xDiningCapacity?: number[];
  eventId?: string | number;
  /** Free seats for bookings before the voyage. */
  availablePlaces?: number;
  availableTime?: string;
  isPreCruise?: boolean;
  price?: number;
  availabilityId?: string | number;
  /** Id in the shop for pre-cruise bookings. */
  itemId?: string | number;
  diningBlockId?: string | number;
}

export interface DiningDay {
  diningDate: string;
  available?: boolean;
  allowWaitlist?: boolean;
  eventId?: string | number;
  eventCode?: string;
  diningAvailabilityList: DiningSlot[];
}

export interface RestaurantAvailability {
  restaurantCode?: string;
  restaurantId?: string | number;
  displayName?: string;
  eventCode?: string;
  available?: boolean;
  okToDisplay?: boolean;
  /** Before the voyage: whether this restaurant uses x-dining. If so, check `xDiningCapacity` for free tables. */
  usingXDining?: boolean;
  /** On board: whether the ship uses x-dining. If so, check `xDiningCapacity` for free tables. */
  isXDining?: boolean;
  allowWaitlist?: boolean;
  promoEligible?: boolean;
  alaCarte?: boolean;
  /** Days by ISO date. */
  diningDays: Record<string, DiningDay>;
}

/** Available tables in the format of the ship's reservation systems, which use different names for a day's slots. */
export interface ShipTableAvailability {
  diningRestaurants?: (Omit<RestaurantAvailability, "diningDays"> & {
    diningDays?: (Omit<DiningDay, "diningAvailabilityList"> & {
      diningAvailabilityList?: ShipDiningSlot[];
      diningAvailabilities?: ShipDiningSlot[];
    })[];
  })[];
}
type ShipDiningSlot = Omit<DiningSlot, "xDiningCapacity"> & {
  /** Table sizes. */
  diningCapacity?: (string | number)[];
  xDiningCapacity?: (string | number)[];
};

/** Available tables of a restaurant, in the format of the shop for pre-cruise bookings. */
export interface PreCruiseTableAvailability
  extends Pick<
    RestaurantAvailability,
    "restaurantId" | "restaurantCode" | "displayName" | "eventCode" | "usingXDining" | "promoEligible" | "alaCarte"
  > {
  diningDayList?: { diningDay: string; diningAvailabilities?: Omit<DiningSlot, "diningTime">[] }[];
}

export interface Lounge {
  id: string;
  name: string;
  /** HTML. */
  description?: string;
  logo: Picture;
  image: Picture;
  /** `menu` and `accessibleMenu` are document URLs. */
  menus: { menu?: string; menuName?: string; accessibleMenu?: string }[];
}

export interface VenueLocation {
  name: string;
  showLocation?: boolean;
  location?: string;
}

interface MenuAddOn {
  id: string;
  name: string;
  price?: string | number;
  default?: boolean;
  selected?: boolean;
  active?: boolean;
}

export interface MenuAddOnCategory {
  id: string;
  name: string;
  /** If truthy, the guest can select only one of the add-ons. */
  selectableAddOns?: boolean | number;
  addons?: MenuAddOn[];
  active?: boolean;
}

export interface MenuItem {
  id: string;
  /** Whether the app created the `id`, because the content has none for this item. */
  hasGeneratedId?: boolean;
  name: string;
  description?: string;
  image?: Picture;
  price: number;
  addOnCategory?: MenuAddOnCategory[];
  healthAdvisory?: boolean;
  serviceChargeAdvisory?: boolean;
  toGoCupAdvisory?: boolean;
  active?: boolean;
}

export interface VenueMenu {
  id?: string;
  name?: string;
  startTime?: string | null;
  endTime?: string | null;
  items: MenuItem[];
  /** Also true while the menu is closed. `selectVenueMenuHours` returns the menus that are open now. */
  open?: boolean;
}

export interface OrderingVenue {
  id?: string;
  name?: string;
  description?: string;
  logo?: Picture;
  menus: VenueMenu[];
  active?: boolean;
}

/** Menu item with the options that the guest has selected. Until the guest opens the item, its quantity is 0. */
export type BasketItem = Partial<MenuItem> & {
  id: string;
  name: string;
  notes: string;
  quantity: number;
  basePrice?: number;
  addOnTotal?: number;
  addedToOrder?: boolean;
  totalPrice?: number;
};

export interface VenueOrder {
  id: string | number;
  deptId?: string;
  created?: string;
  modified?: string;
  statusDesc?: string;
  items?: { name: string; quantity: number; addOns?: { itemAddOnName: string }[]; notes?: string }[];
}

export interface Amenity {
  id: string;
  name: string;
  type: string;
  root: string;
  path: string;
  data: { active: boolean; serviceType: string; category?: string; maxQuantity?: number };
}
