import styled from "@emotion/styled";
import type { HTMLAttributes, Ref } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { useHomePageV2 } from "../hooks/useHomePageV2";
import { safeAreaInsets } from "../media/safeAreaInsets";
import { ownProps } from "./ownProps";
import { edgeToEdge } from "./safeArea";

interface Props extends HTMLAttributes<HTMLDivElement> {
  /** The bars that stand on the page's route. */
  header?: boolean;
  tabs?: boolean;
  footer?: boolean;
  /** In place of the header's usual height. */
  headerHeight?: string;
  ref?: Ref<HTMLDivElement>;
}

const bars = brandTheme;
const { top, bottom } = safeAreaInsets;

/**
 * The height of the screen between its safe areas, less the bars given. For web views that count their own bars into
 * "vh", the dynamic height stands behind it.
 */
const screenHeight = (...heights: string[]) =>
  ["100vh", "100dvh"].map((screen) => `calc(${[screen, top, ...heights, bottom].join(" - ")})`);

/** A page that scrolls between the bars of its route. */
export function PageContainer({ header, tabs, footer, headerHeight, ...attributes }: Props) {
  const usualHeader = useHomePageV2() ? bars.headerV2 : bars.header;
  const heights = [
    header && (headerHeight ?? usualHeader.height),
    tabs && bars.headerToggle.height,
    footer && bars.footer.height,
  ];
  return (
    <Box
      data-scrolls
      heights={heights.filter((height) => typeof height === "string")}
      isLast={!!header && !footer}
      {...attributes}
    />
  );
}

const Box = styled(
  "div",
  ownProps("heights", "isLast"),
)<{ heights: string[]; isLast: boolean }>(({ heights, isLast }) => ({
  ...edgeToEdge,
  height: screenHeight(...heights),
  overflow: "auto",
  // Without a footer below it the page goes on to the screen's lower edge.
  ...(isLast && { "--inset-bottom": bottom, paddingBottom: bottom }),
}));

/** Fills the space between header and footer and grows with its content. */
export const MinHeightPage = styled.div({
  width: "100%",
  minHeight: screenHeight(bars.header.height, bars.footer.height),
});

/** For pages with header, tab bar and footer. */
export const TabbedPageContent = styled.div({
  width: "100%",
  height: screenHeight(bars.header.height, bars.headerToggle.height, bars.footer.height),
});
