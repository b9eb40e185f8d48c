import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../styles/cssUrl";

interface Props {
  image?: string;
  /** URL of the image that is shown while `image` loads, or if there is none. */
  fallbackImage: string;
  children: ReactNode;
}

/** Image with a white card that overlaps its lower edge. Use it in a dialog without padding. */
export const PictureSheet = ({ image, fallbackImage, children }: Props) => (
  <>
    <Picture style={{ backgroundImage: [image, fallbackImage].flatMap((src) => (src ? cssUrl(src) : [])).join() }} />
    <Card>{children}</Card>
  </>
);

const Picture = styled.div({ height: "200px", background: "top center / cover" });

const Card = styled.div({
  position: "relative",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "0.75rem",
  margin: "-60px 1rem 1.5rem",
  padding: "1.5rem 1rem",
  borderRadius: "4px",
  background: brandTheme.white,
  ...brandTheme.boxShadow,
  textAlign: "center",
});
