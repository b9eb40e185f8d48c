import { DateTime, FixedOffsetZone } from "luxon";
import { formatPrice, multiplyMoney } from "#core/money";
import type { PackageContent } from "#state/RootState";

type Content = Pick<PackageContent, "expirationTime" | "daysFromActive">;
interface ShipTime {
  shipTimeMillis?: number;
  shipTimeZoneOffset?: number;
}

/** Returns the deadline for buying the package, in ship time, or undefined if a value is missing. */
export function getPackageDeadline(embarkDate: DateTime | undefined, content: Content | undefined, time: ShipTime) {
  const { expirationTime, daysFromActive } = content ?? {};
  if (!embarkDate || !expirationTime || !daysFromActive) return undefined;
  const zone = FixedOffsetZone.instance((time.shipTimeZoneOffset ?? 0) / 60_000);
  const deadline = DateTime.fromISO(`${embarkDate.toUTC().toISODate()}T${expirationTime}`, { zone });
  return deadline.isValid ? deadline.plus({ days: daysFromActive }) : undefined;
}

export const isPackageOfferExpired = (deadline: DateTime | undefined, { shipTimeMillis }: ShipTime) =>
  !!deadline && !!shipTimeMillis && deadline.toMillis() < shipTimeMillis;

/** Returns a title such as "Bountiva Package – 7 Days". */
export const formatPackageTitle = (name: string, days?: number) =>
  days ? `${name} – ${days} Day${days === 1 ? "" : "s"}` : name;

/** Returns the price for all days and guests. A `rate` of 39 and 7 `days` give "$273.00" for one guest. */
export const formatPackageTotal = (rate = 0, days = 0, guests = 1) => formatPrice(multiplyMoney(rate, days * guests));

/**
 * Inserts the price into a label from the content service, and removes paragraph tags. Returns null if the label has no
 * "{amount}" placeholder.
 */
export function formatPriceLabel(label: string | null | undefined, rate = "") {
  if (!label?.trim() || !label.includes("{amount}")) return null;
  return label
    .replaceAll("{amount}", () => rate)
    .replace(/<\/?p(\s[^>]*)?>/gi, "")
    .trim();
}
