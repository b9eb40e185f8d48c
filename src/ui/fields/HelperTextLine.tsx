import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

/** Helper text or error message below a field. */
export const HelperTextLine = styled(
  "div",
  preventPropForwarding("error"),
)<{ error?: boolean }>(({ error }) => error && { marginTop: "4px", color: brandTheme.errorColor });
