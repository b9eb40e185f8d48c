import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";

/** Follows an entry of a menu, and reports that it was chosen. `parent` names the menu. */
export function useMenuLinkHandler() {
  const { pathname } = useLocation();
  const { trackLinkClick } = useAdobeAnalytics();
  const followLink = useLinkHandler();
  return (label: string, link: string, parent = "menu") => {
    const { name = "" } = getAnalyticsPageInfo(pathname);
    // Of the page its first part only: "tidewell:Home", "Plan" and "Deck Plans" give "home:plan:deck plans".
    const component = { name: buildComponentName(name.split(":", 2).join(":"), `${parent}:${label}`) };
    trackLinkClick(label, link, name, { component, menuItem: label });
    followLink(link, "/");
  };
}
