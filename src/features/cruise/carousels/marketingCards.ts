import { resolveFileRef } from "#core/contentFiles";
import type { ContentRecord } from "#state/types/content";
import type { MarketingCardData, MarketingCardRecord } from "#state/types/home";

const MAX_CARDS = 8;
const LOWEST_PRIORITY = 999;

function toCallToAction({ ctaLabel: label, ctaDestination: url, urlType }: MarketingCardData) {
  if (!label || !url) return null;
  return { label, url, urlType: urlType ?? (url.startsWith("http") ? ("external" as const) : ("internal" as const)) };
}

/** Returns the marketing cards that are active on the given day (an ISO date), sorted by priority. */
export const mapMarketingCards = (records: ContentRecord<MarketingCardData>[], today: string): MarketingCardRecord[] =>
  records
    .filter(({ data }) => {
      const { active, startdate, enddate } = data;
      return active && !(startdate && today < startdate) && !(enddate && today > enddate);
    })
    .map(({ name, data, files }) => {
      const file = resolveFileRef(data, "image", files);
      return {
        ...data,
        name,
        priority: data.priority ? Number.parseInt(data.priority, 10) : LOWEST_PRIORITY,
        image: file ? { src: file.path, alt: data.altText ?? "" } : null,
        cta: toCallToAction(data),
      };
    })
    .sort((a, b) => a.priority - b.priority)
    .slice(0, MAX_CARDS);
