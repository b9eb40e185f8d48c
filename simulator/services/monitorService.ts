import type { Service } from "../http/Service";

/** Receives the app's reports of failed requests. Tests find them in the log of requests. */
export const monitorService: Service = {
  area: "management",
  open: { "POST /monitor/v1/feedback": () => ({ received: true }) },
  neverExpected: ["POST /vovodiv/postin/onboard", "GET /vovodiv/postin/session"],
};
