import { createAction, createReducer } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { keepEqual } from "#core/keepEqual";
import { settings } from "#core/settings";
import { initialState } from "#state/initialState";
import { reduceOn } from "#state/reduceOn";
import type { Slices } from "#state/Slices";
import type { ContentFile, ContentRecord } from "#state/shapes/content";
import type { ShipData } from "#state/shapes/ship";
import * as actions from "./actions";
import { defaultDeck, mapDeckplanContent } from "./model/deckPlans";
import { readShipStatus } from "./model/fleetStatus";
import { groupByYear, placeEntry, placePorts } from "./model/voyages";

const fleetMapReducer = createReducer(initialState.fleet.map, (builder) =>
  builder
    .addCase(actions.refreshMapSuccess, (state, { fleetData, updatedAt }) => {
      if (!fleetData?.Content) return state;
      const ships = fleetData.Content.filter(({ CompanyCode }) => CompanyCode === settings.COMPANY_LETTER);
      return { ...state, fleetData: ships.map(readShipStatus), updateFailed: false, updatedAt };
    })
    .addCase(actions.refreshMapFailure, (state, { error, updatedAt }) => ({
      ...state,
      error,
      updateFailed: true,
      updatedAt,
    }))
    .addCase(actions.voyagesLoaded, (state, { payload }) => ({
      ...state,
      voyagesForSelectedShip: groupByYear(payload),
    }))
    .addCase(actions.shipHasNoVoyages, (state, { payload }) => ({ ...state, shipWithoutVoyages: payload }))
    .addCase(actions.voyagePositionsLoaded, (state, { payload }) => ({
      ...state,
      selectedVoyagePostitions: payload.data.positions ?? [],
    }))
    .addCase(actions.voyageEntriesLoaded, (state, { payload }) => {
      const track = state.selectedVoyagePostitions;
      return { ...state, selectedVoyageEntries: track.length ? payload.map((entry) => placeEntry(entry, track)) : [] };
    })
    .addCase(actions.speciesLoaded, (state, { payload }) => ({ ...state, speciesData: payload }))
    .addCase(actions.voyageBulletinsLoaded, (state, { payload }) => ({ ...state, selectedVoyageBulletins: payload }))
    .addCase(actions.qzvPortsLoaded, (state, { payload }) => ({ ...state, qzvPorts: placePorts(payload) })),
);

type ShipRecord = ContentRecord<Partial<ShipData> & { image?: FileRef }>;

/**
 * Lays something over the records of ships, by their codes. What changes nothing leaves the same object: a guest who looks
 * at a deck would be sent back to the first one.
 */
function withShips<Content extends ContentRecord>(
  ships: Record<string, ShipData>,
  results: readonly Content[],
  read: (result: Content) => Partial<ShipData>,
) {
  const changed = results.map((result): [string, ShipData] => {
    const former = ships[result.name] as ShipData;
    return [result.name, keepEqual(former, { ...former, ...read(result) })];
  });
  return keepEqual(ships, { ...ships, ...Object.fromEntries(changed) });
}

const fleetShipDataReducer = createReducer(initialState.fleet.shipData, (builder) =>
  builder
    .addCase(actions.fetchFleetShipDataSuccess, (ships, { results }) =>
      withShips(ships, results as ShipRecord[], ({ data, files }) => ({
        ...data,
        image: resolveFileRef(data, "image", files)?.path,
      })),
    )
    .addCase(actions.fetchDeckplansSuccess, (ships, { deckplans }) =>
      withShips(ships, deckplans, (result) => ({ deckplans: mapDeckplanContent(result) })),
    )
    .addCase(actions.updateShipDecks, (ships, { decks }) =>
      withShips(ships, decks ? [decks] : [], (result) => ({ deckplans: mapDeckplanContent(result) })),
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
      currentDeck: defaultDeck(deckplans),
    })),
);

/** Papers that say how to behave at the ends of the world. */
export const iaatoActions = {
  fetchIaatoDocs: createAction("iaato/fetchIaatoDocs"),
  fetchIaatoDocsSuccess:
    createAction<ContentRecord<{ documents?: { name: string; pdf?: FileRef }[] }>[]>("iaato/fetchIaatoDocsSuccess"),
};

/** The documents' files by their titles. */
const iaatoReducer = reduceOn(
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
} satisfies Slices;
