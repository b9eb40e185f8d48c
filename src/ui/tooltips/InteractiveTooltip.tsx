import styled from "@emotion/styled";
import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { focusRing } from "../buttons/focusRing";
import { touchArea } from "../buttons/touchArea";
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
  /** Settings of the bubble. */
  PopperProps?: Pick<ComponentProps<typeof TooltipBubble>, "placement">;
  /** Styles the bubble, not its icon. */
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
  position: "relative",
  ...touchArea,
  ...focusRing,
});

/** An explanation that opens on hover, focus, click or tap. */
export function InteractiveTooltip({ title, PopperProps, className, children, ref, ...attributes }: Props) {
  /** "shown" ends with what has opened it: the hover, the focus. */
  const [state, setState] = useState<"shown" | "pinned">();
  const box = useRef<HTMLSpanElement>(null);
  const isOpen = !!state;
  const isPinned = state === "pinned";

  const open = () => setState("pinned");
  const close = () => setState(undefined);
  const show = () => setState((current) => current ?? "shown");
  useImperativeHandle(ref, () => ({ isOpen, open, close, toggle: isPinned ? close : open }));

  useEffect(() => {
    if (!isOpen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const hide = () => setState(undefined);
    const isInside = ({ target }: Event) => box.current?.contains(target as Node);
    const hideOnPress = (event: Event) => {
      if (!isInside(event)) hide();
    };
    const watchPointer = (event: Event) => {
      if (isInside(event)) {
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
  }, [isOpen, isPinned]);

  const flip = () => (isOpen ? close() : show());
  const flipByKey = (event: KeyboardEvent) => {
    const isPress = event.key === "Enter" || event.key === " ";
    if (!isPress && !(event.key === "Escape" && isOpen)) return;
    // A dialog around it stays open.
    event.preventDefault();
    flip();
  };

  return (
    <span
      ref={box}
      style={{ position: "relative", display: "inline-flex", verticalAlign: "middle" }}
      onPointerLeave={({ pointerType }) => pointerType === "mouse" && !isPinned && close()}
    >
      <Trigger
        role="button"
        tabIndex={0}
        aria-expanded={isOpen}
        {...attributes}
        // A tap comes as hover and focus, too; its click alone counts.
        onPointerEnter={({ pointerType }) => pointerType === "mouse" && show()}
        onFocus={({ target }) => target.matches(":focus-visible") && show()}
        onBlur={close}
        onClick={(event) => {
          event.stopPropagation();
          flip();
        }}
        onKeyDown={flipByKey}
      >
        {children}
      </Trigger>
      {isOpen && <TooltipBubble {...PopperProps} title={title} className={className} aria-hidden />}
      <ScreenReaderStatus>{isOpen && title}</ScreenReaderStatus>
    </span>
  );
}
