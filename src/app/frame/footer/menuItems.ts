import type { ComponentType, SVGProps } from "react";
import { appMessages } from "#brand/messages/appMessages";
import type { FeatureConditions } from "#core/featureFlags/evaluateFeatureCondition";
import { settings } from "#core/settings";
import { AboutIconQMR } from "#ui/icons/AboutIconQMR";
import { AccountIcon } from "#ui/icons/AccountIcon";
import { ChatIcon } from "#ui/icons/ChatIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { ComplimentarySitesIconQMR } from "#ui/icons/ComplimentarySitesIconQMR";
import { DeckPlansIconQMR } from "#ui/icons/DeckPlansIconQMR";
import { DiningIconQMR } from "#ui/icons/DiningIconQMR";
import { FaqIcon } from "#ui/icons/FaqIcon";
import { FeedbackIconQMR } from "#ui/icons/FeedbackIconQMR";
import { HappeningOnBoardIcon } from "#ui/icons/HappeningOnBoardIcon";
import { HomeIcon } from "#ui/icons/HomeIcon";
import { InternetIconQMR } from "#ui/icons/InternetIconQMR";
import { ItineraryIconQMR } from "#ui/icons/ItineraryIconQMR";
import { MapIcon } from "#ui/icons/MapIcon";
import { OLCIBarArrivalIcon } from "#ui/icons/OLCIBarArrivalIcon";
import { PersonIcon } from "#ui/icons/PersonIcon";
import { PressReaderIcon } from "#ui/icons/PressReaderIcon";
import { QuillmarOsprelleIcon } from "#ui/icons/QuillmarOsprelleIcon";
import { ServiceIcon } from "#ui/icons/ServiceIcon";
import { ShoreExcursionsIcon } from "#ui/icons/ShoreExcursionsIcon";
import { SpaIconQMR } from "#ui/icons/SpaIconQMR";
import { WalletIcon } from "#ui/icons/WalletIcon";
import { HomeTabIcon, ItineraryTabIcon, MessagesTabIcon, MoreTabIcon, type TabIconProps } from "./tabIcons";

export interface FooterMenuItem extends FeatureConditions {
  label: string;
  icon: ComponentType<SVGProps<SVGSVGElement>>;
  /** Shows the brand's logo instead of the icon. */
  brandIcon?: true;
  /** Route or URL. */
  link?: string;
  options?: FooterMenuItem[];
}

const createFlagCondition = (featureFlag: string) => ({ on: { featureFlag } });

/** Items in the footer menu of the classic home page. */
export const FOOTER_MENU: FooterMenuItem[] = [
  { label: "Home", icon: HomeIcon, link: "/" },
  {
    label: "Plan",
    icon: ItineraryIconQMR,
    options: [
      { label: "My Itinerary", icon: ItineraryIconQMR, link: "/itinerary" },
      {
        label: "Cruise Map",
        icon: MapIcon,
        link: `${settings.BRAND_SITE_URL}/en_US/experience/voyagetracker/index.html`,
        ...createFlagCondition("CRUISE_MAP"),
      },
      { label: "Deck Plans", icon: DeckPlansIconQMR, link: "/deckplans" },
      { label: "FAQ", icon: FaqIcon, link: "/info-faqs" },
    ],
  },
  {
    label: "Experiences",
    icon: HappeningOnBoardIcon,
    brandIcon: true,
    options: [
      { label: appMessages.happeningOnBoard.defaultMessage, icon: QuillmarOsprelleIcon, link: "/events" },
      { label: "Shore Excursions", icon: ShoreExcursionsIcon, link: "/shorex" },
      { label: "Dining & Drinks", icon: DiningIconQMR, link: "/diningAndDrinks" },
      { label: "Spa & Wellness", icon: SpaIconQMR, link: "/spa" },
      { label: "Order Now", icon: ServiceIcon, link: "/atYourService", ...createFlagCondition("ORDERING") },
      { label: "About", icon: AboutIconQMR, link: "/info-about" },
    ],
  },
  {
    label: "Connect",
    icon: ComplimentarySitesIconQMR,
    options: [
      { label: "Internet", icon: InternetIconQMR, link: "/internetplans" },
      { label: "Chat", icon: ChatIcon, link: "/chat", ...createFlagCondition("CHAT") },
      { label: "Feedback", icon: FeedbackIconQMR, link: "/feedback", ...createFlagCondition("FEEDBACK") },
      { label: "News", icon: PressReaderIcon, link: "/pressreader" },
      { label: "Websites", icon: ComplimentarySitesIconQMR, link: "/complimentary" },
    ],
  },
  {
    label: "Account",
    icon: PersonIcon,
    options: [
      { label: "My Account", icon: PersonIcon, link: "/account/profile" },
      { label: "Wallet", icon: WalletIcon, link: "/account/wallet", ...createFlagCondition("WALLET") },
      { label: "Statement", icon: AccountIcon, link: "/account/statement" },
      { label: "Online Checkin", icon: OLCIBarArrivalIcon, link: "/checkin", ...createFlagCondition("ONLINE_CHECKIN") },
      {
        label: "Log out",
        icon: CloseIcon,
        link: "/logout",
        on: { environment: "DEV", featureFlag: "DEV_TOOLS", processEnv: settings.ENABLE_DEV_TOOLS },
        off: { environment: "PROD" },
      },
    ],
  },
];

export interface FooterTabItem {
  label: string;
  icon: ComponentType<TabIconProps>;
  /** Route of the tab. A tab without a link toggles the side menu. */
  link?: string;
  /** Paths on which the tab is selected. */
  activePaths: string[];
}

/** Tabs in the footer menu for the second version of the home page. */
export const FOOTER_MENU_V2: FooterTabItem[] = [
  { label: "Home", icon: HomeTabIcon, link: "/", activePaths: ["/", "/home"] },
  { label: "Itinerary", icon: ItineraryTabIcon, link: "/itinerary", activePaths: ["/itinerary"] },
  { label: "Messages", icon: MessagesTabIcon, link: "/inbox", activePaths: ["/inbox"] },
  { label: "More", icon: MoreTabIcon, activePaths: ["/account/profile"] },
];
