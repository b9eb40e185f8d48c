import styled from "@emotion/styled";
import { type ComponentPropsWithRef, useContext } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { controlBoxStyles } from "./controlStyles";
import { RadioGroupContext } from "./RadioGroupContext";

/** Option of a `RadioGroupField`. Use it with `OptionLabel`. */
export function RadioButton(props: ComponentPropsWithRef<"input">) {
  const group = useContext(RadioGroupContext);
  return (
    <RadioInput
      {...(group && { name: group.name, checked: group.value === props.value, onChange: group.onChange })}
      {...props}
      type="radio"
    />
  );
}

const RadioInput = styled.input({
  ...controlBoxStyles,
  borderRadius: "50%",
  "&:checked::before": {
    content: '""',
    width: "8px",
    height: "8px",
    borderRadius: "50%",
    background: brandTheme.white,
  },
});
