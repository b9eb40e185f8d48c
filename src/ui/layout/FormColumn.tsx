import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

export const FormColumn = styled.div({
  maxWidth: "500px",
  margin: "0 auto 1rem",
  [`@media ${brandTheme.devices.tablet}`]: { maxWidth: "550px" },
  [`@media ${brandTheme.devices.laptop}`]: { maxWidth: "600px" },
});
