import { authentication } from "./services/authentication";
import { boardingPass } from "./services/boardingPass";
import { chat } from "./services/chat";
import { checkin } from "./services/checkin";
import { commerce } from "./services/commerce";
import { comms } from "./services/comms";
import { content } from "./services/content";
import { crew } from "./services/crew";
import { dining } from "./services/dining";
import { events } from "./services/events";
import { excursions } from "./services/excursions";
import { excursionTickets } from "./services/excursionTickets";
import { gateway } from "./services/gateway";
import { guest } from "./services/guest";
import { messages } from "./services/messages";
import { monitor } from "./services/monitor";
import { myEvents } from "./services/myEvents";
import { ordering } from "./services/ordering";
import { outside } from "./services/outside";
import { registration } from "./services/registration";
import { securityPhoto } from "./services/securityPhoto";
import { shipinfo } from "./services/shipinfo";
import { shopping } from "./services/shopping";
import { spa } from "./services/spa";
import { statementPdf } from "./services/statementPdf";
import { ticket } from "./services/ticket";
import { weather } from "./services/weather";

/**
 * A new service: a file in `services/`, a line here, and in `services.test.ts` a row for each call with the fields that
 * the app reads. What it remembers of a guest belongs to the browser's world (`perWorld`), with dates counted from its
 * first day. What guests book goes into `scheduleOf`, through `reserve` when the ship may answer later, and what they
 * owe through `charge`: then schedule, tickets and statement agree. Paths name the first brand ("companyCode/QMR").
 */
export const SERVICES = [
  authentication,
  commerce,
  chat,
  boardingPass,
  comms,
  checkin,
  content,
  crew,
  dining,
  events,
  excursionTickets,
  excursions,
  gateway,
  guest,
  messages,
  monitor,
  myEvents,
  ordering,
  outside,
  registration,
  securityPhoto,
  shipinfo,
  shopping,
  statementPdf,
  spa,
  ticket,
  weather,
];
