import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { settings } from "#core/settings";
import type { ContentRecord } from "#state/types/content";
import type { SpaService, SpaTreatment } from "#state/types/spa";

const WELLNESS_PARTNER_SERVICE_GROUP = "zenhara";

/** Content record with the spa's categories and their treatments. */
interface SpaDocument {
  headerImage?: FileRef;
  headerImageAltText?: string;
  headerDescription?: string;
  categories?: {
    categoryId: string;
    categoryTitle: string;
    order?: number;
    categoryImage?: FileRef;
    categoryImageAltText?: string;
    items?: {
      id: string;
      treatmentTitle: string;
      duration?: number | string;
      description?: string;
      price?: string;
      howToBook?: string;
      treatmentImage?: FileRef;
      treatmentImageAltText?: string;
    }[];
  }[];
}

/** Treatment as returned by the booking service. */
export interface TreatmentResponse {
  treatmentId: string | number;
  name: string;
  description: string;
  guestDuration?: number;
  lowestPriceAvailable?: number | string;
  contractTerms?: string;
  shipCode?: string;
}

/** A duration of 15 minutes or less is only a placeholder. */
const MAX_PLACEHOLDER_MINUTES = 15;
const toValidDuration = (minutes?: number | string) =>
  Number(minutes) > MAX_PLACEHOLDER_MINUTES ? String(minutes) : undefined;

const toOptionalString = (value?: number | string | null) =>
  value === undefined || value === null ? undefined : `${value}`;

export function toSpaContent({ data, files }: ContentRecord<SpaDocument>) {
  const services = (data.categories ?? []).map((category): SpaService => {
    const isWellnessPartner = category.categoryTitle === settings.SPA_WELLNESS_PARTNER_TITLE;
    return {
      title: category.categoryTitle,
      sortOrder: category.order,
      serviceGroup: isWellnessPartner ? WELLNESS_PARTNER_SERVICE_GROUP : category.categoryId,
      serviceImageUrl: resolveFileRef(category, "categoryImage", files)?.path,
      serviceImageAltText: category.categoryImageAltText,
      treatments: category.items?.map((item) => ({
        id: String(item.id),
        name: item.treatmentTitle,
        description: item.description ? [item.description] : [],
        howToBook: item.howToBook,
        treatmentImageUrl: resolveFileRef(item, "treatmentImage", files)?.path,
        treatmentImageAltText: item.treatmentImageAltText,
        // Leave out the wellness partner's durations and prices, because the partner sets them independently.
        ...(!isWellnessPartner && { duration: toValidDuration(item.duration), price: toOptionalString(item.price) }),
      })),
    };
  });
  const { headerImageAltText, headerDescription } = data;
  const headerImageUrl = resolveFileRef(data, "headerImage", files)?.path;
  return { services, headerImageUrl, headerImageAltText, headerDescription };
}

export const toTreatment = (reply: TreatmentResponse, known?: SpaTreatment): SpaTreatment => ({
  id: String(reply.treatmentId),
  name: reply.name,
  duration: toValidDuration(reply.guestDuration),
  description: reply.description ? [reply.description] : [],
  price: toOptionalString(reply.lowestPriceAvailable),
  shipCodeSF: reply.shipCode,
  contractTerms: reply.contractTerms,
  howToBook: known?.howToBook,
  treatmentImageUrl: known?.treatmentImageUrl,
  treatmentImageAltText: known?.treatmentImageAltText,
});
