import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { settings } from "#core/settings";
import { parseIsoUtc } from "#core/time";
import type { ForceOption } from "#state/actions/ForceOption";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { ContentRecord } from "#state/types/content";
import type { SpaAvailabilityDay, SpaService, SpaTreatment } from "#state/types/excursions";
import { populateSpas } from "./actions";

const WELLNESS_PARTNER_SERVICE_GROUP = "zenhara";

/** The spa's pages in the content service. */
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

/** As the booking service describes a treatment. */
interface TreatmentResponse {
  treatmentId: string | number;
  name: string;
  description: string;
  guestDuration?: number;
  lowestPriceAvailable?: number | string;
  contractTerms?: string;
  shipCode?: string;
}

/** What is entered as a quarter of an hour or less has no real duration. */
const toValidDuration = (minutes?: number | string) => (Number(minutes) > 15 ? String(minutes) : undefined);

const toOptionalString = (value?: number | string | null) =>
  value === undefined || value === null ? undefined : `${value}`;

function toSpaContent({ data, files }: ContentRecord<SpaDocument>) {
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
        // The partner has prices and times of its own.
        ...(!isWellnessPartner && { duration: toValidDuration(item.duration), price: toOptionalString(item.price) }),
      })),
    };
  });
  const { headerImageAltText, headerDescription } = data;
  const headerImageUrl = resolveFileRef(data, "headerImage", files)?.path;
  return { services, headerImageUrl, headerImageAltText, headerDescription };
}

const toTreatment = (reply: TreatmentResponse, known?: SpaTreatment): SpaTreatment => ({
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

const spa = createSlice({
  name: "cruise/spa",
  initialState: initialState.cruise.spa,
  reducers: {
    getPreCruiseSpaCategoriesSuccess(
      state,
      { payload }: PayloadAction<{ categoryId: string; categoryName: string }[]>,
    ) {
      state.services = payload.map(({ categoryId, categoryName }) => {
        const known = state.services.find(({ serviceGroup }) => serviceGroup === categoryId);
        return {
          title: categoryName,
          serviceGroup: categoryId,
          serviceImageUrl: known?.serviceImageUrl,
          serviceImageAltText: known?.serviceImageAltText,
          treatments: known?.treatments ?? [],
        };
      });
    },
    getPreCruiseSpaTreatmentsSuccess: {
      prepare: (payload: TreatmentResponse[], meta: string) => ({ payload, meta }),
      reducer(state, { payload, meta }: PayloadAction<TreatmentResponse[], string, string>) {
        if (payload.length) state.isBookable = true;
        const service = state.services.find(({ serviceGroup }) => serviceGroup === meta);
        if (!service) return;
        const known = service.treatments ?? [];
        service.treatments = payload.map((reply) =>
          toTreatment(
            reply,
            known.find(({ id }) => id === String(reply.treatmentId)),
          ),
        );
      },
    },
    getPreCruiseSpaTreatmentsFailure(state) {
      state.isBookable = false;
    },
    getPreCruiseSpaTreatmentAvailabilitySuccess(state, { payload }: PayloadAction<SpaAvailabilityDay[]>) {
      for (const day of payload) {
        state.selectedAvailability[parseIsoUtc(day.date).toISODate() ?? ""] = day;
      }
    },
    clearTreatmentAvailability(state) {
      state.selectedAvailability = {};
    },
  },
  extraReducers: (builder) =>
    builder.addCase(populateSpas, (state, { spaData }) =>
      spaData ? { ...state, ...toSpaContent(spaData as ContentRecord<SpaDocument>) } : state,
    ),
});

interface AvailabilityRequest {
  treatmentId?: string;
  shipCodeSF?: string;
  /** Both as "yyyyMMdd". */
  startDate: string;
  endDate: string;
  force?: boolean;
}

/** The requests, and the answers that the state keeps. */
export const spaActions = {
  ...spa.actions,
  getPreCruiseSpaCategories: createAction<ForceOption>("cruise/spa/getPreCruiseSpaCategories"),
  getPreCruiseSpaCategoriesFailure: createAction("cruise/spa/getPreCruiseSpaCategoriesFailure"),
  /** The treatments of this category. */
  getPreCruiseSpaTreatments: createAction<string>("cruise/spa/getPreCruiseSpaTreatments"),
  getPreCruiseSpaTreatmentAvailability: createAction<AvailabilityRequest>("cruise/spa/getTreatmentAvailability"),
  getPreCruiseSpaTreatmentAvailabilityFailure: createAction("cruise/spa/getTreatmentAvailabilityFailure"),
};

export const spaReducer = spa.reducer;

export const reducers = { cruise: { spa: spaReducer } } satisfies SliceReducers;
