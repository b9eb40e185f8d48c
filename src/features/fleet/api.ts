import { ACTION_TYPES } from "#core/actionTypes";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { startLogin } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { updateActiveShip } from "#state/actions/ship";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import type { ContentResults } from "#state/types/content";
import type { JournalEntry, PortOfCall, SpeciesRecord, VoyageBulletin, VoyagePosition } from "#state/types/ship";
import * as actions from "./actions";
import { iaatoActions } from "./reducers";

/**
 * Loads the positions of all ships. On board, they come from the ship's own service, otherwise from the weather
 * service.
 */
const refreshMap = createApiEpic({
  name: "refreshMap",
  triggeringActions: [appStart, ACTION_TYPES.LOGIN, startLogin, actions.refreshMap, updateActiveShip],
  apiPath: (_action, state) =>
    fillPath("/:path/v1.0.0/fleetStatus", {
      path: selectNetworkState(state) === NETWORK_STATES.CLOUD ? "weather" : "shipinfo",
    }),
  options: {
    delayWhen: (_action, state) =>
      selectNetworkState(state) === NETWORK_STATES.CLOUD || selectNetworkState(state) === NETWORK_STATES.SHIP,
  },
  waitingIdentifier: WAITING_FOR.REFRESH_MAP,
  successActionCreator: (reply: Parameters<typeof actions.refreshMapSuccess>[0]) =>
    actions.refreshMapSuccess(reply, Date.now()),
  failureActionCreator: (error) => actions.refreshMapFailure(error, Date.now()),
});

const fetchShipData = createContentEpic({
  name: "fetchShipData",
  triggeringActions: [appStart, actions.fetchFleetShipData],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "shipData" }),
  successActionCreator: ({ results }: ContentResults) => actions.fetchFleetShipDataSuccess(results),
});

// Deck plans

const fetchDeckplans = createContentEpic({
  name: "fetchDeckplans",
  triggeringActions: [appResume, appStart, actions.fetchDeckplans],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "deckplan" }),
  successActionCreator: ({ results }: ContentResults) => actions.fetchDeckplansSuccess(results),
});

const refreshDecks = createContentEpic({
  name: "refreshDecks",
  triggeringActions: [updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ type: "deckplan", query: `name:${selectShipCode(state)}` }),
  options: { filter: (_action, state) => !!selectShipCode(state) },
  waitingIdentifier: "SHIP_DECKS_REFRESH",
  successActionCreator: ({ results }: ContentResults) => actions.updateShipDecks(results[0]),
});

// Expeditions

const EXPEDITION_CONTENT_ROOT = "tundrel";
const buildVoyageQuery = (id: string) => `references(content/${EXPEDITION_CONTENT_ROOT}/voyages/${id})`;
/**
 * The store only contains the ship or voyage that was loaded last, so only throttle repeated requests for the same ship
 * or voyage.
 */
const lastPathOnlyOptions = { throttle: { lastPathOnly: true } };

const loadShipVoyagesEpic = createContentEpic({
  name: "loadShipVoyagesEpic",
  triggeringActions: [actions.fetchShipVoyageData],
  contentPath: ({ payload: shipCode }, _state, { anchorSearch }) =>
    anchorSearch({
      root: EXPEDITION_CONTENT_ROOT,
      type: "voyages",
      orderby: "data.dateStart DESC",
      query: `data.ship:=${shipCode}`,
    }),
  options: lastPathOnlyOptions,
  successActionCreator: ({ results }: ContentResults<{ dateStart?: string }>, _state, { payload: shipCode }) => {
    if (!results[0]) return [actions.voyagesLoadFailed("No result in response"), actions.noVoyagesFound(shipCode)];
    const hasBegun = ({ data }: (typeof results)[number]) => Date.parse(data.dateStart ?? "") <= Date.now();
    const latestVoyage = results.find(hasBegun);
    return [actions.voyagesLoaded(results), latestVoyage && actions.selectVoyageRequest(latestVoyage.id)];
  },
  failureActionCreator: (error) => actions.voyagesLoadFailed(error),
});

const loadVoyagePositionsEpic = createContentEpic({
  name: "loadVoyagePositionsEpic",
  triggeringActions: [actions.selectVoyageRequest],
  contentPath: ({ payload: voyageId }, _state, { anchorSearch }) =>
    anchorSearch({ root: EXPEDITION_CONTENT_ROOT, type: "voyage-positions", query: buildVoyageQuery(voyageId) }),
  options: lastPathOnlyOptions,
  successActionCreator: (
    { results: [track] }: ContentResults<{ positions: VoyagePosition[] }>,
    _state,
    { payload: voyageId },
  ) =>
    track?.data
      ? // Force the request. The entries on the map may have been removed since they were last requested.
        [actions.voyagePositionsLoaded(track), { ...actions.loadVoyageEntries(voyageId), force: true }]
      : // A voyage that hasn't begun has no track. Remove the previous voyage from the map.
        [actions.voyagePositionsLoadFailed("No result in response"), actions.voyageEntriesLoaded([])],
  failureActionCreator: (error) => actions.voyagePositionsLoadFailed(error),
});

const loadEntriesEpic = createContentEpic({
  name: "loadEntriesEpic",
  triggeringActions: [actions.loadVoyageEntries],
  contentPath: ({ payload: voyageId }, _state, { anchorSearch }) =>
    anchorSearch({ root: EXPEDITION_CONTENT_ROOT, type: "entries", query: buildVoyageQuery(voyageId) }),
  options: lastPathOnlyOptions,
  successActionCreator: ({ results }: { results: JournalEntry[] }) => actions.voyageEntriesLoaded(results),
  failureActionCreator: (error) => actions.voyageEntriesLoadFailed(error),
});

const loadBulletinEpic = createContentEpic({
  name: "loadBulletinEpic",
  triggeringActions: [actions.selectVoyageRequest],
  contentPath: ({ payload: voyageId }, _state, { anchorSearch }) =>
    anchorSearch({ root: EXPEDITION_CONTENT_ROOT, type: "bulletin", query: buildVoyageQuery(voyageId) }),
  options: lastPathOnlyOptions,
  successActionCreator: ({ results }: { results: VoyageBulletin[] }) =>
    results[0]?.data
      ? actions.voyageBulletinsLoaded(results)
      : // Without bulletins, remove those of the previous voyage.
        [
          actions.voyageBulletinsLoadFailed("Bad Bulletin Data Received"),
          !results[0] && actions.voyageBulletinsLoaded([]),
        ],
  failureActionCreator: (error) => actions.voyageBulletinsLoadFailed(error),
});

/** Loads the animal species that guests may see on an expedition. All voyages share the same list. */
const loadSpeciesEpic = createContentEpic({
  name: "loadSpeciesEpic",
  triggeringActions: [actions.selectVoyageRequest],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ root: EXPEDITION_CONTENT_ROOT, type: "species" }),
  successActionCreator: ({ results }: { results: SpeciesRecord[] }) =>
    results[0]?.data ? actions.speciesLoaded(results) : actions.speciesLoadFailed("Bad Species Data Received"),
  failureActionCreator: (error) => actions.speciesLoadFailed(error),
});

const loadPortsEpic = createContentEpic({
  name: "loadPortsEpic",
  triggeringActions: [appStart, updateActiveShip],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ root: "qzv", type: "qzv-entries", query: "data.region:Alaska" }),
  successActionCreator: ({ results }: { results: PortOfCall[] }) =>
    results[0] ? actions.qzvPortsLoaded(results) : actions.qzvPortsLoadFailed("Bad Ports Data Received"),
  failureActionCreator: (error) => actions.qzvPortsLoadFailed(error),
});

const fetchIaatoDocs = createContentEpic({
  name: "fetchIaatoDocs",
  triggeringActions: [iaatoActions.fetchIaatoDocs],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ root: EXPEDITION_CONTENT_ROOT, type: "iaato", query: "data.active:true" }),
  options: { filter: (_action, state) => !!selectFeatureFlags(state).IAATO },
  successActionCreator: ({ results }: ContentResults) => iaatoActions.fetchIaatoDocsSuccess(results),
});

export const calls = [
  refreshMap,
  fetchShipData,
  fetchDeckplans,
  refreshDecks,
  loadShipVoyagesEpic,
  loadVoyagePositionsEpic,
  loadEntriesEpic,
  loadBulletinEpic,
  loadSpeciesEpic,
  loadPortsEpic,
  fetchIaatoDocs,
];
