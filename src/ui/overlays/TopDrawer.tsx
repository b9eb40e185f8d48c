import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { SwipeDrawer, type SwipeDrawerProps } from "./SwipeDrawer";

/** A page from the top of the screen; from the tablet on a card. */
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
