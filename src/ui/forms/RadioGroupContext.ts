import { type ChangeEvent, createContext } from "react";

export interface RadioGroup {
  name: string;
  /** The chosen button's value. */
  value?: unknown;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
}

export const RadioGroupContext = createContext<RadioGroup | null>(null);
