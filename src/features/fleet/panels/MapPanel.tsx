import styled from "@emotion/styled";
import { type KeyboardEvent, type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { CloseSolidIcon } from "#ui/icons/CloseSolidIcon";
import { pageBackgroundColor } from "#ui/styles/pageBackgroundColor";
import { SlidingOverlay } from "./SlidingOverlay";
import { useVerticalSwipe } from "./useVerticalSwipe";

interface Props {
  isShown: boolean;
  onClose: () => void;
  children: ReactNode;
}

const SCROLL_DOWN_KEYS = ["ArrowDown", "PageDown", "End", " "];
/** A hidden element can't be focused, so wait until the panel has started to slide in. */
const FOCUS_DELAY_MS = 100;

/**
 * Panel that slides over the map, with information about the item that the guest has tapped. After a swipe up, it
 * covers the whole map and can be scrolled.
 */
export function MapPanel({ isShown, onClose, children }: Props) {
  const { formatMessage } = useIntl();
  const panelRef = useRef<HTMLDivElement>(null);
  const closeButtonRef = useRef<HTMLButtonElement>(null);
  const [isExpanded, setIsExpanded] = useState(false);
  const close = () => {
    // Scroll back to the top. Otherwise, browsers restore the position when the panel next expands, even for another
    // item.
    if (panelRef.current) panelRef.current.scrollTop = 0;
    setIsExpanded(false);
    onClose();
  };
  const swipeHandlers = useVerticalSwipe({
    onSwipeUp: () => setIsExpanded(true),
    onSwipeDown: close,
    // If the panel has been scrolled, a swipe scrolls it instead.
    canSwipe: () => !panelRef.current?.scrollTop,
  });

  useFocusCloseButtonWhileShown(isShown, closeButtonRef);

  const onKeyDown = ({ key, target }: KeyboardEvent) => {
    const isCloseButtonPressed = key === " " && target === closeButtonRef.current;
    if (key === "Escape") close();
    else if (SCROLL_DOWN_KEYS.includes(key) && !isCloseButtonPressed) setIsExpanded(true);
  };
  return (
    <SlidingOverlay showOverlay={isShown} showFullOverlay={isExpanded} overlayRef={panelRef}>
      <Content {...swipeHandlers} onWheel={({ deltaY }) => deltaY > 0 && setIsExpanded(true)} onKeyDown={onKeyDown}>
        <Corner>
          <Button
            kind="icon"
            type="button"
            ref={closeButtonRef}
            aria-label={formatMessage(appMessages.closeShipInfo)}
            onClick={close}
          >
            <CloseSolidIcon width="30" height="30" />
          </Button>
        </Corner>
        {children}
      </Content>
    </SlidingOverlay>
  );
}

/** Moves focus to the close button when the panel opens, and back to the map when it closes. */
function useFocusCloseButtonWhileShown(isShown: boolean, closeButtonRef: RefObject<HTMLButtonElement | null>) {
  useEffect(() => {
    if (!isShown) return;
    const previouslyFocused = document.activeElement as HTMLElement | null;
    const timer = setTimeout(() => closeButtonRef.current?.focus({ preventScroll: true }), FOCUS_DELAY_MS);
    return () => {
      clearTimeout(timer);
      previouslyFocused?.focus({ preventScroll: true });
    };
  }, [isShown, closeButtonRef]);
}

const Content = styled.div({
  display: "flow-root",
  minHeight: "100%",
  background: pageBackgroundColor,
});

const Corner = styled.div({
  position: "sticky",
  top: "0.5rem",
  zIndex: 1,
  display: "flex",
  alignItems: "flex-start",
  width: "fit-content",
  height: 0,
  margin: "0 0.5rem 0 auto",
  color: brandTheme.primary,
  "& svg": { borderRadius: "50%", background: brandTheme.white },
});
