import type { RootState } from "#state/RootState";
import { createSelector } from "#state/selectors/createSelector";

const selectSecretQuestions = (state: RootState) => state.app.registration.secretQuestions;
export const selectSecretQuestionOptions = createSelector([selectSecretQuestions], (questions) =>
  questions.map(({ question, questionId }) => ({ label: question, value: questionId })),
);
export const selectRegistrationFidelioId = (state: RootState) => state.app.registration.fidelioId;
