import styled from "@emotion/styled";
import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { focusRing } from "../styles/focusRing";
import { touchArea } from "../styles/touchArea";
import { ScreenReaderStatus } from "../text/ScreenReaderStatus";
import { TooltipBubble } from "./TooltipBubble";

/** Lets another component control the tooltip. At the moment, the app only uses `close`. */
export interface TooltipHandle {
  isOpen: boolean;
  /** Opens the tooltip until `close` is called, the mouse moves away, or the guest taps elsewhere. */
  open: () => void;
  close: () => void;
  /** Closes the tooltip if `open` has opened it. Otherwise, does the same as `open`. */
  toggle: () => void;
}

interface Props {
  title: string;
  "aria-label"?: string;
  /** Options for the bubble. */
  PopperProps?: Pick<ComponentProps<typeof TooltipBubble>, "placement">;
  /** Class name for the bubble, not for the button that opens it. */
  className?: string;
  /** Content of the button that opens the tooltip, usually an icon. */
  children: ReactNode;
  ref?: Ref<TooltipHandle>;
}

const HIDE_DELAY_MS = 100;

interface HideOptions {
  isOpen: boolean;
  /** Whether to also hide the tooltip when the mouse moves outside it. */
  hidesOnMouseMove: boolean;
  hide: () => void;
}

/** Hides an open tooltip when the guest clicks or taps outside it. */
function useHideOnPointerOutside(
  container: RefObject<HTMLElement | null>,
  { isOpen, hidesOnMouseMove, hide }: HideOptions,
) {
  useEffect(() => {
    if (!isOpen) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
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
    if (hidesOnMouseMove) document.addEventListener("mousemove", hideAfterPointerLeaves);
    return () => {
      clearTimeout(timer);
      for (const press of pressEvents) document.removeEventListener(press, hideOnOutsideClick, true);
      document.removeEventListener("mousemove", hideAfterPointerLeaves);
    };
  }, [container, isOpen, hidesOnMouseMove, hide]);
}

/** Tooltip that opens on hover, focus, click or tap. */
export function InteractiveTooltip({ title, PopperProps, className, children, ref, ...attributes }: Props) {
  /** "caller" means that another component has called `open`. */
  const [openedBy, setOpenedBy] = useState<"guest" | "caller">();
  const container = useRef<HTMLSpanElement>(null);
  const isOpen = !!openedBy;
  const isOpenedByCaller = openedBy === "caller";

  const open = () => setOpenedBy("caller");
  const close = useCallback(() => setOpenedBy(undefined), []);
  const openForGuest = () => setOpenedBy((current) => current ?? "guest");
  useImperativeHandle(ref, () => ({ isOpen, open, close, toggle: isOpenedByCaller ? close : open }));

  useHideOnPointerOutside(container, { isOpen, hidesOnMouseMove: isOpenedByCaller, hide: close });

  const toggleForGuest = () => (isOpen ? close() : openForGuest());
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key === "Enter" || event.key === " ") {
      event.preventDefault();
      toggleForGuest();
    } else if (event.key === "Escape" && isOpen) {
      // Keep a surrounding dialog open.
      event.preventDefault();
      close();
    }
  };

  return (
    <span
      ref={container}
      style={{ position: "relative", display: "inline-flex", verticalAlign: "middle" }}
      onPointerLeave={({ pointerType }) => pointerType === "mouse" && !isOpenedByCaller && close()}
    >
      <Trigger
        role="button"
        tabIndex={0}
        aria-expanded={isOpen}
        {...attributes}
        // A tap also triggers hover and focus events. Ignore those, because the tap's click event already opens the
        // tooltip.
        onPointerEnter={({ pointerType }) => pointerType === "mouse" && openForGuest()}
        onFocus={({ target }) => target.matches(":focus-visible") && openForGuest()}
        onBlur={close}
        onClick={(event) => {
          event.stopPropagation();
          toggleForGuest();
        }}
        onKeyDown={handleKeyDown}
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
