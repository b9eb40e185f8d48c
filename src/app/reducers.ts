import { reducers as checkin } from "#features/checkin/reducers";
import { reducers as commerce } from "#features/commerce/reducers";
import { reducers as cruise } from "#features/cruise/reducers";
import { reducers as dining } from "#features/dining/reducers";
import { reducers as events } from "#features/events/reducers";
import { reducers as excursions } from "#features/excursions/reducers";
import { reducers as fleet } from "#features/fleet/reducers";
import { reducers as identity } from "#features/identity/reducers";
import { reducers as messaging } from "#features/messaging/reducers";
import { reducers as onboard } from "#features/onboard/reducers";
import { reducers as ordering } from "#features/ordering/reducers";
import { reducers as passes } from "#features/passes/reducers";
import { reducers as spa } from "#features/spa/reducers";
import type { SliceReducers } from "#state/SliceReducers";
import { reducers as shared } from "#state/slices/reducers";

/**
 * All of the app's reducers. They load with the first screen, so keep their files small: don't import components, and
 * access each message and action type by name, e.g. `appMessages.home` so that the build can inline it.
 */
export const reducers: readonly SliceReducers[] = [
  shared,
  identity,
  cruise,
  commerce,
  dining,
  events,
  excursions,
  spa,
  fleet,
  messaging,
  onboard,
  ordering,
  passes,
  checkin,
];
