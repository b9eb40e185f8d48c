import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { cssUrl } from "#ui/styles/cssUrl";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";

interface Props {
  image: string;
  isLandTour?: boolean;
  /** Whether to use the colors of the newer planner. */
  isV2?: boolean;
}

/** Returns the color gradient over the picture. Days on land have a different color. */
function getDayGradient({ isLandTour, isV2 }: Omit<Props, "image">) {
  if (isV2) {
    return isLandTour
      ? "linear-gradient(rgba(160, 108, 0, 0.9), rgba(128, 86, 0, 0.9))"
      : "linear-gradient(rgba(0, 58, 89, 0.8), rgba(84, 123, 144, 0.8))";
  }
  return isLandTour
    ? "linear-gradient(rgba(30, 70, 32, 0.6), rgba(30, 70, 32, 0.6))"
    : "linear-gradient(80deg, rgba(2, 38, 88, 0.8), rgba(44, 94, 147, 0.8))";
}

/** Top of a day's card, with white text on a picture. */
export const PlannerDayHero = styled(
  "div",
  preventPropForwarding("image", "isLandTour", "isV2"),
)<Props>(({ image, ...kind }) => ({
  background: `${getDayGradient(kind)}, ${cssUrl(image)} center / cover no-repeat`,
  color: brandTheme.white,
}));
