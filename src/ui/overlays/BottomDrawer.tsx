import { SwipeDrawer, type SwipeDrawerProps } from "./SwipeDrawer";

/** A sheet from the bottom of the screen. */
export const BottomDrawer = (props: SwipeDrawerProps) => <SwipeDrawer {...props} anchor="bottom" />;
