import styled from "@emotion/styled";
import type { CSSProperties } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { ownProps } from "./ownProps";

interface Props {
  alignItems?: CSSProperties["alignItems"];
  direction?: CSSProperties["flexDirection"];
  flexWrap?: CSSProperties["flexWrap"];
  justifyContent?: CSSProperties["justifyContent"];
  margin?: string;
}

/** A plain block on phones, a flex box from the tablet on. */
export const ResponsiveFlex = styled(
  "div",
  ownProps("alignItems", "direction", "flexWrap", "justifyContent", "margin"),
)<Props>(
  ({
    alignItems = "initial",
    direction = "initial",
    flexWrap = "initial",
    justifyContent = "space-between",
    margin = "initial",
  }) => ({
    [`@media ${brandTheme.devices.tablet}`]: {
      display: "flex",
      alignItems,
      flexDirection: direction,
      flexWrap,
      justifyContent,
      margin,
    },
  }),
);
