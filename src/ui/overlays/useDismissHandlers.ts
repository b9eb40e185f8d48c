import { type KeyboardEvent, type MouseEvent, useRef } from "react";

export type OnRequestClose = (event: KeyboardEvent | MouseEvent) => void;

interface DismissOptions {
  onEsc?: OnRequestClose;
  /** Called when the guest taps the layer itself, outside the dialog. */
  onOutsideClick?: OnRequestClose;
}

/** Returns event handlers for the layer around a dialog or drawer. */
export function useDismissHandlers({ onEsc, onOutsideClick }: DismissOptions) {
  const pressed = useRef<EventTarget>(null);
  return {
    onKeyDown(event: KeyboardEvent) {
      // An open list in the dialog takes the key for itself.
      if (event.key !== "Escape" || event.defaultPrevented) return;
      event.stopPropagation();
      onEsc?.(event);
    },
    onMouseDown(event: MouseEvent) {
      pressed.current = event.target;
    },
    onClick(event: MouseEvent) {
      // Events in a dialog also reach the component that has opened it, such as a card that can be pressed.
      event.stopPropagation();
      // A text that is marked from inside to beyond the edge ends with a click on the layer too.
      if (event.target === event.currentTarget && pressed.current === event.currentTarget) onOutsideClick?.(event);
    },
  };
}
