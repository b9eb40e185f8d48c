import type { Action } from "@reduxjs/toolkit";
import { homepageActions } from "./reducers";

const { cruise101Actions, getHomePageV2Content, marketingCardActions, offerCarouselActions } = homepageActions;

/** Loads the home page's content from the content service. */
export function fetchHomePageContent({ dispatch }: { dispatch(action: Action): void }) {
  dispatch(offerCarouselActions.getOffersCarousel());
  dispatch(getHomePageV2Content());
  dispatch(marketingCardActions.getMarketingCards());
  dispatch(cruise101Actions.getCruise101());
}
