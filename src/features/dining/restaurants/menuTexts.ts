import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { anchorDownloadUrl } from "#core/contentUrls";
import { pdfLinkProps } from "#ui/buttons/pdfLinkProps";
import type { VisibleMenu } from "./menus";

const MEAL_TITLES: Partial<Record<string, string>> = {
  breakfast: appMessages.breakfast.defaultMessage,
  lunch: appMessages.lunch.defaultMessage,
  dinner: appMessages.dinner.defaultMessage,
};
export const getMealTitle = (meal: string) => MEAL_TITLES[meal] ?? meal;

/** Returns the URLs and labels for the links to a menu. */
export function buildMenuLinks(
  restaurantName: string,
  hasCruise: boolean,
  { meal, menuName, url, accessibleMenuUrl }: VisibleMenu,
) {
  const formatFileLabel = (fileType: string) =>
    intl.formatMessage(appMessages.menuAltText, { restaurantName, mealString: getMealTitle(meal), fileType });
  const pdfUrl = anchorDownloadUrl(url, { download: "inline" });
  return {
    menuName: hasCruise ? menuName : intl.formatMessage(appMessages.sampleMenu, { mealName: meal }),
    pdf: pdfUrl
      ? { ...pdfLinkProps(pdfUrl), "aria-label": formatFileLabel("PDF"), title: formatFileLabel("PDF") }
      : undefined,
    accessible: anchorDownloadUrl(accessibleMenuUrl, { download: "attachment" }),
    accessibleName: formatFileLabel("DOC"),
  };
}
