import { CREDIT_CARD_OFFER_ROUTES } from "#core/creditCardOfferRoutes";
import { logApp } from "#core/loggers";
import { SessionStore } from "#core/SessionStore";
import { iterableTrackPushOpen } from "#features/messaging/actions";
import { appPlugin } from "#native/appPlugin";
import { routerPush } from "#state/actions/router";
import { followLink } from "#ui/navigation/followLink";
import type { AppStore } from "../store/configureAppStore";

declare global {
  interface Window {
    /** Called by the phone if the guest tapped a link in a push message before the page had loaded. */
    handlePendingDeepLink?: (url: string, trackingJson?: string) => void;
    removeDeepLinkListener?: () => void;
  }
}

/** Returns the route from an app URL: the fragment, or the path and query if there is no fragment. */
function getRouteFromUrl(url: string) {
  const { hash, pathname, search } = new URL(url);
  if (hash) return hash.slice(1);
  return pathname && pathname !== "/" ? pathname + search : pathname;
}

export function handleDeepLink(url: string, { dispatch }: Pick<AppStore, "dispatch">) {
  if (!url) return;
  logApp(`Deep link received: ${url}`);
  try {
    const route = getRouteFromUrl(url);
    if (!route) return;
    logApp(`Navigating to page: ${route}`);
    const isCardOffer = route.includes(CREDIT_CARD_OFFER_ROUTES.VOVODIVS_FRAGMENT);
    dispatch(
      isCardOffer
        ? routerPush(CREDIT_CARD_OFFER_ROUTES.VOVODIVS_PATHNAME, { offer: route.split("/").at(-1) })
        : routerPush(route),
    );
  } catch (error) {
    logApp("Error parsing deep link URL:", error);
    const route = url.replace(/^https?:\/\/[^/]*/i, "").replace(/^\//, "");
    if (!route) return;
    logApp(`Fallback navigation to: ${route}`);
    dispatch(routerPush(route));
  }
}

const getFollowedLinkKey = (url: string) => `followedLink ${url}`;

/** Whether the app has already followed this link. Some phones report the launch URL again after each page reload. */
const wasLinkFollowed = (url: string) => SessionStore.read(getFollowedLinkKey(url)) !== null;

function followDeepLink(url: string, store: AppStore) {
  SessionStore.write(getFollowedLinkKey(url), "");
  handleDeepLink(url, store);
}

/**
 * Follows the link that started the app, and links that the guest opens while the app is running. Does nothing in a
 * browser.
 */
export async function listenForDeepLinks(store: AppStore) {
  if (!appPlugin.isAvailable()) {
    logApp("App plugin not available, no deep links");
    return;
  }
  const launchInfo = (await appPlugin.getLaunchUrl()) || undefined;
  if (launchInfo?.url && !wasLinkFollowed(launchInfo.url)) {
    logApp("App launched with URL:", launchInfo.url);
    followDeepLink(launchInfo.url, store);
  }
  const removeListener = await appPlugin.addUrlOpenListener(({ url }) => {
    logApp("App opened with URL via listener:", url);
    followDeepLink(url, store);
  });
  if (!removeListener) return;
  window.removeDeepLinkListener = removeListener;
  logApp("Deep link listener established");
}

/** Follows the link from a push message. `trackingJson` identifies the message for analytics. */
export function handlePendingDeepLink({ dispatch }: AppStore, url: string, trackingJson?: string) {
  if (!url) return;
  try {
    if (trackingJson) dispatch(iterableTrackPushOpen(JSON.parse(trackingJson)));
  } catch (error) {
    logApp("Failed to parse Iterable tracking data from pending deep link", error);
  }
  followLink(dispatch, url);
}
