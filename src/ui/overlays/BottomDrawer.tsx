import { SwipeDrawer, type SwipeDrawerProps } from "./SwipeDrawer";

/** Drawer that opens from the bottom of the screen. */
export const BottomDrawer = (props: SwipeDrawerProps) => <SwipeDrawer {...props} anchor="bottom" />;
