import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { type CSSProperties, type ReactNode, useRef } from "react";
import { createPortal } from "react-dom";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../styles/layers";
import { type OnRequestClose, useDismissHandlers } from "./useDismissHandlers";
import { useModalLayer } from "./useModalLayer";

export interface BaseModalProps {
  isOpen: boolean;
  /**
   * Called when the guest presses Esc or taps outside the dialog. The dialog doesn't close itself, so this callback must
   * close it.
   */
  onRequestClose?: OnRequestClose;
  /** Name of the dialog for screen readers. */
  contentLabel?: string;
  /** Id of the element that names the dialog, as an alternative to `contentLabel`. */
  labelledBy?: string;
  /** Id of the element that describes the dialog. Screen readers read it after the dialog's name. */
  describedBy?: string;
  role?: "dialog" | "alertdialog";
  /**
   * Whether the dialog acts as a full page. If so, the Back button opens the previous page instead of closing the
   * dialog.
   */
  isPage?: boolean;
  shouldCloseOnOverlayClick?: boolean;
  shouldCloseOnEsc?: boolean;
  className?: string;
  style?: { overlay?: CSSProperties; content?: CSSProperties };
  children?: ReactNode;
}

/** Base component for the app's dialogs. It never closes itself: the caller controls `isOpen`. */
export function BaseModal({ isOpen, ...props }: BaseModalProps) {
  return isOpen && <MountedModal {...props} />;
}

function MountedModal({
  onRequestClose,
  contentLabel,
  labelledBy,
  describedBy,
  role = "dialog",
  isPage,
  shouldCloseOnOverlayClick = true,
  shouldCloseOnEsc = true,
  className = "base_modal",
  style,
  children,
}: Omit<BaseModalProps, "isOpen">) {
  const layerRef = useRef<HTMLDivElement>(null);
  useModalLayer(layerRef, { isOpen: true, isPage });

  const dismissHandlers = useDismissHandlers({
    onEsc: shouldCloseOnEsc ? onRequestClose : undefined,
    onOutsideClick: shouldCloseOnOverlayClick ? onRequestClose : undefined,
  });

  return createPortal(
    <div className={className} ref={layerRef}>
      <Overlay className="Overlay" style={style?.overlay} {...dismissHandlers}>
        <Content
          className="Modal"
          data-testid="testBaseModal"
          tabIndex={-1}
          role={role}
          aria-modal
          aria-label={contentLabel}
          aria-labelledby={labelledBy}
          aria-describedby={describedBy}
          style={style?.content}
        >
          {children}
        </Content>
      </Overlay>
    </div>,
    document.body,
  );
}

const fadeIn = keyframes({ from: { opacity: 0 } });

const Overlay = styled.div({
  position: "fixed",
  inset: 0,
  zIndex: LAYERS.dialog,
  background: "rgba(0, 0, 0, 0.6)",
  animation: `${fadeIn} 0.15s ease-out`,
  "@media (prefers-reduced-motion: reduce)": { animation: "none" },
});

const Content = styled.div({
  boxSizing: "border-box",
  zIndex: LAYERS.dialogContent,
  outline: "none",
  background: brandTheme.white,
  fontFamily: brandTheme.typography.defaultFontFamily,
});
