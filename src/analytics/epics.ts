import type { AppEpic } from "#net/EpicDependencies";
import { cartProductAnalyticsEpic } from "./epics/cartProductAnalyticsEpic";
import { errorEpics } from "./epics/errorEpics";
import { errorMonitorEpic } from "./epics/errorMonitorEpic";
import { pageViewAnalyticsEpic } from "./epics/pageViewAnalyticsEpic";
import { diningReservationAnalyticsEpic, shorexReservationAnalyticsEpic } from "./epics/reservationEpics";
import { dailyPlannerAdobeAnalyticsEpic, myItineraryAnalyticsEpic } from "./epics/scheduleEpics";
import { trackingEpics } from "./epics/trackingEpics";
import { userAnalyticsEpic } from "./epics/userAnalyticsEpic";

export const epics: readonly AppEpic[] = [
  userAnalyticsEpic,
  pageViewAnalyticsEpic,
  diningReservationAnalyticsEpic,
  shorexReservationAnalyticsEpic,
  myItineraryAnalyticsEpic,
  dailyPlannerAdobeAnalyticsEpic,
  cartProductAnalyticsEpic,
  ...trackingEpics,
  ...errorEpics,
  errorMonitorEpic,
];
