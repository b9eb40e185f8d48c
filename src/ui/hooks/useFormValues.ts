import { useSelector } from "react-redux";
import { selectFormValues } from "#forms/formSelectors";
import type { FormsState } from "#forms/formState";

/** The values of a named form, {} when it isn't there. */
export const useFormValues = (form: string) =>
  useSelector((state: { form: FormsState }) => selectFormValues(state, form));
