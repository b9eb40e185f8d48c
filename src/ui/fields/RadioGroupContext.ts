import { type ChangeEvent, createContext } from "react";

export interface RadioGroupContextValue {
  name: string;
  /** Value of the selected radio button. */
  value?: unknown;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
}

export const RadioGroupContext = createContext<RadioGroupContextValue | null>(null);
