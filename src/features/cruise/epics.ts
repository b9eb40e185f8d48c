import type { AppEpic } from "#net/EpicDependencies";
import { calls as bookingCalls } from "./api/bookings";
import { calls as homeCalls } from "./api/homeContent";
import { calls as itineraryCalls } from "./api/itinerary";
import { dressCodeEpics } from "./dressCodeEpics";

export const epics: readonly AppEpic[] = [...bookingCalls, ...itineraryCalls, ...homeCalls, ...dressCodeEpics];
