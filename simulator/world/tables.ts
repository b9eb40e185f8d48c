import { at, clockOf, daysBetween, minutesOf } from "./days";
import { RESTAURANTS, type Restaurant } from "./restaurants";
import { scheduleOf } from "./schedule";
import { voyageDay } from "./voyages";
import { shipDay, type World } from "./World";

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

/** Tables are given out every half hour, the last an hour before the kitchen closes. */
export const seatings = ({ meals }: Restaurant) =>
  meals
    .filter(({ meal }) => meal !== "breakfast")
    .flatMap(({ meal, opens, closes }) => {
      const count = Math.floor((minutesOf(closes) - 60 - minutesOf(opens)) / 30) + 1;
      return Array.from({ length: count }, (_, index) => ({ meal, time: clockOf(minutesOf(opens) + index * 30) }));
    });

/** Covers that a restaurant gives out at one time. */
const COVERS = 10;

/** What other guests have left, fewer from day to day, less what this world's guests have booked. */
export function seatsLeft(world: World, { key }: Restaurant, date: string, time: string) {
  const index = RESTAURANTS.findIndex((restaurant) => restaurant.key === key);
  // Everybody wants to eat at seven.
  const rush = Math.max(0, 4 - Math.abs(minutesOf(time) - minutesOf("19:00")) / 30);
  const others = ((Number(date.slice(-2)) * 5 + index * 3 + minutesOf(time) / 30) % 6) + rush;
  const own = scheduleOf(world)
    .filter(({ type, day, data }) => type === "DINING" && day === date && data.restaurantKey === key)
    .filter(({ data }) => data.time === time)
    .reduce((sum, { data }) => sum + Number(data.totalGuests), 0);
  const filled = Math.min(3, daysBetween(world.today, shipDay(world)));
  return Math.max(0, Math.floor(COVERS - others - own - filled));
}
