import { perWorld } from "../world/World";
import type { ContentRecord } from "./ContentRecord";
import { homeRecords } from "./home";

/** Everything the editors have published, for one world's dates. */
export const recordsOf = perWorld((world): ContentRecord[] => [
  { id: "flags", name: "Feature flags", type: "featureFlags", data: { active: true, file: "featureFlags.json" } },
  ...homeRecords(world),
]);
