import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** A line under a field that says more of it, or what is wrong. */
export const HelperTextLine = styled("div", { shouldForwardProp: (prop) => prop !== "error" })<{ error?: boolean }>(
  ({ error }) => error && { marginTop: "4px", color: brandTheme.errorColor },
);
