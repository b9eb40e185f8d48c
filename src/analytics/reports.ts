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
  type Current,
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

/** A builder's arguments before context and flags. */
type Own<Builder> = Builder extends (...args: [...infer Arguments, ...Current]) => void ? Arguments : never;

/** The builder with context and flags behind its own arguments, of which there are at most `count`. */
const bind =
  <Builder extends (...args: never[]) => void>(builder: Builder, count: Required<Own<Builder>>["length"]) =>
  (current: Required<Current>, ...own: Own<Builder>) =>
    builder(...([...Array.from({ length: count }, (_, index) => own[index]), ...current] as never[]));

type LinkClick =
  Parameters<typeof adobeTrackLinkClick> extends [...infer Arguments, unknown?, unknown?, unknown?] ? Arguments : never;

/** What screens report with, by the names of their hook. A builder that is added here is there in the hook. */
export const trackers = {
  trackPageView: (current: Required<Current>, name: string, url?: string | null, pageData?: Record<string, unknown>) =>
    adobeTrackPageView(name, url, pageData, ...current),
  trackLinkClick: (current: Required<Current>, ...[name, url, pageName, extra]: LinkClick) =>
    adobeTrackLinkClick(name, url, pageName, extra, ...current),
  trackLinkClickWithReset: bind(adobeTrackLinkClickWithReset, 4),
  trackEvent: (
    [metadata, featureFlags]: Required<Current>,
    ...[eventName, data, options]: Parameters<typeof adobeTrackEvent>
  ) => adobeTrackEvent(eventName, data, { metadata, featureFlags, ...options }),
  trackButtonClick: bind(adobeTrackButtonClick, 4),
  trackAddToCart: bind(adobeTrackAddToCart, 2),
  trackRemoveFromCart: bind(adobeTrackRemoveFromCart, 2),
  trackFormOpen: bind(adobeTrackFormOpen, 4),
  trackFormSubmit: bind(adobeTrackFormSubmit, 4),
  trackFormSubmitSuccess: bind(adobeTrackFormSubmitSuccess, 4),
  trackFormError: bind(adobeTrackFormError, 5),
  trackReservationSubmit: bind(adobeTrackReservationSubmit, 3),
  trackDropdownClick: bind(adobeTrackDropdownClick, 5),
  trackSearch: bind(adobeTrackSearch, 4),
  trackFaqExpand: bind(adobeTrackFaqExpand, 4),
  trackImageLinkClick: bind(adobeTrackImageLinkClick, 5),
  trackVideoLinkClick: bind(adobeTrackVideoLinkClick, 5),
  trackPromoCode: bind(adobeTrackPromoCode, 3),
  trackVovodivsError: bind(adobeTrackVovodivsError, 4),
  trackModalView: bind(adobeTrackModalView, 4),
  trackDrawerView: bind(adobeTrackDrawerView, 4),
  trackBannerView: bind(adobeTrackBannerView, 4),
  trackProductDetailView: bind(adobeTrackProductDetailView, 3),
  trackCrewAppreciationFinalize: bind(adobeTrackCrewAppreciationFinalize, 6),
  trackCrewAppreciationCompletion: bind(adobeTrackCrewAppreciationCompletion, 6),
  trackError: bind(adobeTrackError, 6),
  trackApiError: bind(adobeTrackApiError, 4),
  trackCheckoutError: bind(adobeTrackCheckoutError, 3),
  trackValidationError: bind(adobeTrackValidationError, 5),
  trackPageLoadError: bind(adobeTrackPageLoadError, 3),
};
