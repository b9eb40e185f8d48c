import styled from "@emotion/styled";
import { anchorImageSrc } from "#core/contentUrls";
import type { Picture } from "#state/shapes/content";

/** Small, beside what is on the menu or in the order. One without a description isn't shown. */
export const ItemPicture = ({ image }: { image?: Picture }) =>
  image?.src && image.alt ? <Small loading="lazy" src={anchorImageSrc(image) ?? undefined} alt={image.alt} /> : null;

const Small = styled.img({ flexShrink: 0, width: "81px", height: "81px", objectFit: "cover", borderRadius: "5px" });
