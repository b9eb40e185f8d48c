import { conflict } from "../http/HttpError";
import { addDays, daysBetween, toCompactDay } from "./days";
import { SPA_CATEGORIES, type Treatment } from "./spa";
import { findSailingOn, getSailingDates } from "./voyages";
import { memoizePerWorld, type World } from "./World";

const OPENING_MINUTE = 8 * 60;
const CLOSING_MINUTE = 21 * 60;
const SLOT_INTERVAL_MINUTES = 45;

/** This treatment's discounted slots before noon look free, but are taken when the guest tries to book them. */
const CONTESTED_TREATMENT_ID = "8102";

/** Returns the lower price around noon, when most guests are ashore. */
export const getBestPrice = ({ price }: Treatment) => Math.round(price * 0.85);

const getTakenSlots = memoizePerWorld(() => new Set<number>());

/**
 * Returns the id of a time slot. It consists of the treatment, the day and the start time, e.g. 81012605040930 for
 * treatment 8101 on 2026-05-04 at 9:30.
 */
const toSlotId = (treatment: Treatment, day: string, startTime: number) =>
  Number(treatment.id + toCompactDay(day).slice(2) + String(startTime).padStart(4, "0"));

/** Converts minutes since midnight to the format of the booking service, e.g. 570 to 930 for 9:30. */
const toStartTime = (minutes: number) => Math.floor(minutes / 60) * 100 + (minutes % 60);

/** Whether the time is around noon, when treatments cost less. */
const isBestPriceTime = (startTime: number) => startTime >= 1100 && startTime < 1400;

/**
 * Simulates other guests' bookings: two out of every five consecutive slots are already taken. The treatment and the
 * day determine which ones.
 */
const isTakenByOtherGuest = (slotIndex: number, dayNumber: number, treatment: Treatment) =>
  (slotIndex * 7 + dayNumber * 3 + Number(treatment.id)) % 5 <= 1;

/** Returns the free time slots for a treatment. A slot starts every 45 minutes. */
function getFreeSlots(world: World, treatment: Treatment, day: string) {
  const sailing = findSailingOn(world, day);
  if (!sailing || day === getSailingDates(world, sailing).last) return [];
  const dayNumber = daysBetween(getSailingDates(world, sailing).first, day);
  const takenSlots = getTakenSlots(world);
  const lastStartMinute = CLOSING_MINUTE - treatment.minutes;
  const slotCount = Math.floor((lastStartMinute - OPENING_MINUTE) / SLOT_INTERVAL_MINUTES) + 1;
  return Array.from({ length: slotCount }, (_, index) => index)
    .filter((index) => !isTakenByOtherGuest(index, dayNumber, treatment))
    .map((index) => {
      const startTime = toStartTime(OPENING_MINUTE + index * SLOT_INTERVAL_MINUTES);
      const bestPrice = isBestPriceTime(startTime);
      return {
        resHoldId: toSlotId(treatment, day, startTime),
        startTime,
        price: bestPrice ? getBestPrice(treatment) : treatment.price,
        bestPrice,
        guestDuration: treatment.minutes,
      };
    })
    .filter(({ resHoldId }) => !takenSlots.has(resHoldId));
}

export const getSpaDays = (world: World, treatment: Treatment, from: string, to: string) =>
  Array.from({ length: Math.min(daysBetween(from, to), 31) + 1 }, (_, index) => addDays(from, index))
    .map((date) => ({ date, timeSlots: getFreeSlots(world, treatment, date) }))
    .filter(({ timeSlots }) => timeSlots.length > 0);

function findSpaTime(world: World, id: unknown) {
  const [, treatmentId, year, month, day] = /^(\d{4})(\d\d)(\d\d)(\d\d)\d{4}$/.exec(String(id)) ?? [];
  const treatment = SPA_CATEGORIES.flatMap(({ treatments }) => treatments).find(
    (candidate) => candidate.id === treatmentId,
  );
  if (!treatment) return undefined;
  const times = getFreeSlots(world, treatment, `20${year}-${month}-${day}`);
  return { treatment, time: times.find(({ resHoldId }) => String(resHoldId) === String(id)) };
}

/** Returns the price of a time slot, or undefined if the slot isn't free. */
export const getSpaTimePrice = (world: World, id: unknown) => findSpaTime(world, id)?.time?.price;

/** Throws if a time slot is no longer free. */
export function assertSpaTimeIsFree(world: World, id: unknown) {
  const found = findSpaTime(world, id);
  if (!found) return;
  const { treatment, time } = found;
  const hasJustBeenTaken = treatment.id === CONTESTED_TREATMENT_ID && time?.bestPrice && time.startTime < 1200;
  if (time && !hasJustBeenTaken) return;
  getTakenSlots(world).add(Number(id));
  throw conflict("SHOP-4005", "Somebody else has just booked this time.");
}

/** Marks a time slot as taken after a guest has booked it. */
export const reserveSpaTime = (world: World, id: unknown) => getTakenSlots(world).add(Number(id));
