import { createAction, createReducer } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { keepPreviousIfEqual } from "#core/keepPreviousIfEqual";
import { settings } from "#core/settings";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import type { ContentFile, ContentRecord } from "#state/types/content";
import type { ShipData } from "#state/types/ship";
import * as actions from "./actions";
import { getDefaultDeckIndex, mapDeckplanContent } from "./deckPlans/deckPlanRules";
import { toFleetShipStatus } from "./map/fleetStatus";
import { addEntryPosition, groupVoyagesByYear, toPortsWithPosition } from "./map/voyages";

const fleetMapReducer = createReducer(initialState.fleet.map, (builder) =>
  builder
    .addCase(actions.refreshMapSuccess, (state, { fleetData, updatedAt }) => {
      if (!fleetData?.Content) return state;
      const ships = fleetData.Content.filter(({ CompanyCode }) => CompanyCode === settings.COMPANY_LETTER);
      return { ...state, fleetData: ships.map(toFleetShipStatus), updateFailed: false, updatedAt };
    })
    .addCase(actions.refreshMapFailure, (state, { error, updatedAt }) => ({
      ...state,
      error,
      updateFailed: true,
      updatedAt,
    }))
    .addCase(actions.voyagesLoaded, (state, { payload }) => ({
      ...state,
      voyagesForSelectedShip: groupVoyagesByYear(payload),
    }))
    .addCase(actions.noVoyagesFound, (state, { payload }) => ({ ...state, shipWithoutVoyages: payload }))
    .addCase(actions.voyagePositionsLoaded, (state, { payload }) => ({
      ...state,
      selectedVoyagePostitions: payload.data.positions ?? [],
    }))
    .addCase(actions.voyageEntriesLoaded, (state, { payload }) => {
      const track = state.selectedVoyagePostitions;
      return {
        ...state,
        selectedVoyageEntries: track.length ? payload.map((entry) => addEntryPosition(entry, track)) : [],
      };
    })
    .addCase(actions.speciesLoaded, (state, { payload }) => ({ ...state, speciesData: payload }))
    .addCase(actions.voyageBulletinsLoaded, (state, { payload }) => ({ ...state, selectedVoyageBulletins: payload }))
    .addCase(actions.qzvPortsLoaded, (state, { payload }) => ({ ...state, qzvPorts: toPortsWithPosition(payload) })),
);

type ShipRecord = ContentRecord<Partial<ShipData> & { image?: FileRef }>;

/**
 * Merges new content into the ships' data, by ship code. Returns the same object if nothing has changed, because a new
 * object would send a guest who is looking at a deck plan back to the first deck.
 */
function mergeShipData<Content extends ContentRecord>(
  ships: Record<string, ShipData>,
  results: readonly Content[],
  read: (result: Content) => Partial<ShipData>,
) {
  const updatedShips = results.map((result): [string, ShipData] => {
    const previousShip = ships[result.name] as ShipData;
    return [result.name, keepPreviousIfEqual(previousShip, { ...previousShip, ...read(result) })];
  });
  return keepPreviousIfEqual(ships, { ...ships, ...Object.fromEntries(updatedShips) });
}

const fleetShipDataReducer = createReducer(initialState.fleet.shipData, (builder) =>
  builder
    .addCase(actions.fetchFleetShipDataSuccess, (ships, { results }) =>
      mergeShipData(ships, results as ShipRecord[], ({ data, files }) => ({
        ...data,
        image: resolveFileRef(data, "image", files)?.path,
      })),
    )
    .addCase(actions.fetchDeckplansSuccess, (ships, { deckplans }) =>
      mergeShipData(ships, deckplans, (result) => ({ deckplans: mapDeckplanContent(result) })),
    )
    .addCase(actions.updateShipDecks, (ships, { decks }) =>
      mergeShipData(ships, decks ? [decks] : [], (result) => ({ deckplans: mapDeckplanContent(result) })),
    ),
);

const deckplansReducer = createReducer(initialState.app.deckplans, (builder) =>
  builder
    .addCase(actions.deckplanDeckSelection, (state, { selectedDeckIndex }) => ({
      ...state,
      currentDeck: Number(selectedDeckIndex),
    }))
    .addCase(actions.deckplanDeckSetDefaultSelection, (state, { deckplans }) => ({
      ...state,
      currentDeck: getDefaultDeckIndex(deckplans),
    })),
);

/** Actions for the IAATO documents, which contain the rules for visitors to polar regions. */
export const iaatoActions = {
  fetchIaatoDocs: createAction("iaato/fetchIaatoDocs"),
  fetchIaatoDocsSuccess:
    createAction<ContentRecord<{ documents?: { name: string; pdf?: FileRef }[] }>[]>("iaato/fetchIaatoDocsSuccess"),
};

/** Stores the documents' files by title. */
const iaatoReducer = createReducerForAction(
  iaatoActions.fetchIaatoDocsSuccess,
  initialState.app.iaato,
  (_, { payload }): Record<string, ContentFile> =>
    Object.fromEntries(
      payload.flatMap(({ data, files }) =>
        (data.documents ?? []).flatMap((document) => {
          const file = resolveFileRef(document, "pdf", files);
          return file ? [[document.name, file]] : [];
        }),
      ),
    ),
);

export const reducers = {
  app: { deckplans: deckplansReducer, iaato: iaatoReducer },
  fleet: { map: fleetMapReducer, shipData: fleetShipDataReducer },
} satisfies SliceReducers;
