import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import type { HTMLAttributes, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { CloseButton } from "../overlays/CloseButton";

export interface AlertProps extends HTMLAttributes<HTMLDivElement> {
  severity?: "error" | "info" | "success" | "warning";
  variant?: "filled" | "outlined" | "standard";
  icon?: ReactNode;
  /** Called when the guest closes the alert. Without this prop, the alert has no close button. */
  onClose?: () => void;
  closeText?: string;
  /** Replaces the close button. */
  action?: ReactNode;
}

const { systemColors, lightGray, black, white } = brandTheme;

const colors = {
  error: { light: systemColors.lightRed, strong: systemColors.red },
  info: { light: lightGray, strong: systemColors.darkGray },
  success: { light: systemColors.lightGreen, strong: systemColors.green },
  warning: { light: systemColors.lightWarning, strong: systemColors.warning },
};

/** Returns the colors of an alert. */
export function getAlertColors(severity: keyof typeof colors, variant: AlertProps["variant"]): CSSObject {
  const { light, strong } = colors[severity];
  // White text would be unreadable on the warning color.
  if (variant === "filled") return { background: strong, color: severity === "warning" ? black : white };
  if (variant === "outlined") return { border: `1px solid ${strong}`, color: black };
  return { background: light, color: black };
}

/** Base component for all alerts: an optional icon, a message, and an optional button or other action. */
export function BaseAlert({
  look,
  icon,
  onClose,
  closeText = "Close",
  action,
  children,
  ...attributes
}: Omit<AlertProps, "severity" | "variant"> & { look: CSSObject }) {
  return (
    <Box role="alert" {...attributes} look={look}>
      {icon && <Icon>{icon}</Icon>}
      <Message>{children}</Message>
      {action ?? (onClose && <CloseButton label={closeText} onClick={onClose} />)}
    </Box>
  );
}

const Box = styled.div<{ look: CSSObject }>(
  // At large font sizes, the action wraps below the message.
  { display: "flex", flexWrap: "wrap", alignItems: "center", gap: "0 1rem" },
  ({ look }) => look,
);

const Message = styled.div({ flex: 1, minWidth: "min-content", padding: "8px 0" });

const Icon = styled.span({ display: "flex", flex: "none" });
