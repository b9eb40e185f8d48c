import { textField } from "../frame/fields";
import { badRequest } from "../frame/refusal";
import type { Service } from "../frame/Service";

/** Writes e-mails for the app; who gets them stands in the template. */
export const comms: Service = {
  signedIn: {
    "POST /comms/v1.0.0/email/companyCode/QMR": ({ body }) => {
      if (textField(body, "templateName") !== "feedback") throw badRequest("No such template");
      textField(Object(body.templateData), "feedback");
      return { sent: true };
    },
  },
};
