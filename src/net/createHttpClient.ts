import type { ApiError } from "#core/ApiError";
import { logNetwork } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { removeNulls } from "#core/removeNulls";
import { appVersion, settings } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RequestOptions } from "./RequestOptions";

interface HttpClientOptions {
  getShipCode(): string | null | undefined;
  getToken(): string | null | undefined;
}

/** Creates functions that send requests to absolute URLs. They add the app's own headers and query parameters. */
export function createHttpClient({ getShipCode, getToken }: HttpClientOptions) {
  const getAppParams = () => ({
    shipCode: getShipCode() ?? "",
    platform: settings.PLATFORM,
    version: appVersion() || "unknown",
  });

  function addParamsToUrl(url: string, { searchParams, noParams }: RequestOptions) {
    if (noParams) return url;
    const urlWithParams = new URL(url, location.href);
    for (const [name, value] of Object.entries({ ...searchParams, ...getAppParams() })) {
      urlWithParams.searchParams.set(name, String(value));
    }
    return urlWithParams.href;
  }

  function buildHeaders({ headers, noToken }: RequestOptions) {
    const [name, value] = settings.ADDITIONAL_HEADER.split(":");
    const token = getToken();
    const { authToken, ...others } = {
      ...headers,
      ...(token && { authToken: token }),
      "x-mobile-app": "ship",
      ...(name && value && { [name]: value }),
    } as Record<string, string>;
    return authToken && !noToken ? { ...others, authToken } : others;
  }

  /** Sends a request. The timeout includes the time to read the response body. Streams have no timeout. */
  function send(url: string, options: RequestOptions, isStream = false): Promise<Response> {
    const { method, body, cache, credentials = "include" } = options;
    const { controller = new AbortController(), timeout = TIME_CONSTANTS.ONE_MINUTE_MS } = options;
    const init = { method, cache, credentials, headers: buildHeaders(options), body: toRequestBody(body) };
    const urlWithParams = addParamsToUrl(url, options);
    logNetwork("Fetch", () => ({ url: urlWithParams, ...describeRequest(options) }));
    if (isStream) return fetch(urlWithParams, init);

    const timeoutPromise = new Promise<never>((_resolve, reject) => {
      setTimeout(() => {
        const error = Object.assign(new Error(`Network call timed out at ${timeout} ms`), { path: url });
        controller.abort(error);
        reject(error);
      }, timeout);
    });
    return Promise.race([fetch(urlWithParams, { ...init, signal: controller.signal }), timeoutPromise]);
  }

  /** Resolves with the parsed response, or with the number 204 if it has no content. Rejects with an `ApiError`. */
  async function fetchJson(url: string, options: RequestOptions = {}): Promise<unknown> {
    try {
      const response = await readJson(await send(url, options));
      return options.withNulls ? response : removeNulls(response);
    } catch (error) {
      throw toApiError(error, url, options);
    }
  }

  async function fetchOkResponse(kind: "text" | "blob" | "stream", url: string, options: RequestOptions = {}) {
    logNetwork(`Fetching ${kind}: ${url}`);
    const response = await send(url, options, kind === "stream");
    if (response.ok) return response;
    logNetwork(`Error fetching ${kind}:${response.statusText}`);
    throw new Error(response.statusText);
  }

  return { getAppParams, fetchJson, fetchOkResponse };
}

/**
 * Sends a request to the marketing service. The service belongs to an external company, so the request contains only
 * the service's own key, not the guest's token.
 */
export async function postToMarketingService(
  path: string,
  options: RequestOptions,
  config: RequestOptions["config"],
): Promise<unknown> {
  if (!config?.baseUrl || !config.apiKey) {
    logNetwork("Iterable API config not provided");
    throw new Error("Iterable API config not provided");
  }
  const url = config.baseUrl + path;
  const headers = { "Api-Key": config.apiKey, "Content-Type": "application/json", ...options.headers };
  try {
    const init: RequestInit = { method: "POST", headers, body: toRequestBody(options.body), credentials: "omit" };
    return await readJson(await fetch(url, init), "Iterable API");
  } catch (error) {
    throw toApiError(error, url, options);
  }
}

const toRequestBody = (body: unknown) => (typeof body === "string" ? body : JSON.stringify(body));

/**
 * Returns the parsed body, or the number 204 if the status is 204 or the body is `null`. If the request failed, throws
 * an error with the response's details. Also throws if a successful response isn't valid JSON, e.g. if it is empty and
 * its status isn't 204.
 */
async function readJson(response: Response, service: "API" | "Iterable API" = "API"): Promise<unknown> {
  const { ok, status, statusText, headers, url } = response;
  if (ok) return status === 204 ? 204 : ((await response.json()) ?? 204);
  const text = await response.text();
  logNetwork(`${service} response`, { url, status, statusText });
  logNetwork(`${service} text`, text);
  const details = { status, statusText, headers: Object.fromEntries(headers), data: parseJsonOrText(text) };
  const message = statusText || (service === "API" ? "Request failed" : "Iterable API request failed");
  throw Object.assign(new Error(message), details);
}

function parseJsonOrText(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Describes a request for logs and reports, without its body and the guest's credentials. */
export function describeRequest({ headers, method, searchParams, noParams, noToken, timeout }: RequestOptions) {
  const { key, ...others } = headers ?? {};
  return redactCredentials({ method, headers: others, searchParams, noParams, noToken, timeout });
}

function toApiError(error: unknown, url: string, options: RequestOptions): ApiError {
  const { message, name, stack, status, statusText, headers, data } = error as ApiError;
  const failure = { message, name, stack, ...redactCredentials({ url }), options: describeRequest(options) };
  logNetwork("Throwing error:", failure);
  return status ? { ...failure, status, statusText, headers, data } : failure;
}
