import { filter, map, tap } from "rxjs";
import { trackFromEpic } from "#analytics/trackFromEpic";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { hasNoResponse } from "#core/isDefiniteFailure";
import { FLEET_CODE } from "#core/settings";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { shipHeaders } from "#net/headers";
import type { RootState } from "#state/RootState";
import { selectIsOffline } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import { feedbackSubmit, feedbackSubmitFailure, feedbackSubmitSuccess } from "./actions";

const FORM_NAME = FORM_NAMES.FEEDBACK;

const trackFeedback = (state: RootState, track: Parameters<typeof trackFromEpic>[2]) =>
  trackFromEpic(state, "Failed to track the feedback form:", track);

/**
 * Sends the feedback to Guest Services by email. The email starts by saying whether the guest wants to be contacted.
 */
const submitFeedbackEpic = createApiEpic({
  name: "submitFeedbackEpic",
  triggeringActions: [feedbackSubmit],
  type: "postJson",
  apiPath: fillPath("/comms/v1.0.0/email/companyCode/:companyCode", { companyCode: FLEET_CODE }),
  apiOptions: ({ name, suite, feedback, contactUser }, state) => {
    const { defaultMessage } = contactUser ? appMessages.contactGuest : appMessages.doNotContactGuest;
    return {
      headers: shipHeaders,
      body: {
        templateName: "feedback",
        shipCode: selectShipCode(state),
        templateData: { name, stateroom: suite, feedback: `${defaultMessage} ${feedback}` },
      },
    };
  },
  options: { filter: (_action, state) => !selectIsOffline(state) },
  waitingIdentifier: WAITING_FOR.SUBMITTING_FEEDBACK,
  successActionCreator: (_reply: unknown, state) => {
    trackFeedback(state, ({ trackFormSubmitSuccess }, current, page) =>
      trackFormSubmitSuccess(current, FORM_NAME, "feedback", page),
    );
    // Clear the form so that it is empty when the guest opens it again.
    return [feedbackSubmitSuccess(), formActions.destroy(FORM_NAME)];
  },
  failureActionCreator: (failure, state) => {
    const { status, message } = failure;
    // If the response was lost, the app can't check whether the server has received the feedback.
    const error = hasNoResponse(failure) ? appMessages.feedbackMayHaveArrived : appMessages.feedbackSubmissionError;
    trackFeedback(state, ({ trackFormError }, current, page) =>
      trackFormError(current, FORM_NAME, "submission-error", error, page, {
        errorStatus: status,
        errorMessage: message,
      }),
    );
    return [formActions.stopSubmit(FORM_NAME, { _error: error }), feedbackSubmitFailure()];
  },
});

const rejectOfflineFeedbackEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter((action) => feedbackSubmit.match(action) && selectIsOffline(state$.value)),
    tap(() =>
      trackFeedback(state$.value, ({ trackFormError }, current, page) =>
        trackFormError(current, FORM_NAME, "network-error", appMessages.feedbackNoNetworkError, page),
      ),
    ),
    map(() => formActions.stopSubmit(FORM_NAME, { _error: appMessages.feedbackNoNetworkError })),
  );

export const epics = [submitFeedbackEpic, rejectOfflineFeedbackEpic];
