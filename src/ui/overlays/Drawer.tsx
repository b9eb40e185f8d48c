import { type CSSObject, keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { type HTMLAttributes, type ReactNode, useRef } from "react";
import { createPortal } from "react-dom";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../styles/layers";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { useDismissHandlers } from "./useDismissHandlers";
import { useModalLayer } from "./useModalLayer";

/** Edges of the screen from which a drawer can open. */
export const DRAWER_ANCHORS = { TOP: "top", RIGHT: "right", BOTTOM: "bottom", LEFT: "left" } as const;
export type DrawerAnchor = (typeof DRAWER_ANCHORS)[keyof typeof DRAWER_ANCHORS];

interface DrawerProps {
  anchor: DrawerAnchor;
  isOpen: boolean;
  /** Whether to render the drawer before it first opens so that it later opens without a delay. */
  isReady?: boolean;
  /** Called when the guest presses Esc or taps outside the drawer. The caller must close the drawer. */
  onRequestClose: () => void;
  /** Name of the drawer for screen readers. Alternatively, `labelledBy` is the id of the element that names it. */
  label?: string;
  labelledBy?: string;
  /** Attributes for the panel, e.g. the event handlers for swiping. */
  panel?: HTMLAttributes<HTMLDivElement>;
  className?: string;
  children: ReactNode;
}

/** Panel that slides in from an edge of the screen. Its content keeps its state while the drawer is closed. */
export function Drawer({
  anchor,
  isOpen,
  isReady,
  onRequestClose,
  label,
  labelledBy,
  panel,
  className,
  children,
}: DrawerProps) {
  const layerRef = useRef<HTMLDivElement>(null);
  const shouldRenderContent = useRef(false);
  shouldRenderContent.current ||= isOpen || !!isReady;
  useModalLayer(layerRef, { isOpen });
  const dismissHandlers = useDismissHandlers({ onEsc: onRequestClose, onOutsideClick: onRequestClose });

  // Don't render the content until it is needed, because the guest may never open the drawer.
  if (!shouldRenderContent.current) return null;
  return createPortal(
    <Layer
      ref={layerRef}
      className={className}
      data-anchor={anchor}
      data-closed={isOpen ? undefined : ""}
      inert={!isOpen}
      {...dismissHandlers}
    >
      <Panel
        anchor={anchor}
        role="dialog"
        aria-modal
        aria-label={label}
        aria-labelledby={labelledBy}
        tabIndex={-1}
        {...panel}
        className="panel"
      >
        {children}
      </Panel>
    </Layer>,
    document.body,
  );
}

const SLIDE_DURATION = "0.25s";

const closedTransforms = {
  top: "translateY(-100%)",
  right: "translateX(100%)",
  bottom: "translateY(100%)",
  left: "translateX(-100%)",
};

const slideInAnimations = {
  top: keyframes({ from: { transform: closedTransforms.top } }),
  right: keyframes({ from: { transform: closedTransforms.right } }),
  bottom: keyframes({ from: { transform: closedTransforms.bottom } }),
  left: keyframes({ from: { transform: closedTransforms.left } }),
};

const { top, right, bottom, left } = safeAreaInsets;

const Layer = styled.div({
  position: "fixed",
  zIndex: LAYERS.dialog,
  inset: 0,
  overflow: "hidden",
  background: "rgba(0, 0, 0, 0.5)",
  transition: `background ${SLIDE_DURATION}, visibility 0s`,
  "&[data-closed]": { visibility: "hidden", background: "transparent", transitionDelay: `0s, ${SLIDE_DURATION}` },
  "@media (prefers-reduced-motion: reduce)": { "&&, && .panel": { transition: "none", animation: "none" } },
});

const sideDrawerStyles = { top: 0, bottom: 0, width: "15.625rem", maxWidth: "85%" };

const anchorStyles: Record<DrawerAnchor, CSSObject> = {
  left: sideDrawerStyles,
  right: sideDrawerStyles,
  top: { right: 0, left: 0, maxHeight: "100%" },
  bottom: {
    right: 0,
    left: 0,
    maxWidth: brandTheme.breakpoints.tablet,
    // Leave part of the page uncovered so that the guest can tap it to close the drawer.
    maxHeight: `calc(100% - 3rem - ${top})`,
    margin: "0 auto",
    paddingTop: 0,
    borderRadius: "14px 14px 0 0",
  },
};

const Panel = styled.div<{ anchor: DrawerAnchor }>(({ anchor }) => {
  return {
    position: "absolute",
    [anchor]: 0,
    display: "flex",
    flexDirection: "column",
    boxSizing: "border-box",
    padding: [top, right, bottom, left].join(" "),
    ...anchorStyles[anchor],
    outline: "none",
    background: brandTheme.white,
    fontFamily: brandTheme.typography.defaultFontFamily,
    boxShadow: "0 0 24px rgba(0, 0, 0, 0.3)",
    animation: `${slideInAnimations[anchor]} ${SLIDE_DURATION} ease-out`,
    transition: `transform ${SLIDE_DURATION} ease-in`,
    "[data-closed] > &": { transform: closedTransforms[anchor], animation: "none" },
  };
});
