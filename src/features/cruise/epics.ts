import type { AppEpic } from "#net/EpicDependencies";
import { calls as bookingCalls } from "./bookings/api";
import { calls as homeCalls } from "./home/api";
import { calls as itineraryCalls } from "./itinerary/api";
import { dressCodeEpics } from "./itinerary/dressCodeEpics";

export const epics: readonly AppEpic[] = [...bookingCalls, ...itineraryCalls, ...homeCalls, ...dressCodeEpics];
