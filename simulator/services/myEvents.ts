/*
 * Saves events to a guest's schedule, reserves show seats and removes both again. The routes share
 * the schedule held in the world, where "EVENT" marks a saved event and "XDINING_EVENT" a show
 * booking. Each route passes the guest to bookingFor before it changes the schedule. A saved event
 * goes through reserve, which gets the booking step as a callback, while show seats are pushed
 * directly.
 */
import { textField } from "../frame/fields";
import { badRequest, conflict, notFound } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { findEvent, findShow } from "../world/events";
import { removeEntry, type ScheduleEntry, savedEvent, scheduleDays, scheduleOf, showEntry } from "../world/schedule";
import { reserve } from "../world/tickets";
import { bookingFor } from "./access";

/**
 * The type is compared first, so the event's id is read only from entries of the wanted type.
 */
const isFor = ({ type, data }: ScheduleEntry, wanted: ScheduleEntry["type"], eventId: string) =>
  type === wanted && (data.event as { id: string }).id === eventId;

function addEvent(call: SignedInCall) {
  const { world, params, body } = call;
  const guest = params.principal ?? "";
  bookingFor(call, guest);
  const eventId = textField(body, "eventId");
  const planned = findEvent(eventId);
  if (!planned) throw notFound("Event");
  // Values in the world's events override the planned ones; without an entry there, the spread
  // adds nothing and the plan stands.
  const event = { ...planned, ...world.events[eventId] };
  return reserve(world, {
    type: "MYEVENTS",
    request: { eventId },
    userList: [guest],
    path: `/myEvents/v1.0.0/user/${guest}/myEvent`,
    refusalCode: "V3000",
    book: () => {
      // The guest's earlier entry for this event goes first, so saving it again replaces it
      // instead of adding a second.
      removeEntry(world, (entry) => isFor(entry, "EVENT", eventId) && entry.guests.includes(guest));
      const entry = savedEvent(guest, event);
      scheduleOf(world).push(entry);
      return entry.data;
    },
    daySchedule: () => scheduleDays(world, guest, event.startTime.slice(0, 10))[0],
  });
}

/** Seats for a show, side by side. */
function reserveSeats(call: SignedInCall) {
  const { world, query, body } = call;
  const eventId = textField(body, "eventId");
  const guests = Array.isArray(body.guests) ? body.guests.map(String) : [];
  const show = findShow(eventId);
  if (!show) throw notFound("Event");
  if (!guests.length) throw badRequest("guests is missing");
  // The guest named in the query is checked as well as those who get seats.
  for (const guest of [query.fidelioId, ...guests]) bookingFor(call, guest);
  if (!show.inventory.some(({ status }) => status === "Available") || Number(body.wheelchairs) > show.wheelchairs) {
    throw conflict("V3000", "Not enough seats");
  }
  // One seated guest is enough to refuse the whole party, and this runs before the push, so no
  // part of the party is booked.
  const isTaken = scheduleOf(world).some(
    (entry) => isFor(entry, "XDINING_EVENT", eventId) && entry.guests.some((guest) => guests.includes(guest)),
  );
  if (isTaken) throw conflict("R10037", "One of the guests has a seat already");
  // Numbering starts at 7, so three guests get F7, F8 and F9, in the order of the request.
  const seats = guests.map((_, index) => `F${7 + index}`);
  const entry = showEntry(show, guests, seats);
  scheduleOf(world).push(entry);
  return { bookingId: entry.data.id, tableNumbers: seats };
}

export const myEvents: Service = {
  signedIn: {
    "POST /myEvents/v1.0.0/user/:principal/myEvent": addEvent,
    "DELETE /myEvents/v1.0.0/user/:principal/myEvent/:userEventId": (call) => {
      const { principal = "", userEventId } = call.params;
      bookingFor(call, principal);
      // Type, id and guest must all match, so another guest's saved event counts as not found.
      const isMeant = ({ type, data, guests }: ScheduleEntry) =>
        type === "EVENT" && data.id === userEventId && guests.includes(principal);
      if (!removeEntry(call.world, isMeant)) {
        throw notFound("Saved event");
      }
    },
    "POST /myEvents/v1.0.0/xdining/event": reserveSeats,
    "DELETE /myEvents/v1.0.0/xdining/event/user/:principal/bookingId/:bookingId": (call) => {
      bookingFor(call, call.params.principal);
      if (!removeEntry(call.world, ({ type, data }) => type === "XDINING_EVENT" && data.id === call.params.bookingId)) {
        throw notFound("Booking");
      }
    },
  },
};
