import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { backgroundImages } from "#brand/images/backgroundImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { BackgroundWithLogo } from "./BackgroundWithLogo";
import { ContentPanel } from "./ContentPanel";
import { edgeToEdge } from "./edgeToEdge";

interface Props {
  children?: ReactNode;
  /** Address of the picture behind the panel. */
  img?: string;
}

const { devices } = brandTheme;

/** What `PageContainer` keeps free there. */
const below = "var(--inset-bottom, 0px)";

const Page = styled.div({
  ...edgeToEdge,
  position: "relative",
  // The picture lies behind the panel, not behind the page.
  isolation: "isolate",
  boxSizing: "border-box",
  height: "100%",
  [`@media ${devices.tablet}`]: {
    height: "auto",
    minHeight: `calc(100% + ${below})`,
    marginBottom: `calc(-1 * ${below})`,
    paddingTop: "3rem",
    paddingBottom: `calc(3rem + ${below})`,
  },
  [`@media ${devices.laptop}`]: { paddingTop: "5rem" },
});

/** What sign-in, registration and reservation forms stand on. */
export const BackgroundPage = ({ children, img = backgroundImages.background }: Props) => (
  <Page>
    <BackgroundWithLogo imgSrc={img} />
    <ContentPanel>{children}</ContentPanel>
  </Page>
);
