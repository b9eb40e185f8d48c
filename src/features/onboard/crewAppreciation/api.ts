import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { hasNoResponse } from "#core/isDefiniteFailure";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { shipJsonHeaders } from "#net/headers";
import { isStillOnTriggerPage } from "#net/triggerPage";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { getContributionErrorMessage } from "./getContributionErrorMessage";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const { getAppreciationSelection, setModalState } = crewAppreciationModalActions;

/** Charges the contribution to the guest's account on board. Shows the result even if the guest has left the page. */
export const submitCrewAppreciation = createApiEpic({
  name: "submitCrewAppreciation",
  triggeringActions: [submitContribution],
  type: "postJson",
  apiPath: "/guest/v1.0.0/addCrewAppreciation",
  apiOptions: ({ payload: { finalAmount, optingIn, usingCustomAmount } }, state) => ({
    headers: shipJsonHeaders,
    body: { amount: finalAmount, fidelioId: selectPrincipal(state), optingIn, usingCustomAmount },
  }),
  options: { filter: (_action, state) => !selectIsCharterVoyage(state) },
  successActionCreator: (_reply: unknown, state, action) => [
    isStillOnTriggerPage(action, state)
      ? routerReplace("/crewAppreciation/confirmation", { ...action.payload })
      : openSuccessToastMessage(appMessages.thankYouSelection.defaultMessage),
    getAppreciationSelection(),
  ],
  failureActionCreator: (error, state, action) =>
    isStillOnTriggerPage(action, state)
      ? [
          formActions.stopSubmit(FORM_NAMES.CREW_APPRECIATION, { _error: error }),
          submitContributionFailure(true, hasNoResponse(error)),
          setModalState(true),
        ]
      : openErrorToastMessage(getContributionErrorMessage(hasNoResponse(error)).defaultMessage),
});
