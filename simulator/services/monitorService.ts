import type { Service } from "../http/Service";

/** The management server takes the app's reports of failed calls; they are kept in the world's list of requests. */
export const monitorService: Service = {
  area: "management",
  open: { "POST /monitor/v1/feedback": () => ({ received: true }) },
  neverExpected: ["POST /vovodiv/postin/onboard", "GET /vovodiv/postin/session"],
};
