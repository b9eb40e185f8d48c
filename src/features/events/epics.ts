import { isAnyOf } from "@reduxjs/toolkit";
import { filter, map } from "rxjs";
import { NETWORK_STATES } from "#core/states";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess } from "#state/actions/account";
import { diningReservationSuccessOffship, diningReservationSuccessOnship } from "#state/actions/dining";
import { startScheduleRefresh, tapEventMyItinerary, throttledScheduleRefresh } from "#state/actions/events";
import { shorexReservationSuccessOffship, shorexReservationSuccessOnship } from "#state/actions/excursions";
import { selectNetworkState } from "#state/selectors/app";
import { calls } from "./api";

/** What changes the schedule has it fetched at once; whoever only looks at it is served by a recent answer. */
const scheduleRefreshTriggerEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(
      isAnyOf(
        tapEventMyItinerary,
        loginSuccess,
        diningReservationSuccessOffship,
        diningReservationSuccessOnship,
        shorexReservationSuccessOnship,
        shorexReservationSuccessOffship,
        startScheduleRefresh,
      ),
    ),
    filter(() => selectNetworkState(state$.value) === NETWORK_STATES.SHIP),
    map((action) => throttledScheduleRefresh({ force: !tapEventMyItinerary.match(action) })),
  );

export const epics: readonly AppEpic[] = [...calls, scheduleRefreshTriggerEpic];
