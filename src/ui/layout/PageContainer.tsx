import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { footerScrollPadding } from "../styles/footerLogoOverlap";
import { pageInsetBottom } from "../styles/safeAreaInsets";
import { edgeToEdgeStyles } from "./safeArea";

/** Scrollable page between the app's header and footer. */
export const PageContainer = (props: ComponentProps<"div">) => <Box data-scrolls {...props} />;

const Box = styled.div({
  ...edgeToEdgeStyles,
  ...footerScrollPadding,
  boxSizing: "border-box",
  height: "100%",
  paddingBottom: pageInsetBottom,
  overflow: "auto",
});

/** Page that is at least as high as the space between the app's header and footer. */
export const MinHeightPage = styled.div({ width: "100%", minHeight: "100%" });
