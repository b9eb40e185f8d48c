import { type KeyboardEvent, type MouseEvent, useRef } from "react";

export type OnRequestClose = (event: KeyboardEvent | MouseEvent) => void;

interface DismissOptions {
  onEsc?: OnRequestClose;
  /** Called when the guest taps the layer itself, outside the dialog. */
  onOutsideClick?: OnRequestClose;
}

/** Returns event handlers for the layer around a dialog or drawer. */
export function useDismissHandlers({ onEsc, onOutsideClick }: DismissOptions) {
  const mouseDownTarget = useRef<EventTarget>(null);
  return {
    onKeyDown(event: KeyboardEvent) {
      // If a list or tooltip is open in the dialog, it has already handled Esc. Keep the dialog open.
      if (event.key !== "Escape" || event.defaultPrevented) return;
      event.stopPropagation();
      onEsc?.(event);
    },
    onMouseDown(event: MouseEvent) {
      mouseDownTarget.current = event.target;
    },
    onClick(event: MouseEvent) {
      // React events in the dialog also bubble to the component that opened it, e.g. a clickable card.
      event.stopPropagation();
      // If the guest selects text and releases the mouse outside the dialog, the browser sends a click to the layer.
      // Only close the dialog if the mouse was pressed there, too.
      const isOutsideClick = event.target === event.currentTarget && mouseDownTarget.current === event.currentTarget;
      if (isOutsideClick) onOutsideClick?.(event);
    },
  };
}
