import { type ComponentPropsWithoutRef, useId, useMemo } from "react";
import { type RadioGroup, RadioGroupContext } from "./RadioGroupContext";

interface RadioGroupFieldProps extends Omit<ComponentPropsWithoutRef<"div">, "onChange">, Partial<RadioGroup> {}

/** Several `RadioButton`s of which one is chosen. */
export function RadioGroupField({ name, value, onChange, ...group }: RadioGroupFieldProps) {
  const ownName = useId();
  const context = useMemo(() => ({ name: name ?? ownName, value, onChange }), [name, ownName, value, onChange]);
  return (
    <RadioGroupContext value={context}>
      <div role="radiogroup" {...group} />
    </RadioGroupContext>
  );
}
