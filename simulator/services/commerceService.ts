import { GATEWAY_MERCHANT, GATEWAY_VERSION, gatewayScript } from "../gateway/gatewayScript";
import { notFound } from "../http/HttpError";
import { FileResponse, type Service } from "../http/Service";
import { openCardSession } from "../world/cards";

/** Opens sessions at the card gateway and serves the gateway's library. */
export const commerceService: Service = {
  signedIn: {
    "GET /commerce/v1.0.0/gateway/companyCode/QMR": ({ world }) => ({
      gatewayApiVersion: GATEWAY_VERSION,
      gatewayMID: GATEWAY_MERCHANT,
      sessionId: openCardSession(world).id,
    }),
    "GET /mastercard/hosted/na-gateway/:version/:merchant/session.js": ({ params }) => {
      if (params.version !== GATEWAY_VERSION || params.merchant !== GATEWAY_MERCHANT) throw notFound("Library");
      return new FileResponse("text/javascript; charset=utf-8", gatewayScript);
    },
  },
};
