// Entry of the chunk that sends analytics reports. The chunk loads after the first screen, so don't import this file
// directly, except for its types. Use `useAdobeAnalytics` or `whenReportsLoaded`.

import type { AppEpic } from "#net/EpicDependencies";
import {
  adobeTrackAddToCart,
  adobeTrackBannerView,
  adobeTrackButtonClick,
  adobeTrackCrewAppreciationCompletion,
  adobeTrackCrewAppreciationFinalize,
  adobeTrackDrawerView,
  adobeTrackDropdownClick,
  adobeTrackEvent,
  adobeTrackFaqExpand,
  adobeTrackFormError,
  adobeTrackFormOpen,
  adobeTrackFormSubmit,
  adobeTrackFormSubmitSuccess,
  adobeTrackImageLinkClick,
  adobeTrackLinkClick,
  adobeTrackLinkClickWithReset,
  adobeTrackModalView,
  adobeTrackPageView,
  adobeTrackProductDetailView,
  adobeTrackPromoCode,
  adobeTrackRemoveFromCart,
  adobeTrackReservationSubmit,
  adobeTrackSearch,
  adobeTrackVideoLinkClick,
  adobeTrackVovodivsError,
  type ContextArguments,
} from "./dataLayerEvents";
import { cartProductAnalyticsEpic } from "./epics/cartProductAnalyticsEpic";
import { errorEpics } from "./epics/errorEpics";
import { pageViewAnalyticsEpic } from "./epics/pageViewAnalyticsEpic";
import { diningReservationAnalyticsEpic, shorexReservationAnalyticsEpic } from "./epics/reservationEpics";
import { dailyPlannerAdobeAnalyticsEpic, myItineraryAnalyticsEpic } from "./epics/scheduleEpics";
import { trackingEpics } from "./epics/trackingEpics";
import { userAnalyticsEpic } from "./epics/userAnalyticsEpic";
import {
  adobeTrackApiError,
  adobeTrackCheckoutError,
  adobeTrackError,
  adobeTrackPageLoadError,
  adobeTrackValidationError,
} from "./errorEvents";

export { selectAnalyticsContext } from "./selectAnalyticsContext";

export const epics: readonly AppEpic[] = [
  userAnalyticsEpic,
  pageViewAnalyticsEpic,
  diningReservationAnalyticsEpic,
  shorexReservationAnalyticsEpic,
  myItineraryAnalyticsEpic,
  dailyPlannerAdobeAnalyticsEpic,
  cartProductAnalyticsEpic,
  ...trackingEpics,
  ...errorEpics,
];

/** All arguments of a tracking function except the last two, which are always the context and the feature flags. */
type OwnArguments<Track> = Track extends (...args: [...infer Arguments, ...ContextArguments]) => void
  ? Arguments
  : never;

/**
 * Wraps a tracking function so that it receives the context and the feature flags as its first argument instead of its
 * last two. `ownArgumentCount` is the number of its other arguments, including optional ones. If a caller leaves out
 * some of these, they are passed as undefined. Otherwise, the context would take their place.
 */
const withContextFirst =
  <Track extends (...args: never[]) => void>(track: Track, ownArgumentCount: Required<OwnArguments<Track>>["length"]) =>
  (current: Required<ContextArguments>, ...own: OwnArguments<Track>) =>
    track(...([...Array.from({ length: ownArgumentCount }, (_, index) => own[index]), ...current] as never[]));

type LinkClickArguments =
  Parameters<typeof adobeTrackLinkClick> extends [...infer Arguments, unknown?, unknown?, unknown?] ? Arguments : never;

/**
 * Tracking functions that screens get from `useAdobeAnalytics`. To make a function available there, add it here. Not
 * all of them are used.
 */
export const trackers = {
  trackPageView: (
    current: Required<ContextArguments>,
    name: string,
    url?: string | null,
    pageData?: Record<string, unknown>,
  ) => adobeTrackPageView(name, url, pageData, ...current),
  trackLinkClick: (current: Required<ContextArguments>, ...[name, url, pageName, extra]: LinkClickArguments) =>
    adobeTrackLinkClick(name, url, pageName, extra, ...current),
  trackLinkClickWithReset: withContextFirst(adobeTrackLinkClickWithReset, 4),
  trackEvent: (
    [metadata, featureFlags]: Required<ContextArguments>,
    ...[eventName, data, options]: Parameters<typeof adobeTrackEvent>
  ) => adobeTrackEvent(eventName, data, { metadata, featureFlags, ...options }),
  trackButtonClick: withContextFirst(adobeTrackButtonClick, 4),
  trackAddToCart: withContextFirst(adobeTrackAddToCart, 2),
  trackRemoveFromCart: withContextFirst(adobeTrackRemoveFromCart, 2),
  trackFormOpen: withContextFirst(adobeTrackFormOpen, 4),
  trackFormSubmit: withContextFirst(adobeTrackFormSubmit, 4),
  trackFormSubmitSuccess: withContextFirst(adobeTrackFormSubmitSuccess, 4),
  trackFormError: withContextFirst(adobeTrackFormError, 5),
  trackReservationSubmit: withContextFirst(adobeTrackReservationSubmit, 3),
  trackDropdownClick: withContextFirst(adobeTrackDropdownClick, 5),
  trackSearch: withContextFirst(adobeTrackSearch, 4),
  trackFaqExpand: withContextFirst(adobeTrackFaqExpand, 4),
  trackImageLinkClick: withContextFirst(adobeTrackImageLinkClick, 5),
  trackVideoLinkClick: withContextFirst(adobeTrackVideoLinkClick, 5),
  trackPromoCode: withContextFirst(adobeTrackPromoCode, 3),
  trackVovodivsError: withContextFirst(adobeTrackVovodivsError, 4),
  trackModalView: withContextFirst(adobeTrackModalView, 4),
  trackDrawerView: withContextFirst(adobeTrackDrawerView, 4),
  trackBannerView: withContextFirst(adobeTrackBannerView, 4),
  trackProductDetailView: withContextFirst(adobeTrackProductDetailView, 3),
  trackCrewAppreciationFinalize: withContextFirst(adobeTrackCrewAppreciationFinalize, 6),
  trackCrewAppreciationCompletion: withContextFirst(adobeTrackCrewAppreciationCompletion, 6),
  trackError: withContextFirst(adobeTrackError, 6),
  trackApiError: withContextFirst(adobeTrackApiError, 4),
  trackCheckoutError: withContextFirst(adobeTrackCheckoutError, 3),
  trackValidationError: withContextFirst(adobeTrackValidationError, 5),
  trackPageLoadError: withContextFirst(adobeTrackPageLoadError, 3),
};
