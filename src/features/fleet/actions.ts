import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "#state/plainCreator";
import type { ContentRecord } from "#state/shapes/content";
import type {
  DeckPlan,
  ShipInStatus,
  SpeciesRecord,
  VoyageBulletin,
  VoyagePosition,
  VoyageRecord,
} from "#state/shapes/ship";

export const refreshMap = plainCreator(ACTION_TYPES.START_REFRESH_MAP);
export const startRefreshMapPolling = plainCreator(ACTION_TYPES.START_MAP_REFRESH_POLLING);
export const stopRefreshMapPolling = plainCreator(ACTION_TYPES.STOP_MAP_REFRESH_POLLING);
export const refreshMapSuccess = plainCreator(
  ACTION_TYPES.REFRESH_MAP_SUCCESS,
  (fleetData: { Content?: ShipInStatus[] }, updatedAt: number) => ({ fleetData, updatedAt }),
);
export const refreshMapFailure = plainCreator(
  ACTION_TYPES.REFRESH_MAP_FAILURE,
  (error: unknown, updatedAt: number) => ({ error, updatedAt }),
);

/** By ship code. */
export const fetchShipVoyageData = createAction<string>("fleet/fetchShipVoyageData");
export const voyagesLoaded = createAction<VoyageRecord[]>("fleet/voyagesLoaded");
export const voyagesLoadFailed = createAction<unknown>("fleet/voyagesLoadFailed");
export const shipHasNoVoyages = createAction<string>("fleet/shipHasNoVoyages");
export const selectVoyageRequest = createAction<string>("fleet/selectVoyageRequest");
export const voyagePositionsLoaded =
  createAction<ContentRecord<{ positions: VoyagePosition[] }>>("fleet/voyagePositionsLoaded");
export const voyagePositionsLoadFailed = createAction<unknown>("fleet/voyagePositionsLoadFailed");
export const loadVoyageEntries = createAction<string>("fleet/loadVoyageEntries");
export const voyageEntriesLoaded = createAction<ContentRecord[]>("fleet/voyageEntriesLoaded");
export const voyageEntriesLoadFailed = createAction<unknown>("fleet/voyageEntriesLoadFailed");
export const speciesLoaded = createAction<SpeciesRecord[]>("fleet/speciesLoaded");
export const speciesLoadFailed = createAction<unknown>("fleet/speciesLoadFailed");
export const voyageBulletinsLoaded = createAction<VoyageBulletin[]>("fleet/voyageBulletinsLoaded");
export const voyageBulletinsLoadFailed = createAction<unknown>("fleet/voyageBulletinsLoadFailed");
export const qzvPortsLoaded = createAction<ContentRecord[]>("fleet/qzvPortsLoaded");
export const qzvPortsLoadFailed = createAction<unknown>("fleet/qzvPortsLoadFailed");

/** The deck plans of the guest's ship, if there are any. */
export const updateShipDecks = plainCreator(ACTION_TYPES.UPDATE_SHIP_DECKS, (decks?: ContentRecord) => ({ decks }));
export const fetchDeckplans = plainCreator(ACTION_TYPES.FETCH_DECKPLANS);
export const fetchDeckplansSuccess = plainCreator(
  ACTION_TYPES.FETCH_DECKPLANS_SUCCESS,
  (deckplans: ContentRecord[]) => ({ deckplans }),
);
export const deckplanDeckSetDefaultSelection = plainCreator(
  ACTION_TYPES.DECKPLAN_DECK_SET_DEFAULT_SELECTION,
  (deckplans: DeckPlan) => ({ deckplans }),
);
export const deckplanDeckSelection = plainCreator(
  ACTION_TYPES.DECKPLAN_DECK_SELECTION,
  (selectedDeckIndex: number) => ({ selectedDeckIndex }),
);
export const fetchFleetShipData = plainCreator(ACTION_TYPES.FETCH_FLEET_SHIP_DATA);
export const fetchFleetShipDataSuccess = plainCreator(
  ACTION_TYPES.FETCH_FLEET_SHIP_DATA_SUCCESS,
  (results: ContentRecord[]) => ({ results }),
);
