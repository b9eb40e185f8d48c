import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../styles/getTypographyStyles";

const { typography } = brandTheme;

export const TileBodyText = styled.div({
  flexGrow: 1,
  direction: "ltr",
  fontSize: toRem(typography.mobile.body1.size),
  fontFamily: typography.lightFontFamily,
});
