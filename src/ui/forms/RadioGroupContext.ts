import { type ChangeEvent, createContext } from "react";

export interface RadioGroup {
  name: string;
  /** That of the chosen button. */
  value?: unknown;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
}

export const RadioGroupContext = createContext<RadioGroup | null>(null);
