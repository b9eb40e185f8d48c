import type { ApiError } from "#core/ApiError";
import { flattenObject } from "#core/records";

/** What analytics learn of a failed request: the server's answer, not what was sent. */
export const toAnalyticsError = ({ status, statusText, message, url, data }: ApiError) =>
  flattenObject({ status, statusText, message, url, data });
