import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator, withError } from "../plainCreator";
import type { PartyMember, ScheduleDay, UserRecord } from "../shapes/account";

export const crewLoginSuccess = plainCreator(ACTION_TYPES.CREW_LOGIN_SUCCESS, (user: UserRecord) => ({ user }));
export const crewLoadUsersFailure = plainCreator(ACTION_TYPES.CREW_LOAD_USERS_FAILURE, withError);

export const getCrewParty = plainCreator(ACTION_TYPES.GET_PARTY, (principal: string) => ({
  principal,
  crewType: ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
}));
export const crewGetPartySuccess = plainCreator(
  ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
  // With each choice the former one's schedule goes: the window of two minutes mustn't keep it away.
  (party: PartyMember[], principal: string | null) => ({ party, principal, force: !!principal }),
);
/** The answer with nobody in it. */
export const clearCrewParty = () => crewGetPartySuccess([], null);
export const crewGetAdditionalPartySuccess = plainCreator(
  ACTION_TYPES.CREW_GET_ADDITONAL_PARTY_SUCCESS,
  (party: PartyMember[], principal?: string) => ({ party, principal }),
);
export const crewPopulateUserSchedule = plainCreator(
  ACTION_TYPES.CREW_POPULATE_USER_SCHEDULE,
  (schedule: ScheduleDay[]) => ({ schedule }),
);
