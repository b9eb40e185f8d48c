import { createId } from "./schedule";
import { memoizePerWorld, type World } from "./World";

type TicketType = "DINING" | "EXCURSIONS" | "MYEVENTS";

interface Ticket {
  id: string;
  type: TicketType;
  request: Record<string, unknown>;
  userList: string[];
  /** Path of the reservation request. */
  path: string;
  /** Makes the reservation and returns the guest's schedule for that day. Must be called only once. */
  confirm: () => unknown;
  /** The guest's schedule for that day. Only set after the reservation was confirmed. */
  userScheduleForDay?: unknown;
  /** Error code in the response if the reservation is rejected. */
  refusalCode: string;
}

const getTickets = memoizePerWorld(() => new Map<string, Ticket>());

/** Makes a reservation. If the world's `reservations` setting delays the decision, returns a ticket instead. */
export function bookOrIssueTicket<T>(
  world: World,
  details: Omit<Ticket, "id" | "confirm"> & { book: () => T; daySchedule: () => unknown },
): T | { id: string; type: TicketType; status: "PENDING"; path: string } {
  const { book, daySchedule, ...ticket } = details;
  if (world.reservations === "now") return book();
  const id = createId();
  const confirm = () => {
    book();
    return daySchedule();
  };
  getTickets(world).set(id, { ...ticket, id, confirm });
  return { id, type: ticket.type, status: "PENDING", path: ticket.path };
}

/** Returns a ticket's current state, which depends on the world's `reservations` setting. */
export function getTicketState(world: World, id: string) {
  const ticket = getTickets(world).get(id);
  if (!ticket) return undefined;
  const { type, request, userList, path } = ticket;
  if (world.reservations === "pending") return { id, type, status: "PENDING", request, path };
  if (world.reservations === "denied") {
    const response = { secondaryStatusCode: ticket.refusalCode };
    return { id, type, status: "DENIED", responseStatus: { requestStatus: "DENIED" }, request, response, path };
  }
  ticket.userScheduleForDay ??= ticket.confirm();
  return {
    id,
    type,
    status: "CONFIRMED",
    responseStatus: { requestStatus: "CONFIRMED" },
    request,
    response: { reservationID: `R${id}` },
    userList,
    userScheduleForDay: ticket.userScheduleForDay,
    path,
  };
}
