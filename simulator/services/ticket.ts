import { notFound } from "../frame/refusal";
import type { Service } from "../frame/Service";
import { ticketState } from "../world/tickets";

export const ticket: Service = {
  signedIn: {
    "GET /ticket/v1.0.0/ticket/:id": ({ world, params }) => {
      const state = ticketState(world, params.id ?? "");
      if (!state) throw notFound("Ticket");
      return state;
    },
  },
};
