import type { ReactNode } from "react";
import { Body1, H1 } from "./Typography";

interface Props {
  title?: ReactNode;
  subtitle?: ReactNode;
  left?: boolean;
  margin?: boolean;
}

export const PageHeading = ({ title, subtitle, left = false, margin = true }: Props) => (
  <div style={{ textAlign: left ? "left" : "center", margin: margin ? "0 auto 1.5rem" : undefined }}>
    {title && <H1>{title}</H1>}
    {subtitle && <Body1 margin="2rem 0">{subtitle}</Body1>}
  </div>
);
