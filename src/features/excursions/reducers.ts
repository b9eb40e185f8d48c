import { type Action, createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { resolveFileRef } from "#core/contentFiles";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { populateUserSchedule } from "#state/actions/events";
import {
  shorexReservationFailure,
  shorexReservationSuccessOffship,
  shorexReservationSuccessOnship,
} from "#state/actions/excursions";
import { makeReservationPending } from "#state/actions/tickets";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { getExcursionErrorMessage } from "#state/rules/bookingErrorMessages";
import type { SliceReducers } from "#state/SliceReducers";
import type { ContentRecord } from "#state/types/content";
import {
  endShorexTransaction,
  fetchShorexByDateRangeSuccess,
  refreshShorexByDateSuccess,
  refreshShorexFailure,
  refreshShorexSuccess,
  shorexClearErrors,
  shorexPendingClear,
  startShorexReservation,
} from "./actions";
import { normalizeExcursionsByDate } from "./normalizeExcursions";

export const allCruiseShorex = createReducer(initialState.cruise.allCruiseShorex, (builder) =>
  builder
    .addCase(refreshShorexSuccess, (state, { payload }) => ({ ...state, ...normalizeExcursionsByDate(payload) }))
    .addCase(fetchShorexByDateRangeSuccess, (state, { payload }) => normalizeExcursionsByDate(payload, state))
    .addCase(refreshShorexByDateSuccess, (state, { shorex, date }) => normalizeExcursionsByDate(shorex, state, date)),
);

type ReservationsState = RootState["app"]["shorex"]["reservations"];

/**
 * Whether a response belongs to the booking on the confirmation page. It may belong to another booking, because several
 * can be pending while the guest is ashore.
 */
const isPendingDeparture = ({ pendingReservation }: ReservationsState, departureID?: string | number) =>
  departureID === undefined || String(pendingReservation?.departureID) === String(departureID);

export const reservations = createReducer(initialState.app.shorex.reservations, (builder) =>
  builder
    .addCase(shorexClearErrors, (state) => ({ ...state, errors: [] }))
    .addCase(shorexPendingClear, (state) => ({ ...state, pendingReservation: null }))
    .addCase(startShorexReservation, (state, { type: _type, ...pendingReservation }) => ({
      ...state,
      errors: [],
      pendingReservation,
      unanswered: { ...state.unanswered, [pendingReservation.departureID ?? 0]: pendingReservation },
    }))
    .addCase(endShorexTransaction, ({ unanswered }, { payload }) => {
      delete unanswered?.[payload];
    })
    .addCase(refreshShorexFailure, (state) => ({ ...state, refreshError: true }))
    .addCase(refreshShorexByDateSuccess, (state) => ({ ...state, refreshError: false }))
    .addCase(refreshShorexSuccess, (state) => ({ ...state, refreshError: false }))
    .addCase(shorexReservationSuccessOnship, (state, { request }) => {
      if (state.pendingReservation) Object.assign(state.pendingReservation, { pending: false, success: true });
      if (request) state.justBooked = [...(state.justBooked ?? []), request];
    })
    .addCase(populateUserSchedule, (state) => {
      delete state.justBooked;
    })
    .addCase(shorexReservationSuccessOffship, (state, { departureID }) => {
      if (state.pendingReservation && isPendingDeparture(state, departureID)) state.pendingReservation.pending = false;
    })
    .addCase(makeReservationPending, ({ pendingReservation }, { reservationTicket }) => {
      if (pendingReservation && reservationTicket.type === SCHEDULE_FILTERS.EXCURSIONS) {
        pendingReservation.pending = true;
      }
    })
    .addCase(shorexReservationFailure, (state, { departureID, error }) => {
      state.errors = [getExcursionErrorMessage(error)];
      if (isPendingDeparture(state, departureID)) state.pendingReservation = null;
    }),
);

const getImagePath = ({ data, files }: ContentRecord) => resolveFileRef(data, "image", files)?.path;

const imagesSlice = createSlice({
  name: "shorex/images",
  initialState: initialState.app.shorex.images,
  reducers: {
    fetchShorexImageUrlsSuccess: {
      prepare: (records: ContentRecord[], next?: Action) => ({ payload: records, meta: { next } }),
      reducer: ({ sources }, { payload }: PayloadAction<ContentRecord[]>) => {
        for (const record of payload) {
          const path = getImagePath(record);
          if (path) sources[record.name] = path;
        }
      },
    },
    /** Dispatched when the request for these tours' pictures has ended. Stores null for tours without a picture. */
    settleShorexImages: ({ sources }, { payload }: PayloadAction<{ tourIds: string[] }>) => {
      for (const id of payload.tourIds) sources[id] ??= null;
    },
    fetchFallbackShorexImageUrlsSuccess: {
      prepare: (records: ContentRecord[], isFirst: boolean, next?: Action) => ({
        payload: records,
        meta: { isFirst, next },
      }),
      // Keep the stored pictures until the first page of new ones has loaded so that there are always some to show.
      reducer: (state, { payload, meta }: PayloadAction<ContentRecord[], string, { isFirst: boolean }>) => {
        const paths = payload.flatMap((record) => getImagePath(record) ?? []);
        state.fallbacks = meta.isFirst ? paths : [...state.fallbacks, ...paths];
      },
    },
  },
});
export const images = imagesSlice.reducer;
export const shorexImagesActions = {
  ...imagesSlice.actions,
  fetchShorexImageUrls: createAction<{ tourIds: string[]; offset?: number; force?: boolean }>(
    "shorex/images/fetchShorexImageUrls",
  ),
  fetchFallbackShorexImageUrls: createAction<{ offset?: number; force?: boolean } | undefined>(
    "shorex/images/fetchFallbackShorexImageUrls",
  ),
};

export const reducers = {
  app: { shorex: { images, reservations } },
  cruise: { allCruiseShorex },
} satisfies SliceReducers;
