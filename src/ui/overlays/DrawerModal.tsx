import styled from "@emotion/styled";
import { type ReactNode, useEffect, useId } from "react";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import type { ButtonKind } from "../buttons/buttonKinds";
import { useMediaQuery } from "../hooks/useMediaQuery";
import { FocusableScrollArea } from "../layout/scrollAreas";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { Body1, H3 } from "../text/Typography";
import { CloseButton } from "./CloseButton";
import { Drawer, type DrawerAnchor } from "./Drawer";
import { DIALOG_BUTTON } from "./dialogButton";
import { type ModalButton, ModalButtonList, type OnButtonPress } from "./ModalButtonList";
import { useSwipeToClose } from "./useSwipeToClose";

interface DrawerModalProps {
  open: boolean;
  position: DrawerAnchor;
  title?: ReactNode;
  /** Alignment of both the title and the message. */
  titleAlign?: "left" | "center";
  message?: ReactNode;
  buttons?: readonly ModalButton[];
  onButtonPress: OnButtonPress;
  /** Called instead of `onButtonPress` when the guest presses Esc, taps outside the drawer or swipes it away. */
  onClose?: () => void;
  /**
   * Button that stays at the bottom of the drawer while the content scrolls. On wide screens, it follows the content.
   */
  stickyButton?: { label: ReactNode; ariaLabel?: string; kind?: ButtonKind; onClick: () => void };
  /** Whether the close button is visible. Screen reader and keyboard users can always reach it. */
  displayCloseButton?: boolean;
  className?: string;
  children?: ReactNode;
}

/** Drawer with a title, a message and buttons, like a dialog. */
export function DrawerModal({
  open,
  position,
  title,
  titleAlign = "center",
  message,
  buttons,
  onButtonPress,
  onClose,
  stickyButton,
  displayCloseButton = true,
  className,
  children,
}: DrawerModalProps) {
  const titleId = useId();
  const isWide = useMediaQuery(brandTheme.devices.tablet);
  const { trackDrawerView } = useAdobeAnalytics();
  const dismiss = () => onButtonPress(DIALOG_BUTTON.NONE);
  const close = onClose ?? dismiss;
  const { panelHandlers, scrollAreaRef } = useSwipeToClose(position, close);

  // biome-ignore lint/correctness/useExhaustiveDependencies: report one view to analytics each time the drawer opens
  useEffect(() => {
    if (!open) return;
    const drawerTitle = typeof title === "string" ? title : undefined;
    trackDrawerView(drawerTitle ?? "Drawer", position, window.location.pathname, drawerTitle ? { drawerTitle } : {});
  }, [open]);

  const stickyButtonProps = stickyButton && {
    kind: stickyButton.kind ?? "PRIMARY_CTA",
    type: "button" as const,
    "aria-label": stickyButton.ariaLabel,
    onClick: stickyButton.onClick,
    children: stickyButton.label,
  };
  return (
    <Drawer
      anchor={position}
      isOpen={open}
      onRequestClose={close}
      labelledBy={titleId}
      panel={panelHandlers}
      className={className}
    >
      <FocusableScrollArea ref={scrollAreaRef}>
        <Column>
          <H3 component="h1" align={titleAlign} margin="0" id={titleId}>
            {title}
          </H3>
          {message && (
            <Body1 component="div" align={titleAlign} margin="0">
              {message}
            </Body1>
          )}
          {children}
          {buttons && <ModalButtonList buttons={buttons} onButtonPress={onButtonPress} />}
          {stickyButtonProps && isWide && (
            <Centered>
              <Button {...stickyButtonProps} />
            </Centered>
          )}
        </Column>
      </FocusableScrollArea>
      {stickyButtonProps && !isWide && <StickyButton {...stickyButtonProps} />}
      <CornerCloseButton
        label="Close Drawer"
        onClick={dismiss}
        data-hidden={displayCloseButton ? undefined : ""}
        // A bottom drawer doesn't reach the phone's notch, so the close button needs no extra space above it.
        style={position === "bottom" ? { top: "2px" } : undefined}
      />
    </Drawer>
  );
}

const Column = styled.div({
  boxSizing: "border-box",
  display: "flex",
  flexDirection: "column",
  gap: "1rem",
  maxWidth: "44rem",
  margin: "0 auto",
  padding: "32px",
});

const Centered = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  "& > button": { maxWidth: "100%" },
});

const StickyButton = styled(Button)({
  flex: "none",
  width: "100%",
  borderRadius: 0,
  boxShadow: "0 -4px 12px rgba(51, 51, 51, 0.2)",
});

const CornerCloseButton = styled(CloseButton)({
  position: "absolute",
  top: `calc(${safeAreaInsets.top} + 2px)`,
  right: `calc(${safeAreaInsets.right} + 8px)`,
  // The background hides the text that scrolls behind the button.
  borderRadius: "50%",
  background: brandTheme.white,
  "&[data-hidden]:not(:focus-visible)": { opacity: 0, pointerEvents: "none" },
});
