import { epics as analytics } from "#analytics/epics";
import { epics as checkin } from "#features/checkin/epics";
import { epics as commerce } from "#features/commerce/epics";
import { epics as cruise } from "#features/cruise/epics";
import { epics as dining } from "#features/dining/epics";
import { epics as events } from "#features/events/epics";
import { epics as excursionsAndSpa } from "#features/excursions-spa/epics";
import { epics as fleet } from "#features/fleet/epics";
import { epics as identity } from "#features/identity/epics";
import { epics as messaging } from "#features/messaging/epics";
import { epics as onboard } from "#features/onboard/epics";
import { epics as ordering } from "#features/ordering/epics";
import { epics as passes } from "#features/passes/epics";
import type { AppEpic } from "#net/EpicDependencies";
import { epics as servers } from "#net/epics";
import { toastEpic } from "#ui/overlays/toasts/toastEpic";

export { epicDependencies } from "./epicDependencies";

/**
 * What the features do on their own. It comes in one script behind the first screen, and hears of all that has happened
 * by then. So these files too import no component, and leave to `import()` what only some guests need.
 */
export const epics: readonly AppEpic[] = [
  ...servers,
  toastEpic,
  ...analytics,
  ...identity,
  ...cruise,
  ...commerce,
  ...dining,
  ...events,
  ...excursionsAndSpa,
  ...fleet,
  ...messaging,
  ...onboard,
  ...ordering,
  ...passes,
  ...checkin,
];
