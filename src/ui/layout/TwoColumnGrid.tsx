import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { StackGrid } from "./StackGrid";

/** The fields of the sign-in. */
export const TwoColumnGrid = styled(StackGrid)({
  [`@media ${brandTheme.devices.tablet}`]: { gridTemplateColumns: "repeat(2, 260px)" },
  [`@media ${brandTheme.devices.laptop}`]: { gridTemplateColumns: "repeat(2, 300px)" },
});
