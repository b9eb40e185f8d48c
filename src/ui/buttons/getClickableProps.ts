import type { KeyboardEvent, MouseEvent } from "react";

export type ClickHandler = (event: MouseEvent | KeyboardEvent) => void;

/** Returns props that make any element act like a button: clicking it or pressing Enter or Space calls `onPress`. */
export const getClickableProps = (onPress?: ClickHandler) => ({
  tabIndex: 0,
  onClick: onPress,
  onKeyPress(event: KeyboardEvent) {
    if (event.key !== "Enter" && event.key !== " ") return;
    event.preventDefault();
    onPress?.(event);
  },
});
