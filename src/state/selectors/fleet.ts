import type { RootState } from "../RootState";
import { createSelector } from "./createSelector";

/** Ship data by ship code. */
export const selectFleetShipData = (state: RootState) => state.fleet.shipData;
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

const toFahrenheit = (celsius: number) => 1.8 * celsius + 32;
const toCelsius = (fahrenheit: number) => ((fahrenheit - 32) * 5) / 9;

/** Creates a selector for the temperature at the ship's position. */
const createTemperatureSelector = (unit: "Celsius" | "Fahrenheit") => (state: RootState) => {
  const temperature = state.fleet.map.fleetData.find(({ shipCode }) => shipCode === state.ship.code)?.temperature;
  const value = Number.parseFloat(temperature?.Value ?? "");
  if (temperature?.Unit === unit) return Math.round(value);
  if (temperature?.Unit === "Celsius") return Math.round(toFahrenheit(value));
  if (temperature?.Unit === "Fahrenheit") return Math.round(toCelsius(value));
  return Number.NaN;
};
export const selectShipTemperatureF = createTemperatureSelector("Fahrenheit");
export const selectShipTemperatureC = createTemperatureSelector("Celsius");
