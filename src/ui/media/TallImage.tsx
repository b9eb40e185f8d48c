import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

export const TallImage = styled.img({
  display: "block",
  maxWidth: "100%",
  [`@media ${brandTheme.devices.tablet}`]: { height: "80vh", minHeight: "600px" },
});
