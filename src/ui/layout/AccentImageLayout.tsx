import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../media/cssUrl";

interface Props {
  accentImage: string;
  children?: ReactNode;
}

const fromTablet = `@media ${brandTheme.devices.tablet}`;

const Layout = styled.div({
  display: "grid",
  width: "100%",
  height: "100%",
  gridTemplateColumns: "1fr",
  [fromTablet]: { gridTemplateColumns: "30% 70%" },
});

const Picture = styled.div({
  display: "none",
  background: "center / cover no-repeat",
  [fromTablet]: { display: "block" },
});

const Content = styled.div({ height: "100%", minWidth: 0 });

/** The children beside a picture, which phones leave out. */
export const AccentImageLayout = ({ accentImage, children }: Props) => (
  <Layout>
    <Picture style={{ backgroundImage: cssUrl(accentImage) }} />
    <Content>{children}</Content>
  </Layout>
);
