import { byBrand } from "../theme/byBrand";
import almostThere from "./LKQ/almostThere.svg?no-inline";
import cruiseReady from "./LKQ/cruiseReady.svg?no-inline";
import priorityBoarding from "./LKQ/priorityBoarding.svg?no-inline";
import priorityBoardingOrlindeBeachClub from "./LKQ/priorityBoardingOrlindeBeachClub.svg?no-inline";

/** Stamps on the boarding pass. Only the LKQ brand has them. */
export const boardingPassImages = byBrand({
  LKQ: { almostThere, cruiseReady, priorityBoarding, priorityBoardingOrlindeBeachClub },
});
