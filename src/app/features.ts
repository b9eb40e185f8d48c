import { epics as analyticsEpics } from "#analytics/epics";
import { epics as commerceEpics } from "#features/commerce/epics";
import { reducers as commerceReducers } from "#features/commerce/reducers";
import { epics as cruiseEpics } from "#features/cruise/epics";
import { reducers as cruiseReducers } from "#features/cruise/reducers";
import { epics as eventsEpics } from "#features/events/epics";
import { reducers as eventsReducers } from "#features/events/reducers";
import { epics as identityEpics } from "#features/identity/epics";
import { reducers as identityReducers } from "#features/identity/reducers";
import { epics as messagingEpics } from "#features/messaging/epics";
import { reducers as messagingReducers } from "#features/messaging/reducers";
import { epics as onboardEpics } from "#features/onboard/epics";
import { reducers as onboardReducers } from "#features/onboard/reducers";
import { epics as passesEpics } from "#features/passes/epics";
import { reducers as passesReducers } from "#features/passes/reducers";
import type { AppEpic } from "#net/EpicDependencies";
import { epics as serverEpics } from "#net/epics";
import type { Slices } from "#state/Slices";
import { reducers as sharedReducers } from "#state/slices/reducers";
import { toastEpic } from "#ui/overlays/toasts/toastEpic";

interface Feature {
  reducers?: Slices;
  epics?: readonly AppEpic[];
}

/**
 * What the features give to the state tree and to the root epic. A new one gets a line here, and its screens a row in
 * the route table. All of this comes with the first screen, so these files import no component, name texts and action
 * types one by one (`appMessages.home`), and leave to `import()` what only some guests need.
 */
export const features: readonly Feature[] = [
  { reducers: sharedReducers, epics: [...serverEpics, toastEpic, ...analyticsEpics] },
  { reducers: identityReducers, epics: identityEpics },
  { reducers: cruiseReducers, epics: cruiseEpics },
  { reducers: commerceReducers, epics: commerceEpics },
  { reducers: eventsReducers, epics: eventsEpics },
  { reducers: messagingReducers, epics: messagingEpics },
  { reducers: onboardReducers, epics: onboardEpics },
  { reducers: passesReducers, epics: passesEpics },
];
