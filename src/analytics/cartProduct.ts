import type { RootState } from "#state/RootState";
import { selectCartDetails } from "#state/selectors/cruise";
import type { CartItemRef, DiningCartItem, ExcursionCartItem, SpaCartItem } from "#state/types/cart";
import { describeCruiseDay } from "./cruiseDay";
import type { AnalyticsProduct } from "./dataLayerEvents";
import { formatAnalyticsTime, parseDateTime, parseNumeric } from "./parseValues";
import { buildDiningAnalyticsProduct } from "./productAnalytics";

/** Excursion in the cart, with additional fields that some servers send. */
type ExcursionItem = ExcursionCartItem &
  Partial<Record<"startTime" | "time" | "serviceTime" | "portDescription" | "discount", string>> & {
    day?: string | number;
  };
type DiningItem = DiningCartItem &
  Partial<Record<"restaurantCode" | "restaurantKey" | "serviceDateTime" | "reservationDate", string>>;
type SpaItem = SpaCartItem & { discount?: string };

/** Counts an item's guests. Some servers send a single guest as an object instead of a list. */
const countGuests = (guests: unknown) => (guests ? [guests].flat().length : 0);

function formatDayLabel(day?: string | number) {
  if (Number(day) > 0) return `day ${day}`;
  return day ? `${day}` : null;
}

function buildExcursionProduct(state: RootState, item: ExcursionItem): AnalyticsProduct {
  const timeText = item.startTime ?? item.time ?? item.serviceTime ?? item.serviceDate;
  const start = parseDateTime(timeText);
  const { day, port } = describeCruiseDay(state, start);
  const guests = countGuests(item.guestInfo);
  const price = item.adultPrice ?? item.childPrice;
  return {
    productId: `${item.idTour ?? item.cartItemId ?? ""}` || null,
    productName: item.name || null,
    productType: "EXCURSION",
    category: "excursion",
    price,
    productPrice: price,
    // Also reported as the number of guests if `numberOfGuest` is null.
    quantity: Math.max(guests, 1),
    port: port || item.portName || item.portDescription || item.portCode,
    day: day ?? formatDayLabel(item.day),
    numberOfGuest: guests || null,
    time: formatAnalyticsTime(start) ?? timeText,
    discount: item.discount || "",
  };
}

function buildDiningProduct(state: RootState, item: DiningItem): AnalyticsProduct {
  const quantity = Math.max(parseNumeric(item.quantity) ?? 0, 0) || countGuests(item.guestInfo) || 1;
  const product = buildDiningAnalyticsProduct(state, {
    productName: item.name,
    restaurantCode: item.restaurantCode,
    restaurantKey: item.restaurantKey,
    serviceDateTime: item.serviceDate ?? item.serviceDateTime ?? item.reservationDate,
    mealPeriod: item.mealPeriod,
    numberOfGuests: quantity,
    price: item.price,
  });
  return { ...product, category: "restaurant", productPrice: product.price, quantity };
}

function buildSpaProduct(state: RootState, item: SpaItem): AnalyticsProduct {
  const start = parseDateTime(item.serviceDate);
  const { day, port } = describeCruiseDay(state, start);
  const guests = Array.isArray(item.guestInfo) ? item.guestInfo.length : 1;
  return {
    productId: `${item.treatmentId ?? item.cartItemId ?? ""}` || null,
    productName: item.name,
    productType: "SPA",
    category: item.category || null,
    productPrice: item.price || null,
    price: item.price || null,
    quantity: guests,
    numberOfGuest: guests,
    port,
    day,
    time: formatAnalyticsTime(start) ?? item.serviceDate,
    discount: item.discount || "",
  };
}

/**
 * Returns a cart item as a product for analytics, or undefined if it isn't an excursion, a dinner or a spa treatment.
 */
export function buildCartItemProduct(state: RootState, { type, id }: CartItemRef): AnalyticsProduct | undefined {
  const { guestExcursionItems, guestDiningItems, guestSpaItems } = selectCartDetails(state);
  const findCartItem = <Item extends { cartItemId: string }>(items: Item[] = []) =>
    items.find(({ cartItemId }) => cartItemId === id);
  const excursion = type === "EXCURSION" && findCartItem(guestExcursionItems);
  const table = type === "DINING" && findCartItem(guestDiningItems);
  const treatment = type === "SPA" && findCartItem(guestSpaItems);
  if (excursion) return buildExcursionProduct(state, excursion);
  if (table) return buildDiningProduct(state, table);
  return treatment ? buildSpaProduct(state, treatment) : undefined;
}
