import { useState } from "react";

interface ToggleOptions<Argument> {
  /** Called before each change with what `toggle` was given and the value so far. */
  callback?: (argument: Argument | undefined, value: boolean | undefined) => void;
  initial?: boolean;
}

/** `[value, toggle, setValue]` */
export function useToggle<Argument = unknown>({ callback, initial }: ToggleOptions<Argument> = {}) {
  const [value, setValue] = useState(initial);
  const toggle = (argument?: Argument) => {
    callback?.(argument, value);
    setValue((current) => !current);
  };
  return [value, toggle, setValue] as const;
}
