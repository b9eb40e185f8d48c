import { useSelector } from "react-redux";
import { emptyForm, type FormState, type StateWithForms } from "./formState";

/** What a component shows of a form: it renders when that part changes. */
export const useFormState = <Part>(form: string, select: (state: FormState) => Part) =>
  useSelector((state: StateWithForms) => select(state.form[form] ?? emptyForm));
