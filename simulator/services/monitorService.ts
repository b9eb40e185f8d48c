import type { Service } from "../http/Service";

/** Receives the app's reports of failed requests. Tests read these reports from the request log. */
export const monitorService: Service = {
  area: "management",
  open: { "POST /monitor/v1/feedback": () => ({ received: true }) },
  neverExpected: ["POST /vovodiv/postin/onboard", "GET /vovodiv/postin/session"],
};
