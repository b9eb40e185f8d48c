import styled from "@emotion/styled";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import { footerLogoOverlap } from "#ui/styles/footerLogoOverlap";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { useVerticalSwipe } from "./useVerticalSwipe";

interface Props {
  isOpen: boolean;
  onChange: (isOpen: boolean) => void;
  children: ReactNode;
}

/** Drawer at the bottom of the map. Its title is visible even while it is closed. */
export function ExploreVoyagesDrawer({ isOpen, onChange, children }: Props) {
  const { formatMessage } = useIntl();
  // After a drag with the mouse, browsers also send a click, which opens or closes the drawer. So only handle touches.
  const { onTouchStart, onTouchMove, onTouchEnd } = useVerticalSwipe({
    onSwipeUp: () => onChange(true),
    onSwipeDown: () => onChange(false),
  });
  const titleRef = useRef<HTMLButtonElement>(null);
  const contentRef = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    // An element in the closed drawer can't keep the focus. Without this, it would be lost when the guest selects a row.
    if (!isOpen && contentRef.current?.contains(document.activeElement)) {
      titleRef.current?.focus({ preventScroll: true });
    }
  }, [isOpen]);
  return (
    <Drawer data-open={isOpen || undefined} data-keeps-touch>
      <Title
        ref={titleRef}
        type="button"
        aria-expanded={isOpen}
        onClick={() => onChange(!isOpen)}
        onTouchStart={onTouchStart}
        onTouchMove={onTouchMove}
        onTouchEnd={onTouchEnd}
      >
        {formatMessage(appMessages.exploreVoyages)}
      </Title>
      <Content ref={contentRef} inert={!isOpen}>
        {children}
      </Content>
    </Drawer>
  );
}

const PEEK_HEIGHT = `calc(60px + ${footerLogoOverlap})`;

const Drawer = styled.section({
  position: "absolute",
  right: 0,
  bottom: 0,
  left: 0,
  // Above the map, but below the panel with information about an item on the map.
  zIndex: 2,
  display: "flex",
  flexDirection: "column",
  maxHeight: "75%",
  borderRadius: "25px 25px 0 0",
  background: brandTheme.primary,
  color: brandTheme.white,
  transform: `translateY(calc(100% - ${PEEK_HEIGHT}))`,
  transition: "transform 0.2s ease-out",
  "&[data-open]": { transform: "none" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});

const Title = styled.button({
  flex: "none",
  minHeight: PEEK_HEIGHT,
  padding: `15px 1rem calc(15px + ${footerLogoOverlap})`,
  border: "none",
  borderRadius: "inherit",
  background: "none",
  color: "inherit",
  font: "inherit",
  fontSize: "20px",
  lineHeight: "30px",
  // Swipes on the title move the drawer instead of scrolling the page.
  touchAction: "none",
  cursor: "pointer",
  "&:focus-visible": { outline: `3px solid ${systemColors.blueSupport}`, outlineOffset: "-6px" },
});

const Content = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridAutoRows: "max-content",
  gap: "1.5rem",
  width: "100%",
  maxWidth: "40rem",
  margin: "0 auto",
  padding: `0.5rem 1.5rem calc(1.5rem + ${safeAreaInsets.bottom})`,
  overflowY: "auto",
});
