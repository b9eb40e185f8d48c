import { notFound } from "../http/HttpError";
import type { Service } from "../http/Service";
import { getTicketState } from "../world/tickets";

export const ticketService: Service = {
  signedIn: {
    "GET /ticket/v1.0.0/ticket/:id": ({ world, params }) => {
      const state = getTicketState(world, params.id ?? "");
      if (!state) throw notFound("Ticket");
      return state;
    },
  },
};
