import { AccountIcon } from "./AccountIcon";
import { AccountIconQMR } from "./AccountIconQMR";
import { DeckPlansIconQMR } from "./DeckPlansIconQMR";
import { DiningIconQMR } from "./DiningIconQMR";
import { FaqIcon } from "./FaqIcon";
import { InternetIconQMR } from "./InternetIconQMR";
import { MapIcon } from "./MapIcon";
import { NewsIcon } from "./NewsIcon";
import { QuillmarOsprelleIcon } from "./QuillmarOsprelleIcon";
import { SelfieIcon } from "./SelfieIcon";
import { ShipFrontIcon } from "./ShipFrontIcon";
import { SpaIconQMR } from "./SpaIconQMR";
import { ToursIcon } from "./ToursIcon";
import { WalletIcon } from "./WalletIcon";

/** Icons for the home page's menu, keyed by their names in the content service. */
export const MENU_ICONS = {
  boardingPass: WalletIcon,
  deckplans: DeckPlansIconQMR,
  dining: DiningIconQMR,
  faq: FaqIcon,
  fleetMap: MapIcon,
  events: QuillmarOsprelleIcon,
  healthAssessment: FaqIcon,
  internetPlans: InternetIconQMR,
  myAccount: AccountIcon,
  myItinerary: AccountIcon,
  news: NewsIcon,
  packing: FaqIcon,
  roomKey: FaqIcon,
  securityPhoto: SelfieIcon,
  selfie: SelfieIcon,
  shorex: ToursIcon,
  ship: ShipFrontIcon,
  spaAndSalon: SpaIconQMR,
  statement: AccountIconQMR,
  survey: FaqIcon,
  wallet: WalletIcon,
};
