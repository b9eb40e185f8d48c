import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction, toErrorPayload } from "../createFlatAction";
import type { PartyMember, ScheduleDay, UserRecord } from "../types/account";

export const crewLoginSuccess = createFlatAction(ACTION_TYPES.CREW_LOGIN_SUCCESS, (user: UserRecord) => ({ user }));
export const crewLoadUsersFailure = createFlatAction(ACTION_TYPES.CREW_LOAD_USERS_FAILURE, toErrorPayload);

export const getCrewParty = createFlatAction(ACTION_TYPES.GET_PARTY, (principal: string) => ({
  principal,
  crewType: ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
}));
export const getCrewPartySuccess = createFlatAction(
  ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
  // Choosing a guest clears the previous guest's schedule. `force` skips the two-minute throttle so that the new
  // schedule loads immediately.
  (party: PartyMember[], principal: string | null) => ({ party, principal, force: !!principal }),
);
/** Removes the selected guest by setting an empty party. */
export const clearCrewParty = () => getCrewPartySuccess([], null);
export const getAdditionalCrewPartySuccess = createFlatAction(
  ACTION_TYPES.CREW_GET_ADDITONAL_PARTY_SUCCESS,
  (party: PartyMember[], principal?: string) => ({ party, principal }),
);
export const crewPopulateUserSchedule = createFlatAction(
  ACTION_TYPES.CREW_POPULATE_USER_SCHEDULE,
  (schedule: ScheduleDay[]) => ({ schedule }),
);
