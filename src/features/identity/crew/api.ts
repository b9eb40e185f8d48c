import { catchError, defer, filter, map, mergeMap, of, takeUntil } from "rxjs";
import { FLEET_CODE } from "#core/settings";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { shipHeaders, shipJsonHeaders } from "#net/headers";
import { isSignOutAction } from "#state/actions/account";
import { crewLoadUsersFailure, crewLoginSuccess, getCrewParty, getCrewPartySuccess } from "#state/actions/crew";
import { selectFeatureFlags } from "#state/selectors/app";
import type { PartyMember } from "#state/types/account";
import {
  crewGuestPasswordReset,
  crewGuestPasswordResetFailure,
  crewGuestPasswordResetSuccess,
  crewLoadUsersSuccess,
} from "../actions";

const OLD_CREW_PAGE = "/crew/index.html";

/** Whom the crew can look after. Some fleets send their crew to the older web app. */
const crewLoginEpic: AppEpic = (action$, state$, { getJson }) =>
  action$.pipe(
    filter(crewLoginSuccess.match),
    mergeMap(() => {
      const { CREW_REDIRECT_TO_OLD } = selectFeatureFlags(state$.value);
      if (CREW_REDIRECT_TO_OLD && !location.href.includes("crew/index.html")) location.assign(OLD_CREW_PAGE);
      return defer(() => getJson("/crew/v1.0.0/users")).pipe(
        map((users) => crewLoadUsersSuccess(users as PartyMember[])),
        catchError((error) => of(crewLoadUsersFailure(error))),
        takeUntil(action$.pipe(filter(isSignOutAction))),
      );
    }),
  );

/** Who travels with the chosen guest. */
const getCrewPartyEpic = createApiEpic({
  name: "getCrewPartyEpic",
  triggeringActions: [getCrewParty],
  apiPath: ({ principal }) => fillPath("/guest/v1.0.0/user/:fidelioId/party", { fidelioId: principal }),
  apiOptions: { headers: shipHeaders },
  options: { throttle: { time: 0 } },
  // `clearCrewParty` takes the choice back.
  cancellingActions: [getCrewPartySuccess],
  successActionCreator: (party: PartyMember[], _state, { principal }) => getCrewPartySuccess(party, principal),
});

/** A code that lets the guest choose a new password. */
const crewResetGuestPassword = createApiEpic({
  name: "crewResetGuestPassword",
  triggeringActions: [crewGuestPasswordReset],
  type: "postJson",
  apiPath: fillPath("/crew/v1.0.0/companyCode/:fleetcode/user/resetPassword", { fleetcode: FLEET_CODE }),
  apiOptions: ({ payload: { email } }) => ({ headers: shipJsonHeaders, body: { email } }),
  successActionCreator: ({ data }: { data: { confirmationResetCode: string } }, state, { payload, meta }) => [
    crewGuestPasswordResetSuccess(data.confirmationResetCode),
    // The crew may have gone on to another guest's address.
    selectFormValues(state, meta.form).email === payload.email &&
      formActions.change(meta.form, "confirmation.resetCode", data.confirmationResetCode),
  ],
  failureActionCreator: (error, _state, { meta }) => [
    crewGuestPasswordResetFailure(error),
    formActions.stopSubmit(meta.form, { _error: error }),
  ],
});

export const epics = [crewLoginEpic, getCrewPartyEpic, crewResetGuestPassword];
