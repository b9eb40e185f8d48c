import styled from "@emotion/styled";
import { Link } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { toTitleCase } from "#core/text";
import { cssUrl } from "#ui/styles/cssUrl";
import { focusRing } from "#ui/styles/focusRing";
import { Body3, H2 } from "#ui/text/Typography";

interface Props {
  to: string;
  background?: string;
  /** Tooltip that describes the link. */
  label: string;
  /** Shown above the title. */
  when?: string;
  title?: string;
  /** Shown below the title, one on the left and one on the right. */
  details?: readonly (string | undefined)[];
  onClick?: () => void;
}

/** Tile for a pass or ticket in the wallet. */
export const WalletTile = ({ to, background, label, when, title, details = [], onClick }: Props) => (
  <Tile
    to={to}
    title={toTitleCase(label)}
    onClick={onClick}
    style={{ backgroundImage: [SHADE_GRADIENT, ...(background ? [cssUrl(background)] : [])].join(", ") }}
  >
    {when && <Body3 color="white">{when}</Body3>}
    <Title margin="0" color="white">
      {title}
    </Title>
    {details.length > 0 && (
      <Details>
        {details.map((detail) => (
          <Body3 key={detail} component="span" color="white">
            {detail}
          </Body3>
        ))}
      </Details>
    )}
  </Tile>
);

const SHADE_GRADIENT = "linear-gradient(rgba(0, 0, 0, 0.2), rgba(0, 0, 0, 0.2))";

const Tile = styled(Link)({
  boxSizing: "border-box",
  display: "flex",
  flexDirection: "column",
  justifyContent: "flex-end",
  gap: "0.25rem",
  minHeight: "max(18vh, 8rem)",
  padding: "1rem",
  borderRadius: "0.5rem",
  backgroundColor: brandTheme.primary,
  backgroundSize: "cover",
  backgroundPosition: "center",
  textDecoration: "none",
  transition: "scale 0.15s",
  "&:active": { scale: "0.99" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
  ...focusRing,
});

const Title = styled(H2)({
  // Space for letters that extend below the baseline.
  paddingBottom: "0.15em",
  overflow: "hidden",
  whiteSpace: "nowrap",
  textOverflow: "ellipsis",
  textShadow: brandTheme.textShadow,
});

const Details = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "0 1rem",
});
