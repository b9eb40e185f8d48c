import { shipNameForCode } from "#core/shipNames";
import { populateShipsForRestaurant } from "../actions/dining";
import { initialState } from "../initialState";
import { reduceOn } from "../reduceOn";
import type { Slices } from "../Slices";

const initial = initialState.cruise;

const shipsForRestaurant = reduceOn(
  populateShipsForRestaurant,
  initial.shipsForRestaurant,
  (state, { restaurant, data }) => {
    if (!Array.isArray(data)) return;
    const names = data.map(({ name }) => shipNameForCode(name)).filter((name) => name !== undefined);
    state[restaurant] = [...new Set(names)].sort();
  },
);

export const cruise = {
  shipsForRestaurant,
} satisfies Slices["cruise"];
