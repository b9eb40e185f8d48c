import styled from "@emotion/styled";
import type { ElementType, HTMLAttributes, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { BaseCard } from "./BaseCard";
import { type Banner, CardBanner } from "./CardBanner";

interface OuterProps {
  marginTop?: string;
  marginBottom?: string;
}

interface Props extends HTMLAttributes<HTMLDivElement> {
  banner?: Banner;
  /** Element or component that renders the banner's label. */
  component?: ElementType;
  outerWrapper?: OuterProps;
  /** CSS padding of the inner box. Defaults to 16px. */
  padding?: string;
  children?: ReactNode;
}

/** Card with a border and an optional banner across its top edge. */
export const BannerCard = ({ banner, component, outerWrapper, padding = "16px", children, ...attributes }: Props) => (
  <Outer {...outerWrapper}>
    {banner && <CardBanner {...banner} component={component} />}
    <div {...attributes} style={{ border: `1px solid ${brandTheme.insetBorderColor}`, padding, ...attributes.style }}>
      {children}
    </div>
  </Outer>
);

const Outer = styled(
  BaseCard,
  preventPropForwarding("marginTop", "marginBottom"),
)<OuterProps>(({ marginTop = "1rem", marginBottom = "1rem" }) => ({
  marginTop,
  marginBottom,
  padding: "8px",
  textAlign: "center",
  overflow: "visible",
}));
