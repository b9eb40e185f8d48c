import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "#state/plainCreator";

export const feedbackSubmit = plainCreator(
  ACTION_TYPES.FEEDBACK_SUBMIT,
  (feedback: string, name?: string, suite?: string, contactUser?: boolean) => ({ feedback, name, suite, contactUser }),
);
export const feedbackSubmitSuccess = plainCreator(ACTION_TYPES.FEEDBACK_SUBMIT_SUCCESS);
export const feedbackSubmitFailure = plainCreator(ACTION_TYPES.FEEDBACK_SUBMIT_FAILURE);
export const feedbackReset = plainCreator(ACTION_TYPES.FEEDBACK_RESET);
