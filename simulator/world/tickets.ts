import { createId } from "./schedule";
import { memoizePerWorld, type World } from "./World";

type TicketType = "DINING" | "EXCURSIONS" | "MYEVENTS";

interface Ticket {
  id: string;
  type: TicketType;
  request: Record<string, unknown>;
  userList: string[];
  /** Address that the reservation was sent to. */
  path: string;
  /** Books it, once, and says which day's schedule changed. */
  confirm: () => unknown;
  /** Set when confirmed. */
  userScheduleForDay?: unknown;
  /** Why it is refused when it is. */
  refusalCode: string;
}

const getTickets = memoizePerWorld(() => new Map<string, Ticket>());

/** Off the ship reservations may be decided later: the answer is then a ticket in their place. */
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

/** A ticket has the state that the world's reservations have when it is asked for. */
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
