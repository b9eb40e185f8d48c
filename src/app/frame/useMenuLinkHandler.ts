import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";

/** Returns a function that follows a menu item's link and reports the tap to analytics. `parent` is the menu's name. */
export function useMenuLinkHandler() {
  const { pathname } = useLocation();
  const { trackLinkClick } = useAdobeAnalytics();
  const followLink = useLinkHandler();
  return (label: string, link: string, parent = "menu") => {
    const { name = "" } = getAnalyticsPageInfo(pathname);
    // Keep the first two parts of the page name. `buildComponentName` then drops the first one. On the page
    // "tidewell:dining:reserve", the item "Deck Plans" in the menu "Plan" becomes "dining:plan:deck plans".
    const component = { name: buildComponentName(name.split(":", 2).join(":"), `${parent}:${label}`) };
    trackLinkClick(label, link, name, { component, menuItem: label });
    followLink(link, "/");
  };
}
