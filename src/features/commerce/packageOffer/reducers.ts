import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { initialState } from "#state/initialState";
import type { PackageContent } from "#state/RootState";
import type { PackageGuestStatus } from "#state/types/account";

interface PackageRecord {
  name: string;
  data: {
    active?: boolean;
    time?: string;
    daysFromActive?: number;
    rate?: number;
    priceLabel?: string;
    info?: string;
    body?: string;
    celebrationBanner?: string;
    image?: { alt?: string; img?: FileRef };
  };
  files?: Record<string, { path: string }>;
}

const toPackageContent = ({ name, data, files }: PackageRecord): PackageContent => ({
  name,
  expirationTime: data.time ?? "21:00",
  daysFromActive: data.daysFromActive ?? 2,
  rate: data.rate,
  priceLabel: data.priceLabel ?? null,
  info: data.info ?? null,
  body: data.body,
  celebrationBanner: data.celebrationBanner ?? null,
  image: { alt: data.image?.alt, src: resolveFileRef(data.image, "img", files)?.path },
});

const bvzStatus = createSlice({
  name: "bvzStatus",
  initialState: initialState.account.bvzStatus,
  reducers: {
    getBvzStatusSuccess: (_, { payload }: PayloadAction<PackageGuestStatus[] | undefined>) => ({
      data: payload ?? [],
      error: false,
    }),
    // Older versions of the app stored only the list of guests, without `error`.
    getBvzStatusError: (state) => ({ data: Array.isArray(state) ? state : state.data, error: true }),
  },
});
export const bvzStatusActions = {
  ...bvzStatus.actions,
  getBvzStatus: createAction("getBvzStatus"),
  purchaseBvz: createAction("purchaseBvz"),
};

const bountiva = createSlice({
  name: "bountiva",
  initialState: initialState.app.bountiva,
  reducers: {
    setBountiva(state, { payload }: PayloadAction<PackageRecord[] | undefined>) {
      const active = (payload ?? []).filter(({ data }) => data.active);
      return active.length ? active.map(toPackageContent) : state;
    },
    reset: () => [],
  },
});
export const bountivaActions = { ...bountiva.actions, fetchBountiva: createAction("fetchBountiva") };

export const bvzStatusReducer = bvzStatus.reducer;
export const bountivaReducer = bountiva.reducer;
