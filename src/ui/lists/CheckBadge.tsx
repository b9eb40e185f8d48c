import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { CheckmarkIcon } from "../icons/CheckmarkIcon";

/** Check mark in the lower right corner of a selected item. */
export const CheckBadge = () => (
  <Check aria-hidden>
    <CheckmarkIcon width="14" height="14" strokeWidth="3" />
  </Check>
);

const { background, checkMark } = brandTheme.buttons.selectable.selectedCheck;

const Check = styled.span({
  position: "absolute",
  right: "-6px",
  bottom: 0,
  display: "grid",
  placeItems: "center",
  width: "22px",
  height: "22px",
  borderRadius: "50%",
  background,
  color: checkMark,
});
