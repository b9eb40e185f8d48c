import styled from "@emotion/styled";
import { type ComponentPropsWithoutRef, useId, useMemo } from "react";
import { RadioGroupContext, type RadioGroupContextValue } from "./RadioGroupContext";

interface RadioGroupFieldProps
  extends Omit<ComponentPropsWithoutRef<"div">, "onChange">,
    Partial<RadioGroupContextValue> {}

/** Column of `RadioButton`s. Only one can be selected at a time. */
export function RadioGroupField({ name, value, onChange, ...group }: RadioGroupFieldProps) {
  const generatedName = useId();
  const context = useMemo(
    () => ({ name: name ?? generatedName, value, onChange }),
    [name, generatedName, value, onChange],
  );
  return (
    <RadioGroupContext value={context}>
      <Choices role="radiogroup" {...group} />
    </RadioGroupContext>
  );
}

const Choices = styled.div({ display: "flex", flexDirection: "column", alignItems: "flex-start" });
