import type { KeyboardEvent, MouseEvent } from "react";

export type ClickHandler = (event: MouseEvent | KeyboardEvent) => void;

/** For an element that isn't a button but acts like one: click, Enter and Space press it. */
export const getClickableProps = (onPress?: ClickHandler) => ({
  tabIndex: 0,
  onClick: onPress,
  onKeyPress(event: KeyboardEvent) {
    if (event.key !== "Enter" && event.key !== " ") return;
    event.preventDefault();
    onPress?.(event);
  },
});
