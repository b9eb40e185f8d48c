import { perWorld } from "../world/World";
import { ashoreRecords } from "./ashore";
import type { ContentRecord } from "./ContentRecord";
import { diningRecords } from "./dining";
import { expeditionRecords } from "./expedition";
import { homeRecords } from "./home";
import { loungeRecords } from "./lounges";
import { orderingRecords } from "./ordering";
import { pageRecords } from "./pages";
import { voyageRecords } from "./voyage";

/** Everything that the editors have published, with the dates of one world. */
export const recordsOf = perWorld((world): ContentRecord[] => [
  {
    id: "flags",
    name: "Feature flags",
    type: "featureFlags",
    data: { active: true, file: { ref: "featureFlags.json" } },
  },
  ...homeRecords(world),
  ...pageRecords(world),
  ...voyageRecords(world),
  ...diningRecords(),
  ...loungeRecords(),
  ...orderingRecords(),
  ...ashoreRecords(),
  ...expeditionRecords(world),
]);
