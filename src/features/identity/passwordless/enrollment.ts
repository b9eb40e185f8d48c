import { combineReducers, createAction, createReducer } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";

/** Actions for offering a passkey to a guest who has signed in with a password. */
export const enrollmentActions = {
  getPostLoginEnrollment: createAction("login/enrollment", (token: string) => ({ payload: { token } })),
  postLoginEnrollmentSuccess: createAction<Record<string, unknown>>("postLoginEnrollment/postLoginEnrollmentSuccess"),
  postLoginEnrollmentFailure: createAction<unknown>("login/enrollment/failure"),
  /** Dispatched when the guest has signed in with a passkey. The app then doesn't offer to create one. */
  ownIdLogInSuccess: createAction("promptEnrollment/ownIdLogInSuccess"),
  promptedEnrollment: createAction("promptEnrollment/promptedEnrollment"),
};

const initial = initialState.account.ownid;

export const ownidReducer = combineReducers({
  postLoginEnrollment: createReducer(initial.postLoginEnrollment, (builder) =>
    builder.addCase(enrollmentActions.postLoginEnrollmentSuccess, (_, { payload }) => payload),
  ),
  promptEnrollment: createReducer(initial.promptEnrollment, (builder) =>
    builder
      .addCase(enrollmentActions.ownIdLogInSuccess, (state) => ({ ...state, ownIdLogInSuccess: true }))
      .addCase(enrollmentActions.promptedEnrollment, (state) => ({ ...state, promptedEnrollment: true })),
  ),
});
