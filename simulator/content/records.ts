import { memoizePerWorld } from "../world/World";
import type { ContentRecord } from "./ContentRecord";
import { createDiningRecords } from "./dining";
import { createExcursionAndSpaRecords } from "./excursionsAndSpa";
import { createExpeditionRecords } from "./expedition";
import { createHomeRecords } from "./home";
import { createLoungeRecords } from "./lounges";
import { createOrderingRecords } from "./ordering";
import { createPageRecords } from "./pages";
import { createVoyageRecords } from "./voyage";

/** Returns all published records. Their dates match the world's voyages. */
export const getContentRecords = memoizePerWorld((world): ContentRecord[] => [
  {
    id: "flags",
    name: "Feature flags",
    type: "featureFlags",
    data: { active: true, file: { ref: "featureFlags.json" } },
  },
  ...createHomeRecords(world),
  ...createPageRecords(world),
  ...createVoyageRecords(world),
  ...createDiningRecords(),
  ...createLoungeRecords(),
  ...createOrderingRecords(),
  ...createExcursionAndSpaRecords(),
  ...createExpeditionRecords(world),
]);
