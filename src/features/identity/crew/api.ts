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

/**
 * Loads the list of guests when a crew member signs in. Also opens the old crew app if the flag CREW_REDIRECT_TO_OLD is
 * on.
 */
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

/** Loads the party of the guest that the crew member has selected. */
const getCrewPartyEpic = createApiEpic({
  name: "getCrewPartyEpic",
  triggeringActions: [getCrewParty],
  apiPath: ({ principal }) => fillPath("/guest/v1.0.0/user/:fidelioId/party", { fidelioId: principal }),
  apiOptions: { headers: shipHeaders },
  options: { throttle: { time: 0 } },
  // `clearCrewParty` also creates this action. Cancel the request, or its late response would select the guest again.
  cancellingActions: [getCrewPartySuccess],
  successActionCreator: (party: PartyMember[], _state, { principal }) => getCrewPartySuccess(party, principal),
});

/** Creates a reset code that lets a guest choose a new password. */
const crewResetGuestPassword = createApiEpic({
  name: "crewResetGuestPassword",
  triggeringActions: [crewGuestPasswordReset],
  type: "postJson",
  apiPath: fillPath("/crew/v1.0.0/companyCode/:fleetcode/user/resetPassword", { fleetcode: FLEET_CODE }),
  apiOptions: ({ payload: { email } }) => ({ headers: shipJsonHeaders, body: { email } }),
  // Remove the code of an earlier request here, not when the form is submitted: a second tap right after the response
  // sends no request, but would remove the new code.
  onStartActionCreator: ({ meta }) => formActions.resetSection(meta.form, "confirmation"),
  successActionCreator: ({ data }: { data: { confirmationResetCode: string } }, state, { payload, meta }) => [
    crewGuestPasswordResetSuccess(data.confirmationResetCode),
    // Show the code only if the form still contains the email address that it was created for.
    selectFormValues(state, meta.form).email === payload.email &&
      formActions.change(meta.form, "confirmation.resetCode", data.confirmationResetCode),
  ],
  failureActionCreator: (error, _state, { meta }) => [
    crewGuestPasswordResetFailure(error),
    formActions.stopSubmit(meta.form, { _error: error }),
  ],
});

export const epics = [crewLoginEpic, getCrewPartyEpic, crewResetGuestPassword];
