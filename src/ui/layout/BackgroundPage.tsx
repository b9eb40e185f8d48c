import styled from "@emotion/styled";
import type { HTMLAttributes, ReactNode } from "react";
import { backgroundImages } from "#brand/images/backgroundImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { pageInsetBottom } from "../styles/safeAreaInsets";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { BackgroundWithLogo } from "./backgrounds";
import { edgeToEdgeStyles } from "./safeArea";

interface Props {
  children?: ReactNode;
  /** Address of the picture behind the panel. */
  img?: string;
}

/** What sign-in, registration and reservation forms stand on. */
export const BackgroundPage = ({ children, img = backgroundImages.background }: Props) => (
  <Page>
    <BackgroundWithLogo imgSrc={img} />
    <ContentPanel>{children}</ContentPanel>
  </Page>
);

const { devices, white, lightGray } = brandTheme;

const Page = styled.div({
  ...edgeToEdgeStyles,
  position: "relative",
  // The picture lies behind the panel, not behind the page.
  isolation: "isolate",
  boxSizing: "border-box",
  height: "100%",
  [`@media ${devices.tablet}`]: {
    height: "auto",
    minHeight: `calc(100% + ${pageInsetBottom})`,
    marginBottom: `calc(-1 * ${pageInsetBottom})`,
    paddingTop: "3rem",
    paddingBottom: `calc(3rem + ${pageInsetBottom})`,
  },
  [`@media ${devices.laptop}`]: { paddingTop: "5rem" },
});

/** A white panel: it scrolls in itself on phones and stands framed in the middle on wider screens. */
export const ContentPanel = ({ children, ...attributes }: HTMLAttributes<HTMLDivElement>) => (
  <Panel data-scrolls {...attributes}>
    <Inner>{children}</Inner>
  </Panel>
);

const Panel = styled.div({
  boxSizing: "border-box",
  height: "100%",
  overflow: "auto",
  background: white,
  [`@media ${devices.tablet}`]: { height: "auto", maxWidth: "670px", margin: "0 auto" },
  [`@media ${devices.laptop}`]: { maxWidth: "827px" },
});

const Inner = styled.div({
  padding: `2rem ${DEFAULT_SPACER_SIZE} 3rem`,
  // The name of the brand's site is a long word in large type.
  overflowWrap: "anywhere",
  [`@media ${devices.tablet}`]: { margin: "1rem", border: `1px solid ${lightGray}` },
});
