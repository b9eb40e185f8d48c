import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { isUnanswered } from "#core/isRefusal";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { isStillThere } from "#net/sentFrom";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { contributionError } from "./contributionError";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const { getAppreciationSelection, setModalState } = crewAppreciationModalActions;

/** Charges to the guest's account on board what they give to the crew. Who has gone back meanwhile is told all the same. */
export const submitCrewAppreciation = createApiEpic({
  name: "submitCrewAppreciation",
  triggeringActions: [submitContribution],
  type: "postJson",
  apiPath: "/guest/v1.0.0/addCrewAppreciation",
  apiOptions: ({ payload: { finalAmount, optingIn, usingCustomAmount } }, state) => ({
    headers: { "Client-Id": "ship", "Content-Type": "application/json" },
    body: { amount: finalAmount, fidelioId: selectPrincipal(state), optingIn, usingCustomAmount },
  }),
  options: { filter: (_action, state) => !selectIsCharterVoyage(state) },
  successActionCreator: (_reply: unknown, state, action) => [
    isStillThere(action, state)
      ? routerReplace("/crewAppreciation/confirmation", { ...action.payload })
      : openSuccessToastMessage(appMessages.thankYouSelection.defaultMessage),
    getAppreciationSelection(),
  ],
  failureActionCreator: (error, state, action) =>
    isStillThere(action, state)
      ? [
          formActions.stopSubmit(FORM_NAMES.CREW_APPRECIATION, { _error: error }),
          submitContributionFailure(true, isUnanswered(error)),
          setModalState(true),
        ]
      : openErrorToastMessage(contributionError(isUnanswered(error)).defaultMessage),
});
