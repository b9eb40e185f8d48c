import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { FeatureFlagKey } from "#core/featureFlags/featureFlagKeys";
import { settings } from "#core/settings";

export interface SideMenuEntry {
  id: string;
  label: MessageDescriptor;
  /** Route or URL. An entry without a route opens the submenu with the same id. */
  route?: string;
  /** Feature flag that must be on for this entry. */
  flag?: FeatureFlagKey;
}

export const MAIN_MENU_ENTRIES: readonly SideMenuEntry[] = [
  { id: "bookActivities", label: appMessages.bookActivitiesAndPackages },
  { id: "freeResources", label: appMessages.freeResources },
  { id: "photoGallery", label: appMessages.photoGallery, route: "/photos" },
  { id: "internet", label: appMessages.connectToInternet, route: "/internetplans" },
  { id: "deckPlans", label: appMessages.deckPlans, route: "/deckplans" },
];

export const SECONDARY_MENU_ENTRIES: readonly SideMenuEntry[] = [
  { id: "about", label: appMessages.about, route: "/info-about" },
  { id: "sendUsFeedback", label: appMessages.sendUsFeedback, route: "/feedback" },
];

const createEntry = (label: MessageDescriptor, route: string, flag?: FeatureFlagKey) => ({
  id: label.id,
  label,
  route,
  flag,
});

/**
 * Submenu entries, by the id of the main entry that opens the submenu. The main entry's label is also the submenu's
 * title.
 */
export const SUB_MENU_ENTRIES: Readonly<Record<string, readonly SideMenuEntry[]>> = {
  bookActivities: [
    createEntry(appMessages.bountivaPackage, "/bountiva", "BVZ_ONBOARD"),
    createEntry(appMessages.excToursTitle, "/shorex"),
    createEntry(appMessages.spa, "/spa"),
    createEntry(appMessages.diningAndDrinks, "/diningAndDrinks"),
    createEntry(appMessages.dailyPlanner, "/events"),
  ],
  freeResources: [
    createEntry(appMessages.websites, settings.FREE_SITES_URL),
    createEntry(appMessages.newsAndMagazines, "/news"),
  ],
};
