import { cardFieldPage } from "../gateway/gatewayScript";
import { badRequest } from "../http/HttpError";
import { FileResponse, type Service } from "../http/Service";
import { getCardSessionState, isCardField, setCardFieldValue } from "../world/cards";

/**
 * Card gateway, which another company operates. Serves the card fields and receives the data that guests enter there.
 */
export const gatewayService: Service = {
  area: "outside",
  open: {
    "GET /gateway/field": () => new FileResponse("text/html; charset=utf-8", cardFieldPage),
    "GET /gateway/session/:id": ({ world, params }) => getCardSessionState(world, params.id ?? ""),
    "PUT /gateway/session/:id/:field": ({ world, params, body }) => {
      if (!isCardField(params.field) || typeof body.value !== "string") throw badRequest("No such field");
      setCardFieldValue(world, params.id ?? "", params.field, body.value, body.wasThere === true);
    },
  },
};
