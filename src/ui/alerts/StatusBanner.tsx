import styled from "@emotion/styled";
import type { ComponentType, ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { systemColors } from "#brand/theme/systemColors";
import * as vrxPalette from "#brand/theme/vrxPalette";
import { useIntl } from "#brand/useIntl";
import { AboutIcon } from "../icons/AboutIcon";
import { CheckmarkSolidIcon } from "../icons/CheckmarkSolidIcon";
import type { IconProps } from "../icons/createIcon";
import { WarningIcon } from "../icons/WarningIcon";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Label } from "../text/Typography";

type Variant = "success" | "warning" | "error" | "info";

interface Props {
  variant?: Variant;
  /** Can contain HTML. */
  message?: string;
  /** Replaces `message`. */
  children?: ReactNode;
  borderRadius?: string;
}

interface VariantStyle {
  background: string;
  border: string;
  color: string;
  Icon: ComponentType<IconProps>;
  iconSize?: number;
  role: "status" | "alert";
  label: MessageDescriptor;
}

const variantStyles: Record<Variant, VariantStyle> = {
  success: {
    background: systemColors.greenBackground,
    border: systemColors.greenSupport,
    color: vrxPalette.successGreen,
    Icon: CheckmarkSolidIcon,
    role: "status",
    label: appMessages.successBanner,
  },
  warning: {
    background: systemColors.goldSupportTwo,
    border: systemColors.goldSupportOne,
    color: systemColors.gold,
    Icon: AboutIcon,
    role: "alert",
    label: appMessages.warningBanner,
  },
  error: {
    background: systemColors.redSupportTwo,
    border: systemColors.redSupportOne,
    color: systemColors.red,
    Icon: WarningIcon,
    iconSize: 16,
    role: "alert",
    label: appMessages.errorBanner,
  },
  info: {
    background: systemColors.blueSupportTwo,
    border: systemColors.blueSupport,
    color: systemColors.focusBlue,
    Icon: AboutIcon,
    role: "status",
    label: appMessages.infoBanner,
  },
};

/** Banner within a page that shows a success message, a warning, an error or other information. */
export function StatusBanner({ variant = "info", message, children, borderRadius = "0" }: Props) {
  const { formatMessage } = useIntl();
  const variantStyle = variantStyles[variant];
  if (!variantStyle || !(message || children)) return null;
  const { background, border, color, Icon, iconSize = 24, role, label } = variantStyle;
  const textProps = { color: "black", textTransform: "none" } as const;
  return (
    <Box
      role={role}
      aria-label={formatMessage(label)}
      aria-live={role === "alert" ? "assertive" : "polite"}
      aria-atomic="true"
      style={{ background, borderRadius }}
    >
      <Row style={{ borderColor: border, borderLeftColor: color }}>
        <IconBox aria-hidden style={{ color }}>
          <Icon width={iconSize} height={iconSize} />
        </IconBox>
        {children ? (
          <Message component="div" {...textProps}>
            {children}
          </Message>
        ) : (
          <SanitizedHtml component={Message} as="div" html={message} {...textProps} />
        )}
      </Row>
    </Box>
  );
}

const Box = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "stretch",
  width: "100%",
  overflow: "hidden",
});

const Row = styled.div({
  display: "flex",
  alignItems: "flex-start",
  gap: "11.25px",
  padding: "16px",
  border: "1px solid",
  borderLeftWidth: "3px",
  borderRadius: "inherit",
});

const IconBox = styled.span({ display: "grid", placeItems: "center", flexShrink: 0, width: "24px", height: "24px" });

const Message = styled(Label)({
  "&&&": { flex: 1, minWidth: 0, margin: 0, fontSize: "0.875rem", fontWeight: 600, lineHeight: "150%" },
  "& p": { margin: 0 },
});
