import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { parseIsoUtc } from "#core/time";
import type { ForceOption } from "#state/actions/ForceOption";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { SpaAvailabilityDay } from "#state/types/spa";
import { populateSpas } from "./actions";
import { type TreatmentResponse, toSpaContent, toTreatment } from "./normalizeSpa";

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
      prepare: (payload: TreatmentResponse[], serviceGroup: string) => ({ payload, meta: serviceGroup }),
      reducer(state, { payload, meta: serviceGroup }: PayloadAction<TreatmentResponse[], string, string>) {
        if (payload.length) state.isBookable = true;
        const service = state.services.find((candidate) => candidate.serviceGroup === serviceGroup);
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
    builder.addCase(populateSpas, (state, { spaData }) => (spaData ? { ...state, ...toSpaContent(spaData) } : state)),
});

interface AvailabilityRequest {
  treatmentId?: string;
  shipCodeSF?: string;
  /** Format of both dates: "yyyyMMdd". */
  startDate: string;
  endDate: string;
  force?: boolean;
}

/** Actions that request spa data, and actions that store the responses. */
export const spaActions = {
  ...spa.actions,
  getPreCruiseSpaCategories: createAction<ForceOption>("cruise/spa/getPreCruiseSpaCategories"),
  getPreCruiseSpaCategoriesFailure: createAction("cruise/spa/getPreCruiseSpaCategoriesFailure"),
  /** Requests the treatments of the category with this id. */
  getPreCruiseSpaTreatments: createAction<string>("cruise/spa/getPreCruiseSpaTreatments"),
  getPreCruiseSpaTreatmentAvailability: createAction<AvailabilityRequest>("cruise/spa/getTreatmentAvailability"),
  getPreCruiseSpaTreatmentAvailabilityFailure: createAction("cruise/spa/getTreatmentAvailabilityFailure"),
};

export const spaReducer = spa.reducer;

export const reducers = { cruise: { spa: spaReducer } } satisfies SliceReducers;
