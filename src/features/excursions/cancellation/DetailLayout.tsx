import styled from "@emotion/styled";
import type { HTMLAttributes } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props extends HTMLAttributes<HTMLDivElement> {
  backgroundColor?: "white" | "lightgrey";
}

const createGridArea = (name: string) => styled.div({ gridArea: name, minWidth: 0 });

const Frame = styled.div({
  display: "grid",
  gridTemplate: '"content" 1fr "action" auto / minmax(0, 1fr)',
  minHeight: "100%",
  overflow: "hidden",
});

/**
 * Layout for the details of a purchase or refund. `Content` contains `Header`, `Info` and `Details`. `Action` comes
 * after `Content` and contains the buttons at the bottom of the screen.
 */
export const DetailLayout = Object.assign(
  ({ backgroundColor = "lightgrey", style, ...attributes }: Props) => (
    <Frame
      {...attributes}
      style={{ background: backgroundColor === "white" ? brandTheme.white : brandTheme.lightGray, ...style }}
    />
  ),
  {
    Content: styled.div({
      gridArea: "content",
      display: "grid",
      gridTemplate: '"header" auto "info" auto "details" auto / minmax(0, 1fr)',
      alignContent: "start",
    }),
    Header: createGridArea("header"),
    Info: createGridArea("info"),
    Details: createGridArea("details"),
    Action: createGridArea("action"),
  },
);
