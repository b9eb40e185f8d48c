import { selectIsFormInvalid, selectIsFormUnchanged } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";

/** A step's button rests while its form has errors. */
export const isFormInvalidSelector = (form: string) => (state: RootState) => selectIsFormInvalid(state, form);

/** A step without changes has nothing to save. */
export const isFormUnchangedSelector = (form: string) => (state: RootState) => selectIsFormUnchanged(state, form);
