import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import { routerReplace } from "#state/actions/router";
import { selectPrincipal } from "#state/selectors/account";
import { selectIsCharterVoyage } from "#state/selectors/ship";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const { getAppreciationSelection, setModalState } = crewAppreciationModalActions;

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
  successActionCreator: (_reply: unknown, _state, { payload }) => [
    routerReplace("/crewAppreciation/confirmation", { ...payload }),
    getAppreciationSelection(),
  ],
  failureActionCreator: (error) => [
    formActions.stopSubmit(FORM_NAMES.CREW_APPRECIATION, { _error: error }),
    submitContributionFailure(true),
    setModalState(true),
  ],
});
