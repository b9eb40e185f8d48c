import { createAction, createSlice, nanoid, type PayloadAction } from "@reduxjs/toolkit";
import { updateActiveShip } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { LifeOnboardEntry, LifeOnboardSection, LifeOnboardTopic } from "#state/shapes/content";

/** What the editors write may lack the ids. */
type Written<Item> = Omit<Item, "id" | "sections" | "topics"> & { id?: string };
type WrittenSection = Written<LifeOnboardSection> & { topics?: Written<LifeOnboardTopic>[] };
type WrittenEntry = Written<LifeOnboardEntry> & { sections?: WrittenSection[] };

const withId = <Item extends { id?: string }>(item: Item) => ({ ...item, id: item.id || nanoid() });

const lifeOnboard = createSlice({
  name: "lifeOnboard",
  initialState: initialState.app.lifeOnboard,
  reducers: {
    refreshLifeOnboardSuccess: (_, { payload }: PayloadAction<WrittenEntry[]>) =>
      payload.map((entry) => ({
        ...withId(entry),
        sections: entry.sections?.map((section) => ({ ...withId(section), topics: section.topics?.map(withId) })),
      })),
  },
  extraReducers: (builder) =>
    builder.addCase(updateActiveShip, (state, { shipData }) => (shipData.code ? state : initialState.app.lifeOnboard)),
});
export const lifeOnboardActions = {
  ...lifeOnboard.actions,
  refreshLifeOnboard: createAction("lifeOnboard/refresh"),
};
export const lifeOnboardReducer = lifeOnboard.reducer;
