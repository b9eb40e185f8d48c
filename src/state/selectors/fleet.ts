import type { RootState } from "../RootState";

/** Ship data by ship code. */
export const selectFleetShipData = (state: RootState) => state.fleet.shipData;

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
