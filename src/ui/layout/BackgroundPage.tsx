import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { backgroundImages } from "#brand/images/backgroundImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { BackgroundWithLogo } from "./BackgroundWithLogo";
import { ContentPanel } from "./ContentPanel";

interface Props {
  children?: ReactNode;
  /** Address of the picture behind the panel. */
  img?: string;
}

const { devices } = brandTheme;

const Page = styled.div({
  position: "relative",
  // The picture lies behind the panel, not behind the page.
  isolation: "isolate",
  boxSizing: "border-box",
  height: "100%",
  [`@media ${devices.tablet}`]: { height: "auto", minHeight: "100%", padding: "3rem 0" },
  [`@media ${devices.laptop}`]: { paddingTop: "5rem" },
});

/** What sign-in, registration and reservation forms stand on. */
export const BackgroundPage = ({ children, img = backgroundImages.background }: Props) => (
  <Page>
    <BackgroundWithLogo imgSrc={img} />
    <ContentPanel>{children}</ContentPanel>
  </Page>
);
