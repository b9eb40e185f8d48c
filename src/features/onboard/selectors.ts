import type { RootState } from "#state/RootState";

export const selectFeedbackSuccess = (state: RootState) => state.app.feedback.success;
export const selectFaq = (state: RootState) => state.app.faq;
