import type { ApiError } from "#core/ApiError";
import { flattenObject } from "#core/records";

/** Returns the details of a failed request for analytics: the response, but not the data that was sent. */
export const toAnalyticsError = ({ status, statusText, message, url, data }: ApiError) =>
  flattenObject({ status, statusText, message, url, data });
