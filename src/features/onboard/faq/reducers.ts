import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ForceOption } from "#state/actions/ForceOption";
import { initialState } from "#state/initialState";
import type { ContentRecord, FaqCategory } from "#state/types/content";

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
export const faqActions = { ...faq.actions, fetchFaq: createAction<ForceOption>("faq/fetchFaq") };
export const faqReducer = faq.reducer;
