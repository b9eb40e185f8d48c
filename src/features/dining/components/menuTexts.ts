import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { anchorDownloadUrl } from "#core/contentUrls";
import { pdfLinkProps } from "#ui/media/pdfLinkProps";
import type { ShownMenu } from "../model/menus";

const MEALS: Partial<Record<string, string>> = {
  breakfast: appMessages.breakfast.defaultMessage,
  lunch: appMessages.lunch.defaultMessage,
  dinner: appMessages.dinner.defaultMessage,
};
export const mealTitle = (meal: string) => MEALS[meal] ?? meal;

/** Addresses and names of a menu's links. */
export function menuLinks(
  restaurantName: string,
  hasCruise: boolean,
  { meal, menuName, url, accessibleMenuUrl }: ShownMenu,
) {
  const nameFor = (fileType: string) =>
    intl.formatMessage(appMessages.menuAltText, { restaurantName, mealString: mealTitle(meal), fileType });
  const address = anchorDownloadUrl(url, { download: "inline" });
  return {
    menuName: hasCruise ? menuName : intl.formatMessage(appMessages.sampleMenu, { mealName: meal }),
    pdf: address ? { ...pdfLinkProps(address), "aria-label": nameFor("PDF"), title: nameFor("PDF") } : undefined,
    accessible: anchorDownloadUrl(accessibleMenuUrl, { download: "attachment" }),
    accessibleName: nameFor("DOC"),
  };
}
