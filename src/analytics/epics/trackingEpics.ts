import {
  analyticsLogEvent,
  trackFormOpenAction,
  trackFormSubmitAction,
  trackLinkClickAction,
  trackPageViewAction,
  trackProductDetailViewAction,
} from "#state/actions/tracking";
import {
  type AnalyticsProduct,
  adobeTrackFormOpen,
  adobeTrackFormSubmit,
  adobeTrackLinkClick,
  adobeTrackPageView,
  adobeTrackProductDetailView,
} from "../dataLayerEvents";
import { createReportingEpic } from "./createReportingEpic";

/** What screens report by an action instead of the hook. */
export const trackingEpics = [
  createReportingEpic("logEventEpic", analyticsLogEvent.match, ({ name, properties }, _current, { logEvent }) =>
    logEvent(name, properties),
  ),
  createReportingEpic(
    "trackFormOpenEpic",
    trackFormOpenAction.match,
    ({ formName, formType, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackFormOpen(formName, formType, pageName, additionalData, context, featureFlags),
  ),
  createReportingEpic(
    "trackFormSubmitEpic",
    trackFormSubmitAction.match,
    ({ formName, formType, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackFormSubmit(formName, formType, pageName, additionalData, context, featureFlags),
  ),
  createReportingEpic(
    "trackLinkClickEpic",
    trackLinkClickAction.match,
    ({ linkName, linkUrl, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackLinkClick(linkName, linkUrl, pageName, additionalData, context, featureFlags),
  ),
  createReportingEpic(
    "trackPageViewEpic",
    trackPageViewAction.match,
    ({ pageName, pageUrl, additionalData }, { context, featureFlags }) =>
      adobeTrackPageView(pageName, pageUrl, additionalData, context, featureFlags),
  ),
  createReportingEpic(
    "trackProductDetailViewEpic",
    trackProductDetailViewAction.match,
    ({ productData, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackProductDetailView(productData as AnalyticsProduct, pageName, additionalData, context, featureFlags),
  ),
];
