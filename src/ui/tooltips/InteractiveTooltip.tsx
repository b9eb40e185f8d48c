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
import { focusRing } from "../styles/focusRing";
import { touchArea } from "../styles/touchArea";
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

const HIDE_DELAY_MS = 100;

/** An explanation that opens on hover, focus, click or tap. */
export function InteractiveTooltip({ title, PopperProps, className, children, ref, ...attributes }: Props) {
  /** "shown" ends with what has opened it: the hover, the focus. */
  const [state, setState] = useState<"shown" | "pinned">();
  const container = useRef<HTMLSpanElement>(null);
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
    const isInside = ({ target }: Event) => container.current?.contains(target as Node);
    const hideOnOutsideClick = (event: Event) => {
      if (!isInside(event)) hide();
    };
    const hideAfterPointerLeaves = (event: Event) => {
      if (isInside(event)) {
        clearTimeout(timer);
        timer = undefined;
      } else timer ??= setTimeout(hide, HIDE_DELAY_MS);
    };
    const pressEvents = ["pointerdown", "click"] as const;
    for (const press of pressEvents) document.addEventListener(press, hideOnOutsideClick, true);
    if (isPinned) document.addEventListener("mousemove", hideAfterPointerLeaves);
    return () => {
      clearTimeout(timer);
      for (const press of pressEvents) document.removeEventListener(press, hideOnOutsideClick, true);
      document.removeEventListener("mousemove", hideAfterPointerLeaves);
    };
  }, [isOpen, isPinned]);

  const toggleTooltip = () => (isOpen ? close() : show());
  const toggleOnKeyDown = (event: KeyboardEvent) => {
    const isPress = event.key === "Enter" || event.key === " ";
    if (!isPress && !(event.key === "Escape" && isOpen)) return;
    // A dialog around it stays open.
    event.preventDefault();
    toggleTooltip();
  };

  return (
    <span
      ref={container}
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
          toggleTooltip();
        }}
        onKeyDown={toggleOnKeyDown}
      >
        {children}
      </Trigger>
      {isOpen && <TooltipBubble {...PopperProps} title={title} className={className} aria-hidden />}
      <ScreenReaderStatus>{isOpen && title}</ScreenReaderStatus>
    </span>
  );
}

const Trigger = styled.span({
  display: "inline-flex",
  cursor: "pointer",
  touchAction: "manipulation",
  position: "relative",
  ...touchArea,
  ...focusRing,
});
