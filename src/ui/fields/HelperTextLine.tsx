import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

/** A line under a field that says more of it, or what is wrong. */
export const HelperTextLine = styled(
  "div",
  preventPropForwarding("error"),
)<{ error?: boolean }>(({ error }) => error && { marginTop: "4px", color: brandTheme.errorColor });
