import type { Dispatch } from "@reduxjs/toolkit";
import { homepageActions } from "./reducers";

const { cruise101Actions, getHomePageV2Content, marketingCardActions, offerCarouselActions } = homepageActions;

/** Asks the editors' service for what the home page shows. */
export function fetchHomePageContent({ dispatch }: { dispatch: Dispatch }) {
  dispatch(offerCarouselActions.getOffersCarousel());
  dispatch(getHomePageV2Content());
  dispatch(marketingCardActions.getMarketingCards());
  dispatch(cruise101Actions.getCruise101());
}
