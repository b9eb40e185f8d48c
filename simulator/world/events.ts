import { at, compactDay, fromCompactDay, isDay, readWallClock, startOfDay, toWallClock } from "./days";
import { PLACES, PROGRAMME, SHOWS } from "./programme";

const MINUTE_MS = 60_000;

/** "2026-05-01T19:30:00" some minutes later. */
const later = (moment: string, minutes: number) => toWallClock(readWallClock(moment) + minutes * MINUTE_MS);

/** "2026-05-01T19:30:00" as "20260501193000". */
const digits = (moment: string) => moment.replace(/\D/g, "");

/** Ids say the day and the place in the programme, so that an event can be found again. */
const eventId = (day: string, index: number) => `${compactDay(day)}${String(index).padStart(2, "0")}`;

const FIRST_SHOW = 80;

export const eventsOn = (day: string) =>
  PROGRAMME.map(({ time, minutes, place, code, cost = 0, variants }, index) => {
    const startTime = at(day, time);
    const [title = "", description = ""] = variants[(startOfDay(day) / 86_400_000) % variants.length] ?? [];
    return {
      id: eventId(day, index),
      title,
      description,
      ...PLACES[place],
      startTime,
      endTime: later(startTime, minutes),
      duration: minutes,
      noEnd: false,
      active: true,
      type: "EVENT",
      allowReservation: false,
      inhouseCode: code,
      cost,
      extraCost: cost > 0,
    };
  });

export type ShipEvent = ReturnType<typeof eventsOn>[number];

export const showsOn = (day: string) =>
  SHOWS.map(({ time, minutes, title, description, accessibleSeats, isSoldOut }, index) => ({
    originType: "XDINING",
    eventId: eventId(day, FIRST_SHOW + index),
    eventName: title,
    venueName: PLACES.theater.location,
    description,
    allowReservation: true,
    startDateTime: digits(at(day, time)),
    endDateTime: digits(later(at(day, time), minutes)),
    wheelchairs: accessibleSeats,
    inventory: [{ status: isSoldOut ? "Sold Out" : "Available" }, { status: "Sold Out" }],
  }));

export type Show = ReturnType<typeof showsOn>[number];

/** The programme of the day that an id begins with. */
const programmeOf = <Entry>(id: string, programmeOn: (day: string) => Entry[]) => {
  const day = fromCompactDay(id);
  return isDay(day) ? programmeOn(day) : [];
};

export const findEvent = (id: string) => programmeOf(id, eventsOn).find((event) => event.id === id);

export const findShow = (id: string) => programmeOf(id, showsOn).find(({ eventId }) => eventId === id);
