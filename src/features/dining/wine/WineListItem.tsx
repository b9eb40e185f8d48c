import styled from "@emotion/styled";
import { Link, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import type { WineItem } from "#state/types/content";
import { focusRing } from "#ui/styles/focusRing";
import { Body2, H5 } from "#ui/text/Typography";
import { WinePrice } from "./WinePrice";

/** Row of the wine list that links to the wine's own page. */
export function WineListItem({ item }: { item: WineItem }) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const { id, name, wineFamily, price, image } = item;
  const label = formatMessage(appMessages.viewWineDetails, {
    wineDetails: [name, wineFamily].filter(Boolean).join(", "),
  });
  return (
    <li>
      <Row to={`${pathname.replace(/\/$/, "")}/${encodeURIComponent(id)}`} aria-label={label} title={label}>
        <span>{image && <img src={anchorImageSrc(image) ?? undefined} alt={image.alt} loading="lazy" />}</span>
        <div>
          <WineName component="h2" margin="0" color="secondary">
            {name}
          </WineName>
          <WineFamily>{wineFamily}</WineFamily>
          <WinePrice price={price} />
        </div>
      </Row>
    </li>
  );
}

const Row = styled(Link)({
  display: "grid",
  gridTemplateColumns: "60px minmax(0, 1fr)",
  gap: "1rem",
  padding: "1rem 0",
  borderBottom: `1px solid ${brandTheme.dividerColorBlue}`,
  color: "inherit",
  textDecoration: "none",
  "& img": { display: "block", width: "60px", height: "80px", objectFit: "cover", borderRadius: "4px" },
  ...focusRing,
});

const clampedTextStyles = { display: "-webkit-box", WebkitBoxOrient: "vertical", overflow: "hidden" } as const;
const WineName = styled(H5)({ ...clampedTextStyles, WebkitLineClamp: 2 });
const WineFamily = styled(Body2)({ ...clampedTextStyles, WebkitLineClamp: 1 });
