import styled from "@emotion/styled";
import { type ComponentPropsWithoutRef, useId, useMemo } from "react";
import { type RadioGroup, RadioGroupContext } from "./RadioGroupContext";

interface RadioGroupFieldProps extends Omit<ComponentPropsWithoutRef<"div">, "onChange">, Partial<RadioGroup> {}

const Choices = styled.div({ display: "flex", flexDirection: "column", alignItems: "flex-start" });

/** Several `RadioButton`s one below the other, of which one is chosen. */
export function RadioGroupField({ name, value, onChange, ...group }: RadioGroupFieldProps) {
  const ownName = useId();
  const context = useMemo(() => ({ name: name ?? ownName, value, onChange }), [name, ownName, value, onChange]);
  return (
    <RadioGroupContext value={context}>
      <Choices role="radiogroup" {...group} />
    </RadioGroupContext>
  );
}
