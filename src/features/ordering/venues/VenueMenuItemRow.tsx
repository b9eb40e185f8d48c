import styled from "@emotion/styled";
import { Link } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import type { MenuItem } from "#state/types/venues";
import { focusRing } from "#ui/styles/focusRing";
import { Body2, H5 } from "#ui/text/Typography";
import { useTrackLinkClick } from "../useTrackLinkClick";
import { MenuItemPicture } from "./MenuItemPicture";
import { PriceOrComplimentary } from "./PriceOrComplimentary";

interface Props {
  item: MenuItem;
  /** Path of the item's own page. */
  to: string;
}

/** Row of a venue's menu that links to the item's page. */
export function VenueMenuItemRow({ item, to }: Props) {
  const { id, name, description, price, image } = item;
  const trackLinkClick = useTrackLinkClick();
  return (
    <Row
      to={to}
      title={name}
      onClick={() => trackLinkClick(name || "item", to, { productId: id, productName: name }, name || "item")}
    >
      <Details>
        <H5 component="h3" margin="0">
          {name}
        </H5>
        <Body2>{description}</Body2>
        <Body2 color="secondary" bold>
          <PriceOrComplimentary price={price} />
        </Body2>
      </Details>
      <MenuItemPicture image={image} />
    </Row>
  );
}

const Row = styled(Link)({
  display: "flex",
  justifyContent: "space-between",
  alignItems: "flex-start",
  gap: "1rem",
  // The negative margin makes the background of a hovered row wider than its text.
  margin: "0 -0.5rem",
  padding: "1rem 0.5rem",
  borderRadius: "4px",
  color: "inherit",
  textDecoration: "none",
  WebkitTapHighlightColor: "transparent",
  "@media (hover: hover)": { "&:hover": { background: brandTheme.lighterGray } },
  ...focusRing,
});

const Details = styled.div({ display: "grid", gap: "0.25rem", minWidth: 0 });
