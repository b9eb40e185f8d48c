import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { GiftIcon } from "../icons/GiftIcon";

/** Behind the name of a guest who has a credit for what is being booked. */
export const SpecialMark = styled(GiftIcon)({
  width: "1rem",
  height: "1rem",
  marginLeft: "0.4rem",
  verticalAlign: "-0.15rem",
  color: brandTheme.primary,
});
