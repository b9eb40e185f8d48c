import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "../media/cssUrl";

interface Props {
  imgSrc: string;
  imgAlt?: string;
  logo?: string;
  logoAlt?: string;
}

const { overlay } = brandTheme;

const Layer = styled.div({
  position: "absolute",
  inset: 0,
  minWidth: "100%",
  minHeight: "100%",
  zIndex: -1,
  background: "center / cover no-repeat",
});

const Logo = styled.img({ position: "absolute", top: "10vh", left: "25vw", width: "50vw", zIndex: 1 });

/** A dimmed picture behind the content, with a logo on it. */
export const BackgroundWithLogo = ({ imgSrc, imgAlt, logo, logoAlt }: Props) => (
  <>
    <Layer
      role={imgAlt ? "img" : undefined}
      aria-label={imgAlt || undefined}
      style={{ backgroundImage: cssUrl(imgSrc) }}
    />
    <Layer style={{ background: overlay.color, opacity: overlay.opacity }} />
    {logo && <Logo src={logo} alt={logoAlt ?? ""} />}
  </>
);
