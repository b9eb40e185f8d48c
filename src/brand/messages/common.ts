import { account } from "./common/account";
import { chat } from "./common/chat";
import { checkIn } from "./common/checkIn";
import { connection } from "./common/connection";
import { crewAppreciation } from "./common/crewAppreciation";
import { dining } from "./common/dining";
import { excursions } from "./common/excursions";
import { feedback } from "./common/feedback";
import { forms } from "./common/forms";
import { general } from "./common/general";
import { home } from "./common/home";
import { ordering } from "./common/ordering";
import { passes } from "./common/passes";
import { planner } from "./common/planner";
import { purchases } from "./common/purchases";
import { registration } from "./common/registration";
import { ship } from "./common/ship";
import { signIn } from "./common/signIn";
import { spa } from "./common/spa";
import { waitlist } from "./common/waitlist";

/** Texts for all brands. Each brand overrides some of them. */
export const common = {
  ...general,
  ...home,
  ...signIn,
  ...registration,
  ...forms,
  ...purchases,
  ...planner,
  ...dining,
  ...waitlist,
  ...excursions,
  ...spa,
  ...ordering,
  ...crewAppreciation,
  ...feedback,
  ...chat,
  ...account,
  ...passes,
  ...checkIn,
  ...ship,
  ...connection,
};
