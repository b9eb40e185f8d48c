import { epics as analytics } from "#analytics/epics";
import { epics as checkin } from "#features/checkin/epics";
import { epics as commerce } from "#features/commerce/epics";
import { epics as cruise } from "#features/cruise/epics";
import { epics as dining } from "#features/dining/epics";
import { epics as events } from "#features/events/epics";
import { epics as excursions } from "#features/excursions/epics";
import { epics as fleet } from "#features/fleet/epics";
import { epics as identity } from "#features/identity/epics";
import { epics as messaging } from "#features/messaging/epics";
import { epics as onboard } from "#features/onboard/epics";
import { epics as ordering } from "#features/ordering/epics";
import { epics as passes } from "#features/passes/epics";
import { epics as spa } from "#features/spa/epics";
import type { AppEpic } from "#net/EpicDependencies";
import { toastEpic } from "#ui/overlays/toasts/toastEpic";
import { epics as sync } from "./sync/epics";

export { epicDependencies } from "./store/epicDependencies";

/**
 * All of the app's epics. They load after the first screen, and then also receive all actions that were dispatched
 * earlier. To keep their chunk small, don't import components in epic files, and load rarely used code with `import()`.
 */
export const epics: readonly AppEpic[] = [
  ...sync,
  toastEpic,
  ...analytics,
  ...identity,
  ...cruise,
  ...commerce,
  ...dining,
  ...events,
  ...excursions,
  ...spa,
  ...fleet,
  ...messaging,
  ...onboard,
  ...ordering,
  ...passes,
  ...checkin,
];
