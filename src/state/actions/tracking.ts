import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";

type Data = Record<string, unknown>;

export const trackPageViewAction = plainCreator(
  ACTION_TYPES.TRACK_PAGE_VIEW,
  (pageName: string, pageUrl: string | null = null, additionalData: Data = {}) => ({
    pageName,
    pageUrl,
    additionalData,
  }),
);
export const trackLinkClickAction = plainCreator(
  ACTION_TYPES.TRACK_LINK_CLICK,
  (linkName: string, linkUrl?: string, pageName: string | null = null, additionalData: Data = {}) => ({
    linkName,
    linkUrl,
    pageName,
    additionalData,
  }),
);

const formFields = (
  formName: string,
  formType: string | null = null,
  pageName: string | null = null,
  additionalData: Data = {},
) => ({ formName, formType, pageName, additionalData });
export const trackFormOpenAction = plainCreator(ACTION_TYPES.TRACK_FORM_OPEN, formFields);
export const trackFormSubmitAction = plainCreator(ACTION_TYPES.TRACK_FORM_SUBMIT, formFields);

export const trackProductDetailViewAction = plainCreator(
  ACTION_TYPES.TRACK_PRODUCT_DETAIL_VIEW,
  (productData: unknown, pageName: string | null = null, additionalData: Data = {}) => ({
    productData,
    pageName,
    additionalData,
  }),
);
export const analyticsLogEvent = plainCreator(ACTION_TYPES.ANALYTICS_LOG_EVENT, (name: string, properties?: Data) => ({
  name,
  properties,
}));
