import type { Service } from "../frame/Service";
import { fleetStatus } from "../world/fleet";

export const weather: Service = {
  open: { "GET /weather/v1.0.0/fleetStatus": ({ world }) => fleetStatus(world) },
};
