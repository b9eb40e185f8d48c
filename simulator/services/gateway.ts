import { badRequest } from "../frame/refusal";
import { File, type Service } from "../frame/Service";
import { fieldPage } from "../gateway/gatewayScript";
import { cardSessionState, isCardField, typeIntoCard } from "../world/cards";

/** The card gateway itself, a company of its own: the fields that it puts on the page, and what is typed there. */
export const gateway: Service = {
  area: "outside",
  open: {
    "GET /gateway/field": () => new File("text/html; charset=utf-8", fieldPage),
    "GET /gateway/session/:id": ({ world, params }) => cardSessionState(world, params.id ?? ""),
    "PUT /gateway/session/:id/:field": ({ world, params, body }) => {
      if (!isCardField(params.field) || typeof body.value !== "string") throw badRequest("No such field");
      typeIntoCard(world, params.id ?? "", params.field, body.value, body.wasThere === true);
    },
  },
};
