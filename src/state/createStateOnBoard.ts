import { initialState } from "./initialState";
import type { RootState } from "./RootState";
import type { EventItem, ScheduleItem } from "./types/account";

/** Guest in the state that `createStateOnBoard` returns. */
export const GUEST_ID = "100";
const party = [
  {
    userID: GUEST_ID,
    firstName: "Ada",
    lastName: "A",
    estimatedEmbarkationDate: "2026-05-10",
    estimatedDisembarkationDate: "2026-05-17",
  },
  { userID: "101", firstName: "Bo", lastName: "B" },
];

/**
 * Returns the state of a guest on a ship whose local time is `time` on 12 May 2026, for tests. The ship's clock is 8
 * hours behind UTC.
 */
export const createStateOnBoard = (time: string, schedule: Record<string, ScheduleItem[]> = {}): RootState => ({
  ...initialState,
  ship: {
    ...initialState.ship,
    time: { shipTimeMillis: Date.parse(`2026-05-12T${time}:00Z`) + 8 * 3600000, shipTimeZoneOffset: -8 * 3600000 },
  },
  account: {
    ...initialState.account,
    hasConnectedToShip: true,
    user: { ...initialState.account.user, token: "t", principal: GUEST_ID, party },
    schedule: { ...initialState.account.schedule, ...schedule },
  },
  app: {
    ...initialState.app,
    network: "CLOUD",
    itinerary: { ...initialState.app.itinerary, selectedDate: "2026-05-12" },
  },
});

/** Returns an event that a guest has saved for `startTime` on 12 May 2026, for tests. */
export const createEventItem = (startTime: string, more: Partial<EventItem> = {}): EventItem => ({
  type: "EVENT",
  id: 17,
  startTime: `2026-05-12T${startTime}:00`,
  event: { id: "E5" },
  ...more,
});
