import { useSelector } from "react-redux";
import { emptyForm, type FormState, type StateWithForms } from "./formState";

/** Returns a part of a form's state. The component re-renders only when this part changes. */
export const useFormState = <Part>(form: string, select: (state: FormState) => Part) =>
  useSelector((state: StateWithForms) => select(state.form[form] ?? emptyForm));
