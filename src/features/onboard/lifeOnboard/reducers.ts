import { createAction, createSlice, nanoid, type PayloadAction } from "@reduxjs/toolkit";
import { updateActiveShip } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { LifeOnboardEntry, LifeOnboardSection, LifeOnboardTopic } from "#state/types/content";

/** Editorial content may have no ids. */
type WithOptionalId<Item> = Omit<Item, "id" | "sections" | "topics"> & { id?: string };
type RawSection = WithOptionalId<LifeOnboardSection> & { topics?: WithOptionalId<LifeOnboardTopic>[] };
type RawEntry = WithOptionalId<LifeOnboardEntry> & { sections?: RawSection[] };

const ensureId = <Item extends { id?: string }>(item: Item) => ({ ...item, id: item.id || nanoid() });

const lifeOnboard = createSlice({
  name: "lifeOnboard",
  initialState: initialState.app.lifeOnboard,
  reducers: {
    refreshLifeOnboardSuccess: (_, { payload }: PayloadAction<RawEntry[]>) =>
      payload.map((entry) => ({
        ...ensureId(entry),
        sections: entry.sections?.map((section) => ({ ...ensureId(section), topics: section.topics?.map(ensureId) })),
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
