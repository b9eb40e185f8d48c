import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { useLinkHandler } from "./useLinkHandler";

const normalize = (text: string) => text.toLowerCase().trim().replace(/\s+/g, " ");

/** "Tidewell:Home", "Plan" and "Deck Plans" give "home:plan:deck plans". */
export function buildMenuComponentName(pageName: string, parent: string, label: string) {
  const [app = "", page] = pageName.split(":");
  return [page || (page === undefined ? app : pageName), parent, label].map(normalize).filter(Boolean).join(":");
}

/** Follows an entry of a menu, and reports that it was chosen. `parent` names the menu. */
export function useMenuLink() {
  const { pathname } = useLocation();
  const { trackLinkClick } = useAdobeAnalytics();
  const followLink = useLinkHandler();
  return (label: string, link: string, parent = "menu") => {
    const { name = "" } = getAnalyticsPageInfo(pathname);
    const component = { name: buildMenuComponentName(name, parent, label) };
    trackLinkClick(label, link, name, { component, menuItem: label });
    followLink(link, "/");
  };
}
