import styled from "@emotion/styled";
import { anchorImageSrc } from "#core/contentUrls";
import type { Picture } from "#state/types/content";

/** Thumbnail of an item on the menu or in the order. An image without a description isn't shown. */
export const MenuItemPicture = ({ image }: { image?: Picture }) =>
  image?.src && image.alt ? (
    <Thumbnail loading="lazy" src={anchorImageSrc(image) ?? undefined} alt={image.alt} />
  ) : null;

const Thumbnail = styled.img({ flexShrink: 0, width: "81px", height: "81px", objectFit: "cover", borderRadius: "5px" });
