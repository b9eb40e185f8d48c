import type { Dispatch } from "@reduxjs/toolkit";
import { formActions } from "./formActions";
import type { FormValues } from "./formState";

/** Sets several form fields. Resolves when all of them are set. */
export const changeFormFields = (form: string, fields: FormValues) => async (dispatch: Dispatch) => {
  for (const [name, value] of Object.entries(fields)) dispatch(formActions.change(form, name, value));
};
