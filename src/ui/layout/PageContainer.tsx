import styled from "@emotion/styled";
import type { HTMLAttributes, Ref } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { useHomePageV2 } from "../hooks/useHomePageV2";
import { safeAreaInsets } from "../media/safeAreaInsets";
import { edgeToEdge } from "./edgeToEdge";
import { ownProps } from "./ownProps";
import { screenHeight } from "./screenHeight";

interface Props extends HTMLAttributes<HTMLDivElement> {
  /** The bars that stand on the page's route. */
  header?: boolean;
  tabs?: boolean;
  footer?: boolean;
  /** In place of the header's usual height. */
  headerHeight?: string;
  ref?: Ref<HTMLDivElement>;
}

const { bottom } = safeAreaInsets;

const Box = styled(
  "div",
  ownProps("bars", "isLast"),
)<{ bars: string[]; isLast: boolean }>(({ bars, isLast }) => ({
  ...edgeToEdge,
  height: screenHeight(...bars),
  overflow: "auto",
  // Without a footer below it the page goes on to the screen's lower edge.
  ...(isLast && { "--inset-bottom": bottom, paddingBottom: bottom }),
}));

/** A page that scrolls between the bars of its route. */
export function PageContainer({ header, tabs, footer, headerHeight, ...attributes }: Props) {
  const usualHeader = useHomePageV2() ? brandTheme.headerV2 : brandTheme.header;
  const bars = [
    header && (headerHeight ?? usualHeader.height),
    tabs && brandTheme.headerToggle.height,
    footer && brandTheme.footer.height,
  ];
  return (
    <Box
      data-scrolls
      bars={bars.filter((bar) => typeof bar === "string")}
      isLast={!!header && !footer}
      {...attributes}
    />
  );
}
