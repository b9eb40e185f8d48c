import { expect, test } from "vitest";
import { createOverlapWarning } from "./createOverlapWarning";
import { initialState } from "./initialState";
import type { PartyMember } from "./types/account";

test.each([
  ["another excursion at the same time", "6", true],
  // After a lost response, the schedule may load before the app finds out that the excursion was booked.
  ["only the new excursion itself", "5", false],
])("checks whether to warn about an overlap if the schedule contains %s", (_, idTourDprt, isWarned) => {
  const tour = { idTourDprt, dateDprt: "2026-06-02", timeDprt: "10:00", duration: 4, bookedUsers: ["1"] };
  const { account, app } = initialState;
  const state = {
    ...initialState,
    account: {
      ...account,
      schedule: { ...account.schedule, SHOREX: [tour] },
      user: { ...account.user, partyPrecruise: [{ userID: "1" } as PartyMember] },
    },
    app: { ...app, featureFlags: { DAILY_PLANNER: true } },
  };
  expect(!!createOverlapWarning(state, "2026-06-02T10:00", 5, {})).toBe(isWarned);
});
