/*
 * Turns the repeating daily programme and the shows into dated entries for any day. Nothing is
 * stored: entries are computed on each call, and an id contains its day, so a lookup recreates
 * that day's list and searches it. Events and shows have separate lists and time formats but share
 * the id scheme.
 */
import { fromCompactDay, isIsoDay, parseWallClock, startOfDay, toCompactDay, toDateTime, toWallClock } from "./days";
import { PLACES, PROGRAMME, SHOWS } from "./programme";

const MINUTE_MS = 60_000;

/** Adds minutes to a time such as "2026-05-01T19:30:00". */
const addMinutes = (moment: string, minutes: number) => toWallClock(parseWallClock(moment) + minutes * MINUTE_MS);

/** Converts "2026-05-01T19:30:00" to "20260501193000". */
const toCompactDateTime = (moment: string) => moment.replace(/\D/g, "");

/**
 * Returns an event's id. It consists of the day and the event's position in the programme so that `findEvent` can look
 * up the event.
 */
const buildEventId = (day: string, index: number) => `${toCompactDay(day)}${String(index).padStart(2, "0")}`;

/**
 * Keeps the ids of shows apart from those of events on the same day, provided that the programme
 * has at most 80 entries. The first show on 2026-05-01 has the id "2026050180".
 */
const FIRST_SHOW_INDEX = 80;

export const getEventsOn = (day: string) =>
  PROGRAMME.map(({ time, minutes, place, code, cost = 0, variants }, index) => {
    const startTime = toDateTime(day, time);
    // The number of days since 1970 selects the variant, so variants take turns daily and a day
    // always shows the same one. 2026-05-01 is day 20574: with three variants, it gets the first,
    // and the next day gets the second.
    const [title = "", description = ""] = variants[(startOfDay(day) / 86_400_000) % variants.length] ?? [];
    return {
      id: buildEventId(day, index),
      title,
      description,
      ...PLACES[place],
      startTime,
      endTime: addMinutes(startTime, minutes),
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

export type ShipEvent = ReturnType<typeof getEventsOn>[number];

export const getShowsOn = (day: string) =>
  SHOWS.map(({ time, minutes, title, description, accessibleSeats, isSoldOut }, index) => ({
    originType: "XDINING",
    eventId: buildEventId(day, FIRST_SHOW_INDEX + index),
    eventName: title,
    venueName: PLACES.theater.location,
    description,
    allowReservation: true,
    startDateTime: toCompactDateTime(toDateTime(day, time)),
    endDateTime: toCompactDateTime(addMinutes(toDateTime(day, time), minutes)),
    wheelchairs: accessibleSeats,
    inventory: [{ status: isSoldOut ? "Sold Out" : "Available" }, { status: "Sold Out" }],
  }));

export type Show = ReturnType<typeof getShowsOn>[number];

/** Returns the programme for the day in an event's id. */
const getProgrammeForEventId = <Entry>(id: string, programmeOn: (day: string) => Entry[]) => {
  // Uses the first eight digits and drops the position. An id without a valid day leads to an
  // empty list, so the lookup returns undefined instead of throwing.
  const day = fromCompactDay(id);
  return isIsoDay(day) ? programmeOn(day) : [];
};

export const findEvent = (id: string) => getProgrammeForEventId(id, getEventsOn).find((event) => event.id === id);

export const findShow = (id: string) => getProgrammeForEventId(id, getShowsOn).find(({ eventId }) => eventId === id);
