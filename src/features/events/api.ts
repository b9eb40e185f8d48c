import { ACTION_TYPES } from "#core/actionTypes";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { precruiseToOnShipNoMatch } from "#state/actions/app";
import { crewPopulateUserSchedule } from "#state/actions/crew";
import { populateUserSchedule, scheduleRefreshFailure, throttledScheduleRefresh } from "#state/actions/events";
import { selectPrincipal } from "#state/selectors/account";
import type { ScheduleDay } from "#state/shapes/account";

/** The guest whom the crew have chosen, if the action names one. */
const chosenGuest = (action: { type: string; principal?: string | null }) => action.principal;

/** All that the guest has reserved or saved for the voyage. */
const getUserSchedule = createApiEpic({
  name: "getUserSchedule",
  triggeringActions: [
    throttledScheduleRefresh,
    ACTION_TYPES.CREW_GET_PARTY_SUCCESS,
    ACTION_TYPES.CREW_GET_ADDITONAL_PARTY_SUCCESS,
    precruiseToOnShipNoMatch,
  ],
  apiPath: (action, state) =>
    fillPath("/guest/v1.0.0/user/:principal/schedule?includeCabin=true", {
      principal: chosenGuest(action) ?? selectPrincipal(state),
    }),
  options: {
    filter: (action, state) => !!(chosenGuest(action) ?? selectPrincipal(state)),
    throttle: { throttleUrlTime: true },
  },
  waitingIdentifier: WAITING_FOR.GET_USER_SCHEDULE,
  successActionCreator: (days: ScheduleDay[], _state, action) =>
    chosenGuest(action) ? crewPopulateUserSchedule(days) : populateUserSchedule(days),
  failureActionCreator: scheduleRefreshFailure,
});

export const calls = [getUserSchedule];
