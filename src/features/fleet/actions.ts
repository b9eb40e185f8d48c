import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "#state/createFlatAction";
import type { ContentRecord } from "#state/types/content";
import type {
  DeckPlan,
  FleetServiceShip,
  JournalEntry,
  PortOfCall,
  SpeciesRecord,
  VoyageBulletin,
  VoyagePosition,
  VoyageRecord,
} from "#state/types/ship";

export const refreshMap = createFlatAction(ACTION_TYPES.START_REFRESH_MAP);
export const startRefreshMapPolling = createFlatAction(ACTION_TYPES.START_MAP_REFRESH_POLLING);
export const stopRefreshMapPolling = createFlatAction(ACTION_TYPES.STOP_MAP_REFRESH_POLLING);
export const refreshMapSuccess = createFlatAction(
  ACTION_TYPES.REFRESH_MAP_SUCCESS,
  (fleetData: { Content?: FleetServiceShip[] }, updatedAt: number) => ({ fleetData, updatedAt }),
);
export const refreshMapFailure = createFlatAction(
  ACTION_TYPES.REFRESH_MAP_FAILURE,
  (error: unknown, updatedAt: number) => ({ error, updatedAt }),
);

/** Requests the voyages of the ship with this code. */
export const fetchShipVoyageData = createAction<string>("fleet/fetchShipVoyageData");
export const voyagesLoaded = createAction<VoyageRecord[]>("fleet/voyagesLoaded");
export const voyagesLoadFailed = createAction<unknown>("fleet/voyagesLoadFailed");
export const noVoyagesFound = createAction<string>("fleet/shipHasNoVoyages");
export const selectVoyageRequest = createAction<string>("fleet/selectVoyageRequest");
export const voyagePositionsLoaded =
  createAction<ContentRecord<{ positions: VoyagePosition[] }>>("fleet/voyagePositionsLoaded");
export const voyagePositionsLoadFailed = createAction<unknown>("fleet/voyagePositionsLoadFailed");
export const loadVoyageEntries = createAction<string>("fleet/loadVoyageEntries");
export const voyageEntriesLoaded = createAction<Omit<JournalEntry, "lat" | "long">[]>("fleet/voyageEntriesLoaded");
export const voyageEntriesLoadFailed = createAction<unknown>("fleet/voyageEntriesLoadFailed");
export const speciesLoaded = createAction<SpeciesRecord[]>("fleet/speciesLoaded");
export const speciesLoadFailed = createAction<unknown>("fleet/speciesLoadFailed");
export const voyageBulletinsLoaded = createAction<VoyageBulletin[]>("fleet/voyageBulletinsLoaded");
export const voyageBulletinsLoadFailed = createAction<unknown>("fleet/voyageBulletinsLoadFailed");
export const qzvPortsLoaded = createAction<Omit<PortOfCall, "lat" | "long" | "images">[]>("fleet/qzvPortsLoaded");
export const qzvPortsLoadFailed = createAction<unknown>("fleet/qzvPortsLoadFailed");

/** Dispatched with the deck plans of the guest's ship. `decks` is undefined if there are none. */
export const updateShipDecks = createFlatAction(ACTION_TYPES.UPDATE_SHIP_DECKS, (decks?: ContentRecord) => ({ decks }));
export const fetchDeckplans = createFlatAction(ACTION_TYPES.FETCH_DECKPLANS);
export const fetchDeckplansSuccess = createFlatAction(
  ACTION_TYPES.FETCH_DECKPLANS_SUCCESS,
  (deckplans: ContentRecord[]) => ({ deckplans }),
);
export const deckplanDeckSetDefaultSelection = createFlatAction(
  ACTION_TYPES.DECKPLAN_DECK_SET_DEFAULT_SELECTION,
  (deckplans: DeckPlan) => ({ deckplans }),
);
export const deckplanDeckSelection = createFlatAction(
  ACTION_TYPES.DECKPLAN_DECK_SELECTION,
  (selectedDeckIndex: number) => ({ selectedDeckIndex }),
);
export const fetchFleetShipData = createFlatAction(ACTION_TYPES.FETCH_FLEET_SHIP_DATA);
export const fetchFleetShipDataSuccess = createFlatAction(
  ACTION_TYPES.FETCH_FLEET_SHIP_DATA_SUCCESS,
  (results: ContentRecord[]) => ({ results }),
);
