import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "#ui/styles/cssUrl";

const { devices, spa } = brandTheme;

const Band = styled.div({
  height: "100px",
  background: `${spa.catalogCard.background} center / cover`,
  [`@media ${devices.mobileL}`]: { height: "150px" },
  [`@media ${devices.tablet}`]: { height: "200px" },
});

export const SpaHeaderBanner = ({ image }: { image?: string | null }) => (
  <Band style={{ backgroundImage: image ? cssUrl(image) : undefined }} />
);
