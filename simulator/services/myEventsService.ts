/*
 * Keeps a guest's saved events and show bookings in the world's schedule. Both kinds lie in the
 * same list and are told apart by type, "EVENT" or "XDINING_EVENT", so each search has to test the
 * type too. Every route runs requireGuestBooking before it changes the list. Saving an event
 * leaves the booking step to bookOrIssueTicket, which receives it as a callback; seats for a show
 * are checked and entered here.
 */
import { requireString } from "../http/fields";
import { badRequest, conflict, notFound } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { findEvent, findShow } from "../world/events";
import {
  createEventEntry,
  createShowEntry,
  getSchedule,
  getScheduleDay,
  removeScheduleEntry,
  type ScheduleEntry,
} from "../world/schedule";
import { bookOrIssueTicket } from "../world/tickets";
import { requireGuestBooking } from "./access";

/**
 * An entry whose data has no event compares undefined with the id and simply doesn't match.
 */
const isEntryForEvent = ({ type, data }: ScheduleEntry, wanted: ScheduleEntry["type"], eventId: string) =>
  type === wanted && data.event?.id === eventId;

function addEvent(call: SignedInCall) {
  const { world, params, body } = call;
  const guest = params.principal ?? "";
  requireGuestBooking(call, guest);
  const eventId = requireString(body, "eventId");
  const plannedEvent = findEvent(eventId);
  if (!plannedEvent) throw notFound("Event");
  // The later spread wins: a start time set in the world's events replaces the planned one, also
  // for the day looked up below.
  const event = { ...plannedEvent, ...world.events[eventId] };
  return bookOrIssueTicket(world, {
    type: "MYEVENTS",
    request: { eventId },
    userList: [guest],
    path: `/myEvents/v1.0.0/user/${guest}/myEvent`,
    refusalCode: "V3000",
    // Old entry out, new entry in: the order matters, because the removal would match the new
    // entry as well.
    book: () => {
      removeScheduleEntry(world, (entry) => isEntryForEvent(entry, "EVENT", eventId) && entry.guests.includes(guest));
      const entry = createEventEntry(guest, event);
      getSchedule(world).push(entry);
      return entry.data;
    },
    // The first ten characters of the start time are the day, assuming year, month and day come
    // first.
    daySchedule: () => getScheduleDay(world, guest, event.startTime.slice(0, 10)),
  });
}

/** Reserves adjacent seats for a show. */
function reserveSeats(call: SignedInCall) {
  const { world, query, body } = call;
  const eventId = requireString(body, "eventId");
  const guests = Array.isArray(body.guests) ? body.guests.map(String) : [];
  const show = findShow(eventId);
  if (!show) throw notFound("Event");
  // An absent list, or a value that isn't an array, has become an empty list by now and is refused
  // here.
  if (!guests.length) throw badRequest("guests is missing");
  for (const guest of [query.fidelioId, ...guests]) requireGuestBooking(call, guest);
  // One available inventory item is enough for this test. With two wheelchair places a request for
  // two passes and one for three is refused; a missing number becomes NaN, which is never greater.
  if (!show.inventory.some(({ status }) => status === "Available") || Number(body.wheelchairs) > show.wheelchairs) {
    throw conflict("V3000", "Not enough seats");
  }
  // Looks for any overlap between the guests of existing bookings for this show and those of the
  // request.
  const hasGuestSeat = getSchedule(world).some(
    (entry) => isEntryForEvent(entry, "XDINING_EVENT", eventId) && entry.guests.some((guest) => guests.includes(guest)),
  );
  if (hasGuestSeat) throw conflict("R10037", "One of the guests has a seat already");
  // The index is added to 7, so two guests get F7 and F8.
  const seats = guests.map((_, index) => `F${7 + index}`);
  const entry = createShowEntry(show, guests, seats);
  getSchedule(world).push(entry);
  return { bookingId: entry.data.id, tableNumbers: seats };
}

export const myEventsService: Service = {
  signedIn: {
    "POST /myEvents/v1.0.0/user/:principal/myEvent": addEvent,
    "DELETE /myEvents/v1.0.0/user/:principal/myEvent/:userEventId": (call) => {
      const { principal = "", userEventId } = call.params;
      requireGuestBooking(call, principal);
      const isSavedEvent = ({ type, data, guests }: ScheduleEntry) =>
        type === "EVENT" && data.id === userEventId && guests.includes(principal);
      if (!removeScheduleEntry(call.world, isSavedEvent)) {
        throw notFound("Saved event");
      }
    },
    "POST /myEvents/v1.0.0/xdining/event": reserveSeats,
    "DELETE /myEvents/v1.0.0/xdining/event/user/:principal/bookingId/:bookingId": (call) => {
      requireGuestBooking(call, call.params.principal);
      if (
        !removeScheduleEntry(
          call.world,
          ({ type, data }) => type === "XDINING_EVENT" && data.id === call.params.bookingId,
        )
      ) {
        throw notFound("Booking");
      }
    },
  },
};
