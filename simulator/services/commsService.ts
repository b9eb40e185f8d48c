import { requireString } from "../http/fields";
import { badRequest } from "../http/HttpError";
import type { Service } from "../http/Service";

/** Sends emails for the app. The template determines the recipient. */
export const commsService: Service = {
  signedIn: {
    "POST /comms/v1.0.0/email/companyCode/QMR": ({ body }) => {
      if (requireString(body, "templateName") !== "feedback") throw badRequest("No such template");
      requireString(Object(body.templateData), "feedback");
      return { sent: true };
    },
  },
};
