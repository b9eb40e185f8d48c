import styled from "@emotion/styled";
import type { ReactElement, ReactNode } from "react";
import { PrimaryIcon } from "../icons/IconWrapper";
import { Body2 } from "../text/Typography";

interface Props {
  /** Icon element, e.g. `<LocationIcon />`. */
  icon: ReactElement;
  title: ReactNode;
  subtitle?: ReactNode;
  children?: ReactNode;
}

/** Row with an icon and a detail, e.g. the location of an event. */
export const IconDetailRow = ({ icon, title, subtitle, children }: Props) => (
  <Row>
    <PrimaryIcon IconComponent={icon} width="24px" height="24px" margin="0" />
    <div>
      <Body2 color="secondary" bold>
        {title}
      </Body2>
      {subtitle && <Body2>{subtitle}</Body2>}
      {children}
    </div>
  </Row>
);

const Row = styled.div({ display: "flex", alignItems: "flex-start", gap: "0.75rem", margin: "0.75rem 0" });
