import type { Action } from "@reduxjs/toolkit";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { homepageActions } from "./reducers";

const { cruise101Actions, getHomePageV2Content, marketingCardActions, offerCarouselActions } = homepageActions;

/**
 * Loads the home page's content from the content service. Skips requests that are already running: when the app starts,
 * it sends them before the page renders.
 */
export function fetchHomePageContent(store: { dispatch(action: Action): void; getState(): RootState }) {
  for (const fetchContent of [
    offerCarouselActions.getOffersCarousel,
    getHomePageV2Content,
    marketingCardActions.getMarketingCards,
    cruise101Actions.getCruise101,
  ]) {
    if (!selectIsWaitingForAny(store.getState(), [fetchContent.type])) store.dispatch(fetchContent());
  }
}
