import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { shipNamesOf } from "#core/shipNames";
import { initialState } from "#state/initialState";
import { plainCreator } from "#state/plainCreator";
import type { Slices } from "#state/Slices";
import type { ContentRecord } from "#state/shapes/content";
import type { Lounge, VenuePlacement } from "#state/shapes/venues";

export type LoungeRecord = ContentRecord<{
  description?: string;
  logo?: FileRef;
  logoAltText?: string;
  image?: FileRef;
  imageAltText?: string;
  menus?: { menu?: FileRef; menuName?: string; accessibleMenu?: FileRef }[];
}>;

function toLounge({ id, name, data, files }: LoungeRecord): Lounge {
  return {
    id,
    name,
    description: data.description,
    logo: { alt: data.logoAltText, src: resolveFileRef(data, "logo", files)?.path },
    image: { alt: data.imageAltText, src: resolveFileRef(data, "image", files)?.path },
    menus: (data.menus ?? []).map((entry) => ({
      menu: resolveFileRef(entry, "menu", files)?.path,
      menuName: entry.menuName,
      accessibleMenu: resolveFileRef(entry, "accessibleMenu", files)?.path,
    })),
  };
}

const lounges = createSlice({
  name: "lounges",
  initialState: initialState.app.lounges,
  reducers: {
    fetchLoungesActionSuccess: (_, { payload }: PayloadAction<LoungeRecord[]>) =>
      Object.fromEntries(payload.map((record) => [record.id, toLounge(record)])),
  },
});
export const loungesActions = {
  ...lounges.actions,
  fetchLoungesAction: plainCreator("lounges/fetchLoungesAction", (id?: string) => ({ id })),
};

/** What a ship has, and where. */
export type LocationRecord = ContentRecord<{ lounges?: { lounge?: { pathRef?: string }; location?: string }[] }>;

/** One whose record has gone doesn't keep the others away. */
function placementsOf({ data, references }: LocationRecord) {
  return (data.lounges ?? []).flatMap(({ lounge, location }): [string, VenuePlacement][] => {
    const path = lounge?.pathRef ?? "";
    const key = /lounges\/([^/]+)/.exec(path)?.[1];
    const found = references?.[path];
    if (!key || !found) return [];
    return [[key, { name: found.name, showLocation: found.data.showLocation as boolean | undefined, location }]];
  });
}

const cruiseLounges = createSlice({
  name: "cruise/lounges",
  initialState: initialState.cruise.lounges,
  reducers: {
    populateLoungesAction: (_, { payload }: PayloadAction<LocationRecord | undefined>) =>
      Object.fromEntries(payload ? placementsOf(payload) : []),
  },
});
export const cruiseLoungesActions = {
  ...cruiseLounges.actions,
  updateLoungesAction: createAction<string>("cruise/lounges/updateLoungesAction"),
};

export const shipsForLoungeActions = {
  updateShipsForLoungeAction: createAction<string>("cruise/lounges/updateShipsForLoungeAction"),
  populateShipsForLoungeAction: createAction<{ lounge: string; data?: ContentRecord[] }>(
    "cruise/shipsForLounge/populateShipsForLoungeAction",
  ),
};
const shipsForLounge = createReducer(initialState.cruise.shipsForLounge, (builder) =>
  builder.addCase(shipsForLoungeActions.populateShipsForLoungeAction, (ships, { payload: { lounge, data } }) =>
    Array.isArray(data) ? { ...ships, [lounge]: shipNamesOf(data) } : {},
  ),
);

export const reducers = {
  app: { lounges: lounges.reducer },
  cruise: { lounges: cruiseLounges.reducer, shipsForLounge },
} satisfies Slices;
