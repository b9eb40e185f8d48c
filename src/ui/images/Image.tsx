import styled from "@emotion/styled";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface Props {
  maxWidth?: string;
  width?: string;
  height?: string;
  maxHeight?: string;
}

export const Image = styled(
  "img",
  preventPropForwarding("maxWidth", "width", "height", "maxHeight"),
)<Props>(({ maxWidth = "100%", width = "auto", height = "auto", maxHeight = "initial" }) => ({
  display: "block",
  maxWidth,
  width,
  height,
  maxHeight,
}));
