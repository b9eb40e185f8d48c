import { useState } from "react";

interface ToggleOptions<Argument> {
  /** Called before the value changes, with the argument passed to `toggle` and the current value. */
  callback?: (argument: Argument | undefined, value: boolean | undefined) => void;
  initial?: boolean;
}

/** Returns `[value, toggle, setValue]` for a boolean state. */
export function useToggle<Argument = unknown>({ callback, initial }: ToggleOptions<Argument> = {}) {
  const [value, setValue] = useState(initial);
  const toggle = (argument?: Argument) => {
    callback?.(argument, value);
    setValue((current) => !current);
  };
  return [value, toggle, setValue] as const;
}
