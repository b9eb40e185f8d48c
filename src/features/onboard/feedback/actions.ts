import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "#state/createFlatAction";

export const feedbackSubmit = createFlatAction(
  ACTION_TYPES.FEEDBACK_SUBMIT,
  (feedback: string, name?: string, suite?: string, contactUser?: boolean) => ({ feedback, name, suite, contactUser }),
);
export const feedbackSubmitSuccess = createFlatAction(ACTION_TYPES.FEEDBACK_SUBMIT_SUCCESS);
export const feedbackSubmitFailure = createFlatAction(ACTION_TYPES.FEEDBACK_SUBMIT_FAILURE);
export const feedbackReset = createFlatAction(ACTION_TYPES.FEEDBACK_RESET);
