import type { Dispatch } from "@reduxjs/toolkit";
import { formActions } from "./formActions";
import type { FormValues } from "./formState";

/** Sets several fields of a form. The promise resolves when all are set. */
export const changeFormFields = (form: string, fields: FormValues) => async (dispatch: Dispatch) => {
  for (const [name, value] of Object.entries(fields)) dispatch(formActions.change(form, name, value));
};
