import { createContext, useContext } from "react";

/** What a form tells its fields. It never changes while the form is mounted, so that typing renders one field only. */
export interface FormContextValue {
  form: string;
  /** Adds a field to those whose errors count; answers with the way to take it out again. */
  register(name: string): () => void;
  /** Runs the asynchronous checks that a change or a blur of this field asks for. */
  fieldChanged(name: string): void;
  fieldBlurred(name: string): void;
}

export const FormContext = createContext<FormContextValue | null>(null);

export function useFormContext() {
  const context = useContext(FormContext);
  if (!context) throw new Error("A field stands outside of a form");
  return context;
}
