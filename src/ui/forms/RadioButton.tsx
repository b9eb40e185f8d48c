import styled from "@emotion/styled";
import { type ComponentPropsWithRef, useContext } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { controlBox } from "./controlStyles";
import { RadioGroupContext } from "./RadioGroupContext";

const Ring = styled.input({
  ...controlBox,
  borderRadius: "50%",
  "&:checked::before": {
    content: '""',
    width: "8px",
    height: "8px",
    borderRadius: "50%",
    background: brandTheme.white,
  },
});

/** One choice of a `RadioGroupField`; `OptionLabel` puts a label beside it. */
export function RadioButton(props: ComponentPropsWithRef<"input">) {
  const group = useContext(RadioGroupContext);
  return (
    <Ring
      {...(group && { name: group.name, checked: group.value === props.value, onChange: group.onChange })}
      {...props}
      type="radio"
    />
  );
}
