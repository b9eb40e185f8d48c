import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { isUnanswered } from "#core/isRefusal";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { routerReplace } from "#state/actions/router";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { contributionError } from "./contributionError";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const { getAppreciationSelection, setModalState } = crewAppreciationModalActions;

/** Who has gone back meanwhile stays there, and is told all the same. */
const isOnPage = ({ router }: RootState) => !!router.location?.pathname.startsWith("/crewAppreciation");

/** Charges to the guest's account on board what they give to the crew. */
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
  successActionCreator: (_reply: unknown, state, { payload }) => [
    isOnPage(state)
      ? routerReplace("/crewAppreciation/confirmation", { ...payload })
      : openSuccessToastMessage(appMessages.thankYouSelection.defaultMessage),
    getAppreciationSelection(),
  ],
  failureActionCreator: (error, state) =>
    isOnPage(state)
      ? [
          formActions.stopSubmit(FORM_NAMES.CREW_APPRECIATION, { _error: error }),
          submitContributionFailure(true, isUnanswered(error)),
          setModalState(true),
        ]
      : openErrorToastMessage(contributionError(isUnanswered(error)).defaultMessage),
});
