import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { CheckmarkIcon } from "../icons/CheckmarkIcon";
import { InfoSolidIcon } from "../icons/InfoSolidIcon";
import { WarningIcon } from "../icons/WarningIcon";
import { Body1, Body3 } from "../text/Typography";
import { type AlertProps, BaseAlert, getAlertColors } from "./BaseAlert";

interface TitledAlertProps extends Omit<AlertProps, "title"> {
  title?: ReactNode;
  square?: boolean;
}

const icons = {
  error: <WarningIcon />,
  info: <InfoSolidIcon />,
  success: <CheckmarkIcon />,
  warning: <WarningIcon />,
};

/** Alert with a title above its text. */
export function TitledAlert({
  title,
  severity = "success",
  variant = "standard",
  square = false,
  children,
  ...props
}: TitledAlertProps) {
  return (
    <BaseAlert
      icon={icons[severity]}
      {...props}
      look={{ ...getAlertColors(severity, variant), padding: "12px 20px", borderRadius: square ? 0 : "4px" }}
    >
      <TextColumn>
        {title && (
          <Body1 component="div" color="inherit" bold>
            {title}
          </Body1>
        )}
        <Body3 component="div" color="inherit">
          {children}
        </Body3>
      </TextColumn>
    </BaseAlert>
  );
}

const TextColumn = styled.div({ display: "flex", flexDirection: "column", gap: "0.75rem" });
