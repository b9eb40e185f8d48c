import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import type { HTMLAttributes, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { CloseButton } from "../overlays/CloseButton";

export interface AlertProps extends HTMLAttributes<HTMLDivElement> {
  severity?: "error" | "info" | "success" | "warning";
  variant?: "filled" | "outlined" | "standard";
  icon?: ReactNode;
  /** Shows a button that closes the notice; `closeText` names it. */
  onClose?: () => void;
  closeText?: string;
  /** In place of that button. */
  action?: ReactNode;
}

const { systemColors, lightGray, black, white } = brandTheme;

const colors = {
  error: { light: systemColors.lightRed, strong: systemColors.red },
  info: { light: lightGray, strong: systemColors.darkGray },
  success: { light: systemColors.lightGreen, strong: systemColors.green },
  warning: { light: systemColors.lightWarning, strong: systemColors.warning },
};

/** The colours of a notice. */
export function getAlertColors(severity: keyof typeof colors, variant: AlertProps["variant"]): CSSObject {
  const { light, strong } = colors[severity];
  // White can't be read on the warning colour.
  if (variant === "filled") return { background: strong, color: severity === "warning" ? black : white };
  if (variant === "outlined") return { border: `1px solid ${strong}`, color: black };
  return { background: light, color: black };
}

/** A notice in the page: what it says between its icon and what can be done about it. */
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
  // With large type the action goes below the message.
  { display: "flex", flexWrap: "wrap", alignItems: "center", gap: "0 1rem" },
  ({ look }) => look,
);

const Message = styled.div({ flex: 1, minWidth: "min-content", padding: "8px 0" });

const Icon = styled.span({ display: "flex", flex: "none" });
