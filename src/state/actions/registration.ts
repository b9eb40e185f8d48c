import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator, withError } from "../plainCreator";
import type { RootState } from "../RootState";
import type { LoginValues } from "./account";

type Values = Record<string, unknown>;

export const registerUserAction = plainCreator(ACTION_TYPES.REGISTER_USER, (form: string, values: Values) => ({
  form,
  values,
}));
export const registerUserMultiAuthAction = plainCreator(
  ACTION_TYPES.REGISTER_USER_MULTI_AUTH,
  (form: string, values: Values) => ({ form, values }),
);
export const registerUserSuccess = plainCreator(ACTION_TYPES.REGISTER_USER_SUCCESS, (isOwnId = false) => ({ isOwnId }));
export const registerUserError = plainCreator(ACTION_TYPES.REGISTER_USER_ERROR, withError);
export const getSecretQuestionsAction = plainCreator(ACTION_TYPES.GET_SECRET_QUESTIONS);
export const updateSecretQuestions = plainCreator(
  ACTION_TYPES.UPDATE_SECRET_QUESTIONS,
  (questions: RootState["app"]["registration"]["secretQuestions"]) => ({ questions }),
);
export const saveFidelioId = plainCreator(ACTION_TYPES.SAVE_FIDELIO_ID, (fidelioId: string) => ({ fidelioId }));
/** The code that the scanner read from a key card. */
export const keyCardScan = plainCreator(ACTION_TYPES.KEYCARD_SCAN, (code: string) => ({ code }));

/** Password recovery: the address as typed; an epic decides how it is checked. */
export const submitForgotPasswordEmail = createAction<string>(ACTION_TYPES.GET_EMAIL);
export const verifyForgotPasswordEmail = createAction<string>(ACTION_TYPES.VERIFY_ACCOUNT_EMAIL);
export const saveForgotPasswordEmail = plainCreator(ACTION_TYPES.SAVE_EMAIL, (email: string) => ({ email }));
/** 0 is by e-mail. A radio button gives the index as text. */
export const chooseResetOption = plainCreator(ACTION_TYPES.CHOOSE_RESET_OPTIONS, (valueIndex: number | string) => ({
  valueIndex,
}));
export const populateSecurityQuestions = plainCreator(
  ACTION_TYPES.POPULATE_SECURITY_QUESTIONS,
  (questions: RootState["app"]["forgotPassword"]["userSecurityQuestions"]) => ({ questions }),
);
/** On to the next question. */
export const updateCurrentQuestion = plainCreator(ACTION_TYPES.UPDATE_CURRENT_QUESTION);
export const clearCurrentQuestion = plainCreator(ACTION_TYPES.CLEAR_CURRENT_QUESTION);
export const sendAnswer = plainCreator(
  ACTION_TYPES.SEND_ANSWER,
  (answer: string, code: string | undefined, email: string) => ({ answer, code, email }),
);
export const resetNewPassword = plainCreator(
  ACTION_TYPES.RESET_NEW_PASSWORD,
  (resetPasswordInfo: { email: string; form: string; newPassword: string; resetCode?: string }) => ({
    resetPasswordInfo,
  }),
);
/** Its type also names the time until the sign-in is taken on. */
export const signInWithNewPassword = createAction<LoginValues>("forgotPassword/signIn");
