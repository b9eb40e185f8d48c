import { brandAssetFolder } from "#core/brandAssetFolder";
import { redactCredentials } from "#core/redactCredentials";
import { FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createContentEpic } from "#net/createContentEpic";
import { logoutComplete } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectShipCode } from "#state/selectors/ship";
import type { ContentRecord } from "#state/types/content";
import type { Cruise101Section, MarketingCardData } from "#state/types/home";
import {
  fetchDresscodeByDateAction,
  fetchDresscodeByDaterange,
  fetchDresscodeSuccess,
  fetchHomepageConfig,
  fetchHomepageConfigSuccess,
  updateHomeTiles,
} from "../actions";
import type { OfferRecord } from "../carousels/offers";
import { type GuestActionRecord, guestActionActions } from "../reducers";
import type { HomeRecord } from "./homeContent";
import { homepageActions } from "./reducers";

interface SearchResults<Content> {
  results: Content[];
}

const isHomePageV2Enabled = (_action: unknown, state: RootState) => !!selectFeatureFlags(state).HOME_PAGE_V2;
const isShipKnown = (_action: unknown, state: RootState) => !!selectShipCode(state);
/**
 * Short throttle, because the content is loaded each time the page opens. It isn't 0, because at the start, both the
 * app and the page request the content.
 */
const throttle = { time: TIME_CONSTANTS.ONE_SECOND_MS };

/** Loads the editorial content for the new home page. The response updates several slices of the state. */
const fetchHomePageV2 = createContentEpic({
  name: "fetchHomePageV2",
  triggeringActions: [homepageActions.getHomePageV2Content],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "homepageV2", orderby: "data.active DESC" }),
  options: { filter: isHomePageV2Enabled, throttle },
  successActionCreator: ({ results }: SearchResults<HomeRecord>) => [
    homepageActions.overflowCarouselActions.setOverflowCarousel(results),
    homepageActions.copyBlockActions.setCopyBlock(results),
    homepageActions.homeConfigActions.fetchHomeConfigSuccess(results),
    homepageActions.crewAppreciationActions.setContributions(results),
    homepageActions.cruise101HeaderActions.setCruise101Header(results),
  ],
});

const { getOffersCarousel, setCarouselOffers } = homepageActions.offerCarouselActions;
const fetchOffersCarousel = createContentEpic({
  name: "fetchOffersCarousel",
  triggeringActions: [getOffersCarousel],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({
      root: [selectShipCode(state), brandAssetFolder].filter(Boolean).join(),
      type: "offerscarousel,offerscarouselprecruise",
      orderby: "data.active DESC",
    }),
  options: { filter: isHomePageV2Enabled, throttle },
  successActionCreator: ({ results }: SearchResults<OfferRecord>) => setCarouselOffers(results),
});

const { getCruise101, setCruise101 } = homepageActions.cruise101Actions;
const fetchCruise101 = createContentEpic({
  name: "fetchCruise101",
  triggeringActions: [getCruise101],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ type: "cruise101V2", orderby: "data.active DESC" }),
  options: {
    filter: (action, state) => FLEET_CODE !== "LKQ" && isHomePageV2Enabled(action, state),
    throttle,
  },
  successActionCreator: ({ results }: SearchResults<Cruise101Section>) => setCruise101(results),
});

const { getMarketingCards, setMarketingCards } = homepageActions.marketingCardActions;
const fetchMarketingCards = createContentEpic({
  name: "fetchMarketingCards",
  triggeringActions: [getMarketingCards],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ type: "topContentCard", orderby: "data.priority ASC" }),
  options: { throttle },
  successActionCreator: ({ results }: SearchResults<ContentRecord<MarketingCardData>>) => setMarketingCards(results),
  failureActionCreator: (error) => {
    console.error("fetchMarketingCards error", redactCredentials(error));
    return [];
  },
});

const fetchGuestActions = createContentEpic({
  name: "fetchGuestActions",
  triggeringActions: [appStart, appResume, guestActionActions.fetchGuestAction],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "guestAction", query: "data.active:true" }),
  waitingIdentifier: guestActionActions.fetchGuestAction.type,
  successActionCreator: ({ results }: SearchResults<GuestActionRecord>) =>
    guestActionActions.fetchGuestActionsSuccess(results),
});

/** Loads the content for the classic home page. */
const fetchHomePageConfig = createContentEpic({
  name: "fetchHomePageConfig",
  triggeringActions: [appResume, appStart, fetchHomepageConfig],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "homepage", orderby: "data.active DESC" }),
  waitingIdentifier: fetchHomepageConfig.type,
  successActionCreator: ({ results }: SearchResults<ContentRecord>) => fetchHomepageConfigSuccess(results),
});

/**
 * Loads the tiles that the ship adds to the home page's sections. Reloads them after a sign-out, because signing out
 * removes them.
 */
const fetchHomeTileConfig = createContentEpic({
  name: "fetchHomeTileConfig",
  triggeringActions: [fetchHomepageConfigSuccess, logoutComplete],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({
      root: selectShipCode(state) ?? undefined,
      type: "tiles",
      query: "data.active:true",
      orderby: "data.priority ASC",
    }),
  options: { delayWhen: isShipKnown },
  successActionCreator: ({ results }: SearchResults<ContentRecord>) => updateHomeTiles(results),
});

const buildDresscodeSearch = (state: RootState, query: string) => ({
  root: selectShipCode(state) ?? undefined,
  type: "dresscode",
  query: `data.date:${query}`,
});
const getDresscodeSuccessAction = ({ results }: SearchResults<Parameters<typeof fetchDresscodeSuccess>[0][number]>) =>
  fetchDresscodeSuccess(results);

const fetchDresscodeByDate = createContentEpic({
  name: "fetchDresscodeByDate",
  triggeringActions: [fetchDresscodeByDateAction],
  contentPath: ({ date }, state, { anchorSearch }) => anchorSearch(buildDresscodeSearch(state, `date(${date})`)),
  options: { filter: ({ date }) => !!date, delayWhen: isShipKnown },
  successActionCreator: getDresscodeSuccessAction,
});

const fetchDresscodeByDateRange = createContentEpic({
  name: "fetchDresscodeByDateRange",
  triggeringActions: [fetchDresscodeByDaterange],
  contentPath: ({ start, end }, state, { anchorSearch }) =>
    anchorSearch(buildDresscodeSearch(state, `between(date(${start}),date(${end}))`)),
  options: { filter: ({ start, end }) => !!start && !!end, delayWhen: isShipKnown },
  successActionCreator: getDresscodeSuccessAction,
});

export const calls = [
  fetchHomePageV2,
  fetchOffersCarousel,
  fetchCruise101,
  fetchMarketingCards,
  fetchGuestActions,
  fetchHomePageConfig,
  fetchHomeTileConfig,
  fetchDresscodeByDate,
  fetchDresscodeByDateRange,
];
