import { type ChangeEvent, createContext } from "react";

export interface RadioGroupContextValue {
  name: string;
  /** The chosen button's value. */
  value?: unknown;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
}

export const RadioGroupContext = createContext<RadioGroupContextValue | null>(null);
