import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { withFallbackImgSrc } from "./withFallbackImgSrc";

interface Props {
  /** Whether the image is taller on wider screens. */
  isBanner?: boolean;
}

const { tablet, laptop, laptopL } = brandTheme.devices;

const Cover = styled(
  "img",
  preventPropForwarding("isBanner"),
)<Props>(({ isBanner }) => ({
  display: "block",
  width: "100%",
  height: "180px",
  objectFit: "cover",
  ...(isBanner && {
    [`@media ${tablet}`]: { height: "300px" },
    [`@media ${laptop}`]: { height: "500px" },
    [`@media ${laptopL}`]: { height: "600px" },
  }),
}));

export const CoverImage = withFallbackImgSrc<Props>(Cover);
