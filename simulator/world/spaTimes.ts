import { conflict } from "../frame/refusal";
import { addDays, compactDay, daysBetween } from "./days";
import { SPA, type Treatment } from "./spa";
import { sailingDays, sailingOn } from "./voyages";
import { perWorld, type World } from "./World";

const OPENS = 8 * 60;
const CLOSES = 21 * 60;
const STEP = 45;

/** For this treatment's cheap times before noon somebody else is always faster. */
const SOUGHT_AFTER = "8102";

/** Around noon, when most guests are ashore. */
export const bestPriceOf = ({ price }: Treatment) => Math.round(price * 0.85);

const takenIn = perWorld(() => new Set<number>());

/** A time names its treatment, its day and its beginning: 8101 260504 0930. */
const idOf = (treatment: Treatment, day: string, startTime: number) =>
  Number(treatment.id + compactDay(day).slice(2) + String(startTime).padStart(4, "0"));

/** Every 45 minutes, but for what others have booked; fewer on days at sea, cheaper around noon. */
function timesOf(world: World, treatment: Treatment, day: string) {
  const sailing = sailingOn(world, day);
  if (!sailing || day === sailingDays(world, sailing).last) return [];
  const number = daysBetween(sailingDays(world, sailing).first, day);
  const taken = takenIn(world);
  return Array.from({ length: Math.floor((CLOSES - treatment.minutes - OPENS) / STEP) + 1 }, (_, index) => index)
    .filter((index) => (index * 7 + number * 3 + Number(treatment.id)) % 5 > 1)
    .map((index) => {
      const minutes = OPENS + index * STEP;
      const startTime = Math.floor(minutes / 60) * 100 + (minutes % 60);
      const bestPrice = startTime >= 1100 && startTime < 1400;
      return {
        resHoldId: idOf(treatment, day, startTime),
        startTime,
        price: bestPrice ? bestPriceOf(treatment) : treatment.price,
        bestPrice,
        guestDuration: treatment.minutes,
      };
    })
    .filter(({ resHoldId }) => !taken.has(resHoldId));
}

export const spaDays = (world: World, treatment: Treatment, from: string, to: string) =>
  Array.from({ length: Math.min(daysBetween(from, to), 31) + 1 }, (_, index) => addDays(from, index))
    .map((date) => ({ date, timeSlots: timesOf(world, treatment, date) }))
    .filter(({ timeSlots }) => timeSlots.length > 0);

function findTime(world: World, id: unknown) {
  const [, treatmentId, year, month, day] = /^(\d{4})(\d\d)(\d\d)(\d\d)\d{4}$/.exec(String(id)) ?? [];
  const treatment = SPA.flatMap(({ treatments }) => treatments).find((candidate) => candidate.id === treatmentId);
  if (!treatment) return undefined;
  const times = timesOf(world, treatment, `20${year}-${month}-${day}`);
  return { treatment, time: times.find(({ resHoldId }) => String(resHoldId) === String(id)) };
}

/** What that time costs; nothing for one that isn't on the list. */
export const spaTimePrice = (world: World, id: unknown) => findTime(world, id)?.time?.price;

/** Refuses a time that is gone, be it only just now. */
export function checkSpaTime(world: World, id: unknown) {
  const found = findTime(world, id);
  if (!found) return;
  const { treatment, time } = found;
  const isSnatched = treatment.id === SOUGHT_AFTER && time?.bestPrice && time.startTime < 1200;
  if (time && !isSnatched) return;
  takenIn(world).add(Number(id));
  throw conflict("SHOP-4005", "Somebody else has just booked this time.");
}

/** The guest's own time is gone for the others. */
export const takeSpaTime = (world: World, id: unknown) => takenIn(world).add(Number(id));
