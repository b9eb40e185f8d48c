import { WAITING_FOR } from "#core/waitingFor";
import type { RootState } from "#state/RootState";

export const selectIsResetPasswordPending = (state: RootState) =>
  state.app.waiting.includes(WAITING_FOR.RESET_PASSWORD);
export const selectUserSecurityQuestions = (state: RootState) => state.app.forgotPassword.userSecurityQuestions;
export const selectForgotPasswordEmail = (state: RootState) => state.app.forgotPassword.email;
export const selectCurrentSecurityQuestion = (state: RootState) => state.app.forgotPassword.currentQuestion;
