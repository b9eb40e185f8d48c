import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { footerScrollPadding } from "../styles/footerLogoOverlap";
import { pageInsetBottom } from "../styles/safeAreaInsets";
import { edgeToEdgeStyles } from "./safeArea";

/** A page that scrolls by itself, between whatever bars the frame shows above and below it. */
export const PageContainer = (props: ComponentProps<"div">) => <Box data-scrolls {...props} />;

const Box = styled.div({
  ...edgeToEdgeStyles,
  ...footerScrollPadding,
  boxSizing: "border-box",
  height: "100%",
  paddingBottom: pageInsetBottom,
  overflow: "auto",
});

/** Fills the space between the frame's bars and grows with its content. */
export const MinHeightPage = styled.div({ width: "100%", minHeight: "100%" });
