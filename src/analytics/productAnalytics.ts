import { DateTime } from "luxon";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";
import type { SpaTreatment } from "#state/types/spa";
import { describeCruiseDay } from "./cruiseDay";
import type { AnalyticsProduct } from "./dataLayerEvents";
import { formatAnalyticsTime, parseDateTime, parseNumeric } from "./parseValues";

/** Whether the date includes a time. Midnight means that the time is unknown. */
const hasTimeOfDay = (date: DateTime | null): date is DateTime => !!date && !date.equals(date.startOf("day"));

/** Converts an id to a string. Returns null if the id is missing or blank. */
function toProductId(id?: string | number | null) {
  const text = `${id ?? ""}`;
  return text.trim() ? text : null;
}

interface DiningDetails {
  productName?: string | null;
  restaurantCode?: string | number | null;
  restaurantKey?: string | number | null;
  serviceDateTime?: unknown;
  mealPeriod?: string | null;
  numberOfGuests?: unknown;
  price?: unknown;
}

export function buildDiningAnalyticsProduct(state: RootState, details: DiningDetails): AnalyticsProduct {
  const { productName, restaurantCode, restaurantKey, mealPeriod, price } = details;
  const date = parseDateTime(details.serviceDateTime);
  const numberOfGuests = parseNumeric(details.numberOfGuests);
  return {
    productId: toProductId(restaurantCode) ?? toProductId(restaurantKey),
    productName: productName || null,
    productType: "dining",
    ...describeCruiseDay(state, date),
    discount: "",
    numberOfGuest: numberOfGuests,
    numberOfGuests,
    price: parseNumeric(price),
    time: hasTimeOfDay(date) ? formatAnalyticsTime(date) : mealPeriod?.trim() || formatAnalyticsTime(date),
  };
}

interface SpaDetails {
  treatment?: Partial<SpaTreatment> | null;
  treatmentID?: string | null;
  /**
   * Start of the treatment, as a Luxon `DateTime`. If its date or time is missing, `serviceDate` or `serviceTime` is
   * used instead.
   */
  serviceDateTime?: unknown;
  serviceDate?: unknown;
  serviceTime?: unknown;
  selectedUser?: Partial<PartyMember> | string | null;
}

export function buildSpaAnalyticsProduct(state: RootState, details: SpaDetails): AnalyticsProduct {
  const { treatment, treatmentID, serviceDateTime, serviceDate, serviceTime, selectedUser } = details;
  const { day, port } = describeCruiseDay(state, parseDateTime(serviceDateTime) ?? parseDateTime(serviceDate));
  const start = DateTime.isDateTime(serviceDateTime) ? parseDateTime(serviceDateTime) : null;
  return {
    productId: `${treatment?.id ?? treatmentID ?? ""}` || null,
    productName: treatment?.name || null,
    productType: "spa",
    price: parseNumeric(treatment?.price),
    port,
    day,
    numberOfGuests: selectedUser ? 1 : null,
    time: formatAnalyticsTime(hasTimeOfDay(start) ? start : parseIsoUtc(`${serviceTime ?? ""}`)),
    discount: "",
  };
}
