import type { Service } from "../http/Service";
import { getFleetStatus } from "../world/fleet";

export const weatherService: Service = {
  open: { "GET /weather/v1.0.0/fleetStatus": ({ world }) => getFleetStatus(world) },
};
