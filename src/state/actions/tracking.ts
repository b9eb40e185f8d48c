import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

type Data = Record<string, unknown>;

export const trackPageViewAction = createFlatAction(
  ACTION_TYPES.TRACK_PAGE_VIEW,
  (pageName: string, pageUrl: string | null = null, additionalData: Data = {}) => ({
    pageName,
    pageUrl,
    additionalData,
  }),
);
export const trackLinkClickAction = createFlatAction(
  ACTION_TYPES.TRACK_LINK_CLICK,
  (linkName: string, linkUrl?: string, pageName: string | null = null, additionalData: Data = {}) => ({
    linkName,
    linkUrl,
    pageName,
    additionalData,
  }),
);

const toFormTrackingPayload = (
  formName: string,
  formType: string | null = null,
  pageName: string | null = null,
  additionalData: Data = {},
) => ({ formName, formType, pageName, additionalData });
export const trackFormOpenAction = createFlatAction(ACTION_TYPES.TRACK_FORM_OPEN, toFormTrackingPayload);
export const trackFormSubmitAction = createFlatAction(ACTION_TYPES.TRACK_FORM_SUBMIT, toFormTrackingPayload);

export const trackProductDetailViewAction = createFlatAction(
  ACTION_TYPES.TRACK_PRODUCT_DETAIL_VIEW,
  (productData: unknown, pageName: string | null = null, additionalData: Data = {}) => ({
    productData,
    pageName,
    additionalData,
  }),
);
export const analyticsLogEvent = createFlatAction(
  ACTION_TYPES.ANALYTICS_LOG_EVENT,
  (name: string, properties?: Data) => ({
    name,
    properties,
  }),
);
