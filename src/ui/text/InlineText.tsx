import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { toEm, toRem } from "../styles/getTypographyStyles";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface Props {
  /** Whether the text is a refund amount, which has its own color. */
  refund?: boolean;
}

const { typography, statementRefund, textColorBody } = brandTheme;
const { size, letterSpacing, lineHeight } = typography.mobile.body1;

export const InlineText = styled(
  "span",
  preventPropForwarding("refund"),
)<Props>(({ refund }) => ({
  fontFamily: typography.bookFontFamily,
  fontSize: toRem(size),
  letterSpacing: toEm(letterSpacing),
  lineHeight,
  color: refund ? statementRefund : textColorBody,
}));
