import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { safeAreaInsets } from "../media/safeAreaInsets";
import { SwipeDrawer, type SwipeDrawerProps } from "./SwipeDrawer";

const Sheet = styled(SwipeDrawer)({
  ".panel": {
    maxWidth: brandTheme.breakpoints.tablet,
    // What is left of the page can be pressed to close the sheet.
    maxHeight: `calc(100% - 3rem - ${safeAreaInsets.top})`,
    margin: "0 auto",
    paddingTop: 0,
    borderRadius: "14px 14px 0 0",
  },
});

/** A sheet from the bottom of the screen. */
export const BottomDrawer = (props: SwipeDrawerProps) => <Sheet {...props} anchor="bottom" />;
