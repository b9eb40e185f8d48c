import styled from "@emotion/styled";
import { Link } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { fillPath } from "#net/fillPath";
import type { SpaService } from "#state/types/spa";
import { BaseCard } from "#ui/cards/BaseCard";
import { focusRing } from "#ui/styles/focusRing";
import { H5 } from "#ui/text/Typography";
import { growOnHoverStyles } from "./growOnHoverStyles";
import { SpaPicture } from "./SpaPicture";

export const SpaCategoryCard = ({ title, serviceGroup, serviceImageUrl }: SpaService) => (
  <Card>
    <CardLink to={fillPath("/spa/:serviceGroup", { serviceGroup })} aria-label={title}>
      <SpaPicture path={serviceImageUrl} serviceGroup={serviceGroup} alt={title} />
      <Title component="h2" margin="0" align="center">
        {title}
      </Title>
    </CardLink>
  </Card>
);

const { size, content } = brandTheme.spa.catalogCard;

const Card = styled(BaseCard)({ ...growOnHoverStyles, "&:focus-within": { overflow: "visible" } });

const CardLink = styled(Link)({
  display: "grid",
  gridTemplateRows: `calc(0.65 * ${size.mobile}) minmax(calc(0.35 * ${size.mobile}), auto)`,
  height: "100%",
  borderRadius: "4px",
  color: "inherit",
  textDecoration: "none",
  ...focusRing,
  [`@media ${brandTheme.devices.tablet}`]: {
    gridTemplateRows: `calc(0.65 * ${size.tablet}) minmax(calc(0.35 * ${size.tablet}), auto)`,
  },
  "& > img": { width: "100%", height: "100%", objectFit: "cover" },
});

const Title = styled(H5)({ "&&&": { alignSelf: "center", padding: content.padding } });
