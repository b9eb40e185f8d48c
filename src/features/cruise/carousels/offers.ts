import { DateTime } from "luxon";
import { resolveFileRef } from "#core/contentFiles";
import { CRUISE_PHASES, FEATURE_STATES, type FeatureState } from "#core/states";
import { atClockTime } from "#core/time";
import type { ContentFile, ContentRecord } from "#state/types/content";
import type { Offer, OfferContent, OfferGroup } from "#state/types/home";

/** In older records, `data` itself is the list of offers. */
export type OfferRecord = ContentRecord<
  { active?: boolean; category?: string[]; sectionContent?: OfferContent[] } | Offer[]
>;

function toOffer({ altText, image, ...offer }: OfferContent, files?: Record<string, ContentFile>): Offer {
  if (!image) return { ...offer, altText };
  const file = resolveFileRef({ image }, "image", files);
  return { ...offer, image: file ? { src: file.path, alt: altText } : image };
}

export const mapOffersCarouselItems = (records: OfferRecord[]): OfferGroup[] =>
  records.flatMap(({ name, type, data, files }) => {
    if (Array.isArray(data)) return [{ name, type, data }];
    // The response also contains deactivated offers.
    if (!data?.sectionContent || data.active === false) return [];
    const offers = data.sectionContent.map((offer) => ({ ...toOffer(offer, files), category: data.category }));
    return [{ name, type, data: offers }];
  });

/**
 * Returns the offers for a guest. During a cruise, returns all onboard offers. Otherwise, the offers depend on whether
 * the guest has booked a cruise.
 */
export function filterOffersForGuest(groups: readonly OfferGroup[], featureState: FeatureState, hasBooking: boolean) {
  const { AUTHENTICATED, PRE_BOARDING, UNAUTHENTICATED } = FEATURE_STATES;
  const hasCruiseAhead = featureState === PRE_BOARDING || (featureState === AUTHENTICATED && hasBooking);
  const isBeforeCruise = hasCruiseAhead || featureState === AUTHENTICATED || featureState === UNAUTHENTICATED;
  if (!isBeforeCruise) return groups.filter(({ type }) => type === "offerscarousel");
  const phase = hasCruiseAhead ? CRUISE_PHASES.PRE_CRUISE : CRUISE_PHASES.NO_CRUISE;
  return groups
    .filter(({ type }) => type === "offerscarouselprecruise")
    .map((group) => ({ ...group, data: group.data.filter(({ category }) => category?.includes(phase)) }));
}

/** Whether the offer is valid at the given time. An offer without valid dates is always valid. */
export function isOfferValidAt({ startDate, endDate }: Offer, now: DateTime) {
  const start = DateTime.fromISO(startDate ?? "", { zone: now.zone }).startOf("day");
  const end = DateTime.fromISO(endDate ?? "", { zone: now.zone }).endOf("day");
  return !start.isValid || !end.isValid || (start <= now && now <= end);
}

/** Whether to show the "last chance" badge. If the badge's period is unknown, the badge is always shown. */
export function isLastChance(offer: Offer, embarkDate: DateTime | undefined, shipNow: DateTime | null) {
  const { lastChance, lastChanceActiveFromDay: from, lastChanceEndDay: to, lastChanceShipTime: time } = offer;
  if (!lastChance) return false;
  if (!embarkDate || !shipNow || from === undefined || to === undefined || !time) return true;
  const day = embarkDate.startOf("day");
  return day.plus({ days: from }) <= shipNow && shipNow <= atClockTime(day.plus({ days: to }), time);
}
