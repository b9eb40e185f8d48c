import { at } from "./days";
import { RESTAURANTS, type Restaurant } from "./restaurants";
import { voyageDay } from "./voyages";
import type { World } from "./World";

/** Tables before the voyage are sold by blocks: a restaurant, a day of the voyage (from 1) and a time. */
export const tableBlockId = ({ key }: Restaurant, day: number, time: string) =>
  (RESTAURANTS.findIndex((restaurant) => restaurant.key === key) + 1) * 1_000_000 +
  day * 10_000 +
  Number(time.replace(":", ""));

export function findTableBlock(world: World, id: unknown) {
  const [, index, day, hour, minute] = /^(\d+)(\d\d)(\d\d)(\d\d)$/.exec(String(id)) ?? [];
  const restaurant = RESTAURANTS[Number(index) - 1];
  if (!restaurant) return undefined;
  const time = `${hour}:${minute}`;
  const date = voyageDay(world, "next", Number(day));
  return { id: Number(id), restaurant, date, time, serviceDate: at(date, time), price: restaurant.price };
}
