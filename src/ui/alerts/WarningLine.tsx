import styled from "@emotion/styled";
import type { ReactElement, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { WarningIcon } from "../icons/WarningIcon";
import { Body3 } from "../text/Typography";

interface Props {
  icon?: ReactElement;
  title: ReactNode;
  children?: ReactNode;
}

/** Single-line warning, e.g. that an excursion is almost sold out. */
export const WarningLine = ({ icon = <WarningIcon width="20" height="20" />, title, children }: Props) => (
  <Line>
    {icon}
    <Body3 color="inherit">
      <b>{title}</b> {children}
    </Body3>
  </Line>
);

const Line = styled.div({ display: "flex", alignItems: "center", gap: "0.5rem", color: brandTheme.errorColor });
