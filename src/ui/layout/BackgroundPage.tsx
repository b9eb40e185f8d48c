import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { backgroundImages } from "#brand/images/backgroundImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../media/cssUrl";
import { ContentPanel } from "./ContentPanel";

interface Props {
  /** The picture's address, the brand's own unless given. */
  img?: string;
  children?: ReactNode;
}

const { backgroundOverlay, devices } = brandTheme;

const Page = styled.div({
  boxSizing: "border-box",
  position: "relative",
  height: "100%",
  [`@media ${devices.tablet}`]: { height: "auto", minHeight: "100%", padding: "3rem 0" },
  [`@media ${devices.laptop}`]: { paddingTop: "5rem" },
});

const Picture = styled.div({ position: "fixed", inset: 0, backgroundPosition: "center", backgroundSize: "cover" });

/** A panel over a picture that fills the screen. On phones the panel covers it. */
export const BackgroundPage = ({ img = backgroundImages.background, children }: Props) => (
  <Page>
    <Picture style={{ backgroundImage: `${backgroundOverlay}, ${cssUrl(img)}` }} />
    <ContentPanel style={{ position: "relative" }}>{children}</ContentPanel>
  </Page>
);
