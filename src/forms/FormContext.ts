import { createContext, useContext } from "react";

/**
 * Context that a form provides to its fields. The context never changes while the form is mounted, so typing in one
 * field doesn't re-render the others.
 */
export interface FormContextValue {
  form: string;
  /** Registers a field so that its errors make the form invalid. Returns a function that unregisters it. */
  register(name: string): () => void;
  /** Called after a field has changed. Starts the asynchronous validation if the form requires it for this field. */
  fieldChanged(name: string): void;
  fieldBlurred(name: string): void;
}

export const FormContext = createContext<FormContextValue | null>(null);

export function useFormContext() {
  const context = useContext(FormContext);
  if (!context) throw new Error("A field must be inside a form");
  return context;
}
