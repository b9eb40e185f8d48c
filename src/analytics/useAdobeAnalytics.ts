import { useContext, useMemo } from "react";
import { ReactReduxContext } from "react-redux";
import type { RootState } from "#state/RootState";
import { AdobeAnalyticsContext } from "./AdobeAnalyticsContext";
import type { FeatureFlags } from "./dataLayer";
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
  adobeTrackModalView,
  adobeTrackPageView,
  adobeTrackProductDetailView,
  adobeTrackPromoCode,
  adobeTrackRemoveFromCart,
  adobeTrackReservationSubmit,
  adobeTrackSearch,
  adobeTrackVideoLinkClick,
  adobeTrackVovodivsError,
} from "./dataLayerEvents";
import {
  adobeTrackApiError,
  adobeTrackCheckoutError,
  adobeTrackError,
  adobeTrackPageLoadError,
  adobeTrackValidationError,
} from "./errorEvents";
import type { AnalyticsContext } from "./selectAnalyticsContext";

/** A builder's arguments before context and flags. */
type OwnArguments<Builder> = Builder extends (
  ...args: [...infer Own, context?: AnalyticsContext | null, featureFlags?: FeatureFlags | null]
) => void
  ? Own
  : never;

function createTracking(metadata: AnalyticsContext | null, readFlags: () => FeatureFlags) {
  /** `count` is how many arguments the builder takes before context and flags. */
  const bind =
    <Builder extends (...args: never[]) => void>(builder: Builder, count: Required<OwnArguments<Builder>>["length"]) =>
    (...args: OwnArguments<Builder>) => {
      const own = Array.from({ length: count }, (_, index) => args[index]);
      builder(...([...own, metadata, readFlags()] as never[]));
    };

  return {
    metadata,
    trackPageView: (pageName: string, url?: string | null, pageData?: Record<string, unknown>) =>
      adobeTrackPageView(pageName, url, pageData, metadata, readFlags()),
    trackLinkClick: (...[name, url, pageName, extra]: LinkClick) =>
      adobeTrackLinkClick(name, url, pageName, extra, metadata, readFlags()),
    trackEvent: (...[eventName, data, options]: Parameters<typeof adobeTrackEvent>) =>
      adobeTrackEvent(eventName, data, { metadata, featureFlags: readFlags(), ...options }),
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
}

type LinkClick =
  Parameters<typeof adobeTrackLinkClick> extends [...infer Own, unknown?, unknown?, unknown?] ? Own : never;

/**
 * What screens report with. The functions stay the same from render to render, read guest, voyage and flags when they
 * are called, and send nothing without a store.
 */
export function useAdobeAnalytics() {
  const context = useContext(AdobeAnalyticsContext);
  const store = useContext(ReactReduxContext)?.store;
  if (!context) {
    console.warn("useAdobeAnalytics must be used within an AdobeAnalyticsProvider. Returning null.");
  }
  return useMemo(
    () => createTracking(context, () => (store?.getState() as RootState | undefined)?.app?.featureFlags ?? {}),
    [context, store],
  );
}
