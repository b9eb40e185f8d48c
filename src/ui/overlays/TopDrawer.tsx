import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { SwipeDrawer, type SwipeDrawerProps } from "./SwipeDrawer";

/** Drawer that opens from the top. It fills the screen on phones, and is a card on wider screens. */
export const TopDrawer = (props: SwipeDrawerProps) => <PageDrawer {...props} anchor="top" />;

const { breakpoints, devices } = brandTheme;

const PageDrawer = styled(SwipeDrawer)({
  ".panel": {
    height: "100%",
    maxWidth: breakpoints.tablet,
    margin: "0 auto",
    [`@media ${devices.tablet}`]: {
      top: "6rem",
      height: "auto",
      maxHeight: "calc(100% - 7rem)",
      borderRadius: "14px",
    },
  },
});
