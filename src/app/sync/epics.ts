import { epics as deviceEpics } from "./deviceEpics";
import { epics as featureFlagEpics } from "./featureFlagEpics";
import { epics as reservationTicketEpics } from "./reservationTicketEpics";
import { epics as shipEpics } from "./shipEpics";

export const epics = [...deviceEpics, ...featureFlagEpics, ...shipEpics, ...reservationTicketEpics];
