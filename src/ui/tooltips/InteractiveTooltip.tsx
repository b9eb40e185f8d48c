import styled from "@emotion/styled";
import type { PopperProps } from "@mui/material/Popper";
import { type KeyboardEvent, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { focusRing } from "../buttons/focusRing";
import { ScreenReaderStatus } from "../text/ScreenReaderStatus";
import { TooltipBubble } from "./TooltipBubble";

export interface TooltipHandle {
  isOpen: boolean;
  /** Opens it until it is closed, or the guest turns to something else. */
  open: () => void;
  close: () => void;
  toggle: () => void;
}

interface Props {
  title: string;
  "aria-label"?: string;
  /** Settings of the floating layer, such as `placement`. */
  PopperProps?: Partial<PopperProps>;
  /** Of the floating layer. */
  className?: string;
  /** The trigger's content, an icon as a rule. */
  children: ReactNode;
  ref?: Ref<TooltipHandle>;
}

const LEAVE_DELAY = 100;

const Trigger = styled.span({
  display: "inline-flex",
  cursor: "pointer",
  touchAction: "manipulation",
  ...focusRing,
});

const isOutside = (event: Event, ...elements: (HTMLElement | null)[]) =>
  !elements.some((element) => element?.contains(event.target as Node));

/** An explanation that opens on hover, focus, click or tap. */
export function InteractiveTooltip({ title, PopperProps, className, children, ref, ...attributes }: Props) {
  const [isShown, setShown] = useState(false);
  const [isPinned, setPinned] = useState(false);
  const [trigger, setTrigger] = useState<HTMLElement | null>(null);
  const bubble = useRef<HTMLDivElement>(null);
  const isOpen = isShown || isPinned;

  const close = () => {
    setShown(false);
    setPinned(false);
  };
  const open = () => setPinned(true);
  useImperativeHandle(ref, () => ({ isOpen, open, close, toggle: isPinned ? close : open }));

  useEffect(() => {
    if (!isOpen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const hide = () => {
      setShown(false);
      setPinned(false);
    };
    const hideOnPress = (event: Event) => {
      if (isOutside(event, trigger, bubble.current)) hide();
    };
    const watchPointer = (event: Event) => {
      if (!isOutside(event, trigger, bubble.current)) {
        clearTimeout(timer);
        timer = undefined;
      } else timer ??= setTimeout(hide, LEAVE_DELAY);
    };
    const presses = ["pointerdown", "click"] as const;
    for (const press of presses) document.addEventListener(press, hideOnPress, true);
    if (isPinned) document.addEventListener("mousemove", watchPointer);
    return () => {
      clearTimeout(timer);
      for (const press of presses) document.removeEventListener(press, hideOnPress, true);
      document.removeEventListener("mousemove", watchPointer);
    };
  }, [isOpen, isPinned, trigger]);

  const flipByKey = (event: KeyboardEvent) => {
    if (event.key === "Escape") close();
    if (event.key !== "Enter" && event.key !== " ") return;
    event.preventDefault();
    if (isOpen) close();
    else setShown(true);
  };

  return (
    <span
      style={{ position: "relative", display: "inline-flex", verticalAlign: "middle" }}
      onPointerLeave={({ pointerType }) => pointerType === "mouse" && !isPinned && setShown(false)}
    >
      <Trigger
        ref={setTrigger}
        role="button"
        tabIndex={0}
        aria-expanded={isOpen}
        {...attributes}
        // A tap comes as hover and focus, too; its click alone counts.
        onPointerEnter={({ pointerType }) => pointerType === "mouse" && !isPinned && setShown(true)}
        onFocus={({ target }) => target.matches(":focus-visible") && !isPinned && setShown(true)}
        onBlur={close}
        onClick={(event) => {
          event.stopPropagation();
          setShown(!isOpen);
        }}
        onKeyDown={flipByKey}
      >
        {children}
      </Trigger>
      <TooltipBubble
        ref={bubble}
        title={title}
        anchor={trigger}
        open={isOpen}
        className={className}
        layer={{ "aria-hidden": true, ...PopperProps }}
      />
      <ScreenReaderStatus>{isOpen && title}</ScreenReaderStatus>
    </span>
  );
}
