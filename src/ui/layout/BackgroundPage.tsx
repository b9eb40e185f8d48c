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
  /** URL of the background image. */
  img?: string;
}

/** Page with a white panel on a background image, e.g. for the sign-in form. */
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
  // Create a stacking context so that the image is behind the panel but not behind the page.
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

/** White panel. On phones, it fills the page and scrolls. On wider screens, it is centered and has a border. */
export const ContentPanel = ({ children, ...attributes }: HTMLAttributes<HTMLDivElement>) => (
  <Panel data-scrolls {...attributes}>
    <PanelContent>{children}</PanelContent>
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

const PanelContent = styled.div({
  padding: `2rem ${DEFAULT_SPACER_SIZE} 3rem`,
  // At large font sizes, the brand's URL is wider than the panel.
  overflowWrap: "anywhere",
  [`@media ${devices.tablet}`]: { margin: "1rem", border: `1px solid ${lightGray}` },
});
