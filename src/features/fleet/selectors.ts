import type { RootState } from "#state/RootState";
import { createSelector } from "#state/selectors/createSelector";
import { selectFleetShipData } from "#state/selectors/fleet";

export const selectCurrentDeck = (state: RootState) => state.app.deckplans.currentDeck;
export const selectVoyagesForSelectedShip = (state: RootState) => state.fleet.map.voyagesForSelectedShip;
export const selectSelectedVoyagePositions = (state: RootState) => state.fleet.map.selectedVoyagePostitions;
export const selectSelectedVoyageEntries = (state: RootState) => state.fleet.map.selectedVoyageEntries;
export const selectSelectedVoyageBulletins = (state: RootState) => state.fleet.map.selectedVoyageBulletins;
export const selectQzvPorts = (state: RootState) => state.fleet.map.qzvPorts;
export const selectSpeciesData = (state: RootState) => state.fleet.map.speciesData;

export const selectActiveFleetData = createSelector(
  [(state: RootState) => state.fleet.map.fleetData, selectFleetShipData],
  (fleetData, shipData) => fleetData.filter(({ shipCode }) => shipData[shipCode]?.active),
);
export const selectShipList = createSelector([selectFleetShipData], (shipData) =>
  Object.entries(shipData)
    .flatMap(([shipCode, { fullName }]) => (fullName ? [{ shipCode, shipName: fullName }] : []))
    .sort((a, b) => a.shipName.localeCompare(b.shipName)),
);
