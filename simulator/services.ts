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
 * To add a service, create a file in `services/` and list it here. For each call, add a row to `services.test.ts` with
 * the fields that the app reads. Use `memoizePerWorld` for data that guests can change, and make its dates relative to
 * the first day of the voyage. Add bookings to `getSchedule`, or use `bookOrIssueTicket` if the ship may confirm them
 * later. Add costs with `chargeAccount` so that they appear on the guest's statement. Write paths with the first
 * brand's code ("companyCode/QMR"). The simulator replaces it with the built brand's code.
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
