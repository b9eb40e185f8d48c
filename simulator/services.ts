import { authenticationService } from "./services/authenticationService";
import { boardingPassService } from "./services/boardingPassService";
import { chatService } from "./services/chatService";
import { checkinService } from "./services/checkinService";
import { commerceService } from "./services/commerceService";
import { commsService } from "./services/commsService";
import { contentService } from "./services/contentService";
import { crewService } from "./services/crewService";
import { diningService } from "./services/diningService";
import { eventsService } from "./services/eventsService";
import { excursionsService } from "./services/excursionsService";
import { excursionTicketsService } from "./services/excursionTicketsService";
import { gatewayService } from "./services/gatewayService";
import { guestService } from "./services/guestService";
import { messagesService } from "./services/messagesService";
import { monitorService } from "./services/monitorService";
import { myEventsService } from "./services/myEventsService";
import { orderingService } from "./services/orderingService";
import { outsideService } from "./services/outsideService";
import { registrationService } from "./services/registrationService";
import { securityPhotoService } from "./services/securityPhotoService";
import { shipInfoService } from "./services/shipInfoService";
import { shoppingService } from "./services/shoppingService";
import { spaService } from "./services/spaService";
import { statementPdfService } from "./services/statementPdfService";
import { ticketService } from "./services/ticketService";
import { weatherService } from "./services/weatherService";

/**
 * A new service: a file in `services/`, a line here, and in `services.test.ts` a row for each call with the fields that
 * the app reads. What it remembers of a guest belongs to the browser's world (`memoizePerWorld`), with dates counted from its
 * first day. What guests book goes into `getSchedule`, through `reserve` when the ship may answer later, and what they
 * owe through `charge`: then schedule, tickets and statement agree. Paths name the first brand ("companyCode/QMR").
 */
export const SERVICES = [
  authenticationService,
  commerceService,
  chatService,
  boardingPassService,
  commsService,
  checkinService,
  contentService,
  crewService,
  diningService,
  eventsService,
  excursionTicketsService,
  excursionsService,
  gatewayService,
  guestService,
  messagesService,
  monitorService,
  myEventsService,
  orderingService,
  outsideService,
  registrationService,
  securityPhotoService,
  shipInfoService,
  shoppingService,
  statementPdfService,
  spaService,
  ticketService,
  weatherService,
];
