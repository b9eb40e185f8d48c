import { combineReducers, createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { getHomePageV2Content } from "#state/actions/content";
import type { ForceOption } from "#state/actions/ForceOption";
import { initialState } from "#state/initialState";
import type { ContentRecord } from "#state/types/content";
import type { Cruise101Section, MarketingCardData } from "#state/types/home";
import { mapMarketingCards } from "../carousels/marketingCards";
import { mapOffersCarouselItems, type OfferRecord } from "../carousels/offers";
import { sortCruise101Sections } from "../cruise101/sortCruise101Sections";
import {
  type HomeRecord,
  mapCopyBlocks,
  mapCruise101Headers,
  mapHomeConfigSections,
  mapOverflowCarousel,
} from "./homeContent";

const initial = initialState.app.homepage;

// If a response is empty, the reducers below keep the previous content.

const crewAppreciation = createSlice({
  name: "crewAppreciation",
  initialState: initial.crewAppreciation,
  reducers: {
    setContributions(state, { payload }: PayloadAction<HomeRecord[]>) {
      for (const { data } of payload) {
        // `String` turns a list with one phase into the name of that phase. Amounts for several phases at once are
        // never used, because their key isn't a phase.
        if (data.active && data.crewAppreciation) state[String(data.category)] = data.crewAppreciation;
      }
    },
    reset: () => initial.crewAppreciation,
  },
});

const cruise101 = createSlice({
  name: "cruise101",
  initialState: initial.cruise101,
  reducers: {
    setCruise101: (state, { payload }: PayloadAction<Cruise101Section[] | undefined>) =>
      payload?.length ? sortCruise101Sections(payload) : state,
    reset: () => initial.cruise101,
  },
});

/** Ship time at which the Wi-Fi guide last opened automatically, as an ISO string. */
const triggerWifiGuide = createSlice({
  name: "triggerWifiGuide",
  initialState: initial.triggerWifiGuide,
  reducers: {
    setTriggerWifiGuideLastTriggered: (_, { payload }: PayloadAction<string>) => payload,
    clearTriggerWifiGuideLastTriggered: () => null,
    reset: () => null,
  },
});

const config = createSlice({
  name: "config",
  initialState: initial.config,
  reducers: {
    fetchHomeConfigSuccess: (state, { payload }: PayloadAction<HomeRecord[]>) =>
      payload.length ? mapHomeConfigSections(state, payload) : state,
    reset: () => initial.config,
  },
});

const offersCarousel = createSlice({
  name: "offersCarousel",
  initialState: initial.offersCarousel,
  reducers: {
    setCarouselOffers: (state, { payload }: PayloadAction<(OfferRecord | null)[]>) =>
      payload.length ? mapOffersCarouselItems(payload.filter((record) => !!record)) : state,
    reset: () => initial.offersCarousel,
  },
});

const overflowCarousel = createSlice({
  name: "overflowCarousel",
  initialState: initial.overflowCarousel,
  reducers: {
    setOverflowCarousel: (state, { payload }: PayloadAction<HomeRecord[]>) =>
      payload.length ? mapOverflowCarousel(payload) : state,
    reset: () => initial.overflowCarousel,
  },
});

const copyBlock = createSlice({
  name: "copyBlock",
  initialState: initial.copyBlock,
  reducers: {
    setCopyBlock: (state, { payload }: PayloadAction<HomeRecord[]>) =>
      // Also keep the previous content if the first record has no copy block.
      payload[0]?.data.copyBlock ? mapCopyBlocks(payload) : state,
    reset: () => initial.copyBlock,
  },
});

const cruise101Header = createSlice({
  name: "cruise101Header",
  initialState: initial.cruise101Header,
  reducers: {
    setCruise101Header: (state, { payload }: PayloadAction<HomeRecord[]>) =>
      payload.length ? mapCruise101Headers(payload) : state,
    reset: () => initial.cruise101Header,
  },
});

const marketingCard = createSlice({
  name: "marketingCard",
  initialState: initial.marketingCard,
  reducers: {
    setMarketingCards: (state, { payload }: PayloadAction<(ContentRecord<MarketingCardData> | null)[] | undefined>) =>
      payload?.length
        ? mapMarketingCards(
            payload.filter((record) => !!record),
            DateTime.now().toISODate(),
          )
        : state,
    reset: () => initial.marketingCard,
  },
});

/** Actions that load and update the home page's content. */
export const homepageActions = {
  getHomePageV2Content,
  crewAppreciationActions: crewAppreciation.actions,
  cruise101Actions: { ...cruise101.actions, getCruise101: createAction<ForceOption>("getCruise101") },
  homeConfigActions: config.actions,
  triggerWifiGuideActions: triggerWifiGuide.actions,
  offerCarouselActions: {
    ...offersCarousel.actions,
    getOffersCarousel: createAction<ForceOption>("getOffersCarousel"),
  },
  overflowCarouselActions: overflowCarousel.actions,
  copyBlockActions: copyBlock.actions,
  cruise101HeaderActions: cruise101Header.actions,
  marketingCardActions: { ...marketingCard.actions, getMarketingCards: createAction<ForceOption>("getMarketingCards") },
};

export const homepageReducer = combineReducers({
  crewAppreciation: crewAppreciation.reducer,
  cruise101: cruise101.reducer,
  cruise101Header: cruise101Header.reducer,
  triggerWifiGuide: triggerWifiGuide.reducer,
  config: config.reducer,
  offersCarousel: offersCarousel.reducer,
  overflowCarousel: overflowCarousel.reducer,
  copyBlock: copyBlock.reducer,
  marketingCard: marketingCard.reducer,
});
