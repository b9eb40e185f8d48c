import styled from "@emotion/styled";
import type { ComponentPropsWithRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { controlBoxStyles } from "./controlStyles";

/** Checkbox without a label. Use it with `OptionLabel`. */
export const Checkbox = (props: ComponentPropsWithRef<"input">) => <Box {...props} type="checkbox" />;

const Box = styled.input({
  ...controlBoxStyles,
  borderRadius: "4px",
  "&:checked::before": {
    content: '""',
    width: "6px",
    height: "12px",
    marginTop: "-3px",
    border: `solid ${brandTheme.white}`,
    borderWidth: "0 2px 2px 0",
    transform: "rotate(45deg)",
  },
});
