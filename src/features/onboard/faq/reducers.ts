import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { Force } from "#state/actions/Force";
import { initialState } from "#state/initialState";
import type { ContentRecord, FaqCategory } from "#state/shapes/content";

export type FaqRecord = ContentRecord<{ categories?: FaqCategory[] }>;

const faq = createSlice({
  name: "faq",
  initialState: initialState.app.faq,
  reducers: {
    fetchFaqSuccess: (state, { payload }: PayloadAction<FaqRecord[] | undefined>) =>
      payload?.map(({ name, data: { categories = [] } }) => ({
        name,
        categories,
        isNested: !!categories[0]?.title,
      })) ?? state,
  },
});
export const faqActions = { ...faq.actions, fetchFaq: createAction<Force>("faq/fetchFaq") };
export const faqReducer = faq.reducer;
