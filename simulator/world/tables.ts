import { daysBetween, toClockTime, toDateTime, toMinutesOfDay } from "./days";
import { RESTAURANTS, type Restaurant } from "./restaurants";
import { getSchedule } from "./schedule";
import { getVoyageDate } from "./voyages";
import { getShipDay, type World } from "./World";

/**
 * Returns a table's id in the pre-cruise shop. The id consists of the restaurant, the day of the voyage (starting at 1)
 * and the time.
 */
export const getTableBlockId = ({ key }: Restaurant, day: number, time: string) =>
  (RESTAURANTS.findIndex((restaurant) => restaurant.key === key) + 1) * 1_000_000 +
  day * 10_000 +
  Number(time.replace(":", ""));

export function findTableBlock(world: World, id: unknown) {
  const [, index, day, hour, minute] = /^(\d+)(\d\d)(\d\d)(\d\d)$/.exec(String(id)) ?? [];
  const restaurant = RESTAURANTS[Number(index) - 1];
  if (!restaurant) return undefined;
  const time = `${hour}:${minute}`;
  const date = getVoyageDate(world, "next", Number(day));
  return { id: Number(id), restaurant, date, time, serviceDate: toDateTime(date, time), price: restaurant.price };
}

/**
 * Returns the times at which guests can reserve a table: every half hour, until an hour before the restaurant closes.
 */
export const getSeatings = ({ meals }: Restaurant) =>
  meals
    .filter(({ meal }) => meal !== "breakfast")
    .flatMap(({ meal, opens, closes }) => {
      const count = Math.floor((toMinutesOfDay(closes) - 60 - toMinutesOfDay(opens)) / 30) + 1;
      return Array.from({ length: count }, (_, index) => ({
        meal,
        time: toClockTime(toMinutesOfDay(opens) + index * 30),
      }));
    });

/** Number of seats in a restaurant at each reservation time. */
const SEATS_PER_SEATING = 10;

/**
 * Returns the number of free seats. The number decreases on each of the three days after the world was created, and
 * with each reservation in this world.
 */
export function countSeatsLeft(world: World, { key }: Restaurant, date: string, time: string) {
  const index = RESTAURANTS.findIndex((restaurant) => restaurant.key === key);
  // The closer to seven o'clock, the more seats are taken.
  const peakHourSeats = Math.max(0, 4 - Math.abs(toMinutesOfDay(time) - toMinutesOfDay("19:00")) / 30);
  const seatsTakenByOthers = ((Number(date.slice(-2)) * 5 + index * 3 + toMinutesOfDay(time) / 30) % 6) + peakHourSeats;
  const bookedSeats = getSchedule(world)
    .filter(({ type, day, data }) => type === "DINING" && day === date && data.restaurantKey === key)
    .filter(({ data }) => data.time === time)
    .reduce((sum, { data }) => sum + Number(data.totalGuests), 0);
  const seatsFilledSinceStart = Math.min(3, daysBetween(world.today, getShipDay(world)));
  return Math.max(0, Math.floor(SEATS_PER_SEATING - seatsTakenByOthers - bookedSeats - seatsFilledSinceStart));
}
