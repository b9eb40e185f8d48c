import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { ButtonBase } from "./ButtonBase";

interface Props {
  borderless?: boolean;
}

const { width, color } = brandTheme.focus.outline;

/** Round button for an icon. */
export const RoundButton = styled(
  ButtonBase,
  preventPropForwarding("borderless"),
)<Props>(({ borderless }) => ({
  display: "inline-flex",
  flexShrink: 0,
  alignItems: "center",
  justifyContent: "center",
  padding: 0,
  borderRadius: "50%",
  width: "60px",
  height: "60px",
  border: borderless ? "none" : undefined,
  "&:focus-visible": { boxShadow: `0 0 ${width} 3px ${color}` },
}));
