import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { getShipNames } from "#core/shipNames";
import { createFlatAction } from "#state/createFlatAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { ContentRecord } from "#state/types/content";
import type { Lounge, VenueLocation } from "#state/types/venues";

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
  /** Dispatched to load the lounge with this id, or all lounges by default. */
  fetchLoungesAction: createFlatAction("lounges/fetchLoungesAction", (id?: string) => ({ id })),
};

/** Record with a ship's lounges and their locations. */
export type LoungeLocationsRecord = ContentRecord<{ lounges?: { lounge?: { pathRef?: string }; location?: string }[] }>;

/** Returns the locations of the lounges. Leaves out lounges whose own record no longer exists. */
function toLoungeLocationEntries({ data, references }: LoungeLocationsRecord) {
  return (data.lounges ?? []).flatMap(({ lounge, location }): [string, VenueLocation][] => {
    const path = lounge?.pathRef ?? "";
    const key = /lounges\/([^/]+)/.exec(path)?.[1];
    const referencedLounge = references?.[path];
    if (!key || !referencedLounge) return [];
    return [
      [
        key,
        {
          name: referencedLounge.name,
          // Editors may not have completed the lounge's record yet.
          showLocation: referencedLounge.data?.showLocation as boolean | undefined,
          location,
        },
      ],
    ];
  });
}

const cruiseLounges = createSlice({
  name: "cruise/lounges",
  initialState: initialState.cruise.lounges,
  reducers: {
    populateLoungesAction: (_, { payload }: PayloadAction<LoungeLocationsRecord | undefined>) =>
      Object.fromEntries(payload ? toLoungeLocationEntries(payload) : []),
  },
});
export const cruiseLoungesActions = {
  ...cruiseLounges.actions,
  /** Dispatched to load the locations of all lounges on the guest's ship. The payload isn't used. */
  updateLoungesAction: createAction<string>("cruise/lounges/updateLoungesAction"),
};

export const shipsForLoungeActions = {
  /** Dispatched with a lounge's id to load the ships that have this lounge. */
  updateShipsForLoungeAction: createAction<string>("cruise/lounges/updateShipsForLoungeAction"),
  populateShipsForLoungeAction: createAction<{ lounge: string; data?: ContentRecord[] }>(
    "cruise/shipsForLounge/populateShipsForLoungeAction",
  ),
};
const shipsForLounge = createReducer(initialState.cruise.shipsForLounge, (builder) =>
  builder.addCase(shipsForLoungeActions.populateShipsForLoungeAction, (ships, { payload: { lounge, data } }) =>
    Array.isArray(data) ? { ...ships, [lounge]: getShipNames(data) } : {},
  ),
);

export const reducers = {
  app: { lounges: lounges.reducer },
  cruise: { lounges: cruiseLounges.reducer, shipsForLounge },
} satisfies SliceReducers;
