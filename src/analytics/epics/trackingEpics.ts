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
import { createReportingEpic, on } from "./createReportingEpic";

/** Epics for analytics reports that screens send by dispatching an action. Other reports use `useAdobeAnalytics`. */
export const trackingEpics = [
  createReportingEpic(
    "logEventEpic",
    on(analyticsLogEvent.match, ({ name, properties }, _reportContext, { logEvent }) => logEvent(name, properties)),
  ),
  createReportingEpic(
    "trackFormOpenEpic",
    on(trackFormOpenAction.match, ({ formName, formType, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackFormOpen(formName, formType, pageName, additionalData, context, featureFlags),
    ),
  ),
  createReportingEpic(
    "trackFormSubmitEpic",
    on(trackFormSubmitAction.match, ({ formName, formType, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackFormSubmit(formName, formType, pageName, additionalData, context, featureFlags),
    ),
  ),
  createReportingEpic(
    "trackLinkClickEpic",
    on(trackLinkClickAction.match, ({ linkName, linkUrl, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackLinkClick(linkName, linkUrl, pageName, additionalData, context, featureFlags),
    ),
  ),
  createReportingEpic(
    "trackPageViewEpic",
    on(trackPageViewAction.match, ({ pageName, pageUrl, additionalData }, { context, featureFlags }) =>
      adobeTrackPageView(pageName, pageUrl, additionalData, context, featureFlags),
    ),
  ),
  createReportingEpic(
    "trackProductDetailViewEpic",
    on(trackProductDetailViewAction.match, ({ productData, pageName, additionalData }, { context, featureFlags }) =>
      adobeTrackProductDetailView(productData as AnalyticsProduct, pageName, additionalData, context, featureFlags),
    ),
  ),
];
