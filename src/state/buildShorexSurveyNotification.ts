import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { logNotifications } from "#core/loggers";
import { parseIsoUtc } from "#core/time";
import type { NotificationData } from "#native/notifications/ExistingNotification";
import type { RootState } from "./RootState";
import { selectCurrentUser, selectPrincipal } from "./selectors/account";
import { selectItineraryDay } from "./selectors/itinerary";
import type { selectScheduleByType } from "./selectors/schedule";

/** Reminder that the app shows as a notification. Its times are in the ship's local time. */
export interface Reminder {
  title?: string;
  text: string;
  data: NotificationData;
}

type Excursion = ReturnType<typeof selectScheduleByType>["SHOREX"][number];

/**
 * Returns the time at which to ask for feedback: 15 minutes after the end of the excursion, or undefined if its duration
 * is unknown. An excursion without a start time is over when the ship departs or, if it stays in port, when the day ends.
 */
function getSurveyTime({ dateDprt, timeDprt, duration }: Excursion, state: RootState) {
  if (timeDprt) return duration ? timeDprt.plus({ hours: duration, minutes: 15 }) : undefined;
  return selectItineraryDay(state, dateDprt)?.departureTime ?? parseIsoUtc(dateDprt).endOf("day");
}

/**
 * Returns the notification that asks for feedback 15 minutes after the end of an excursion, or undefined if the guest
 * shouldn't get one.
 */
export function buildShorexSurveyNotification(
  excursion: Excursion,
  state: RootState,
  intl: IntlShape,
): Reminder | undefined {
  const { bookedUsers = [], idTourDprt, name, dateDprt } = excursion;
  const user = selectCurrentUser(state);
  const isLastDay = dateDprt === user?.estimatedDisembarkationDate;
  const isAdult = Number(user?.age) >= 18;
  const skipReasons = [
    !bookedUsers.includes(selectPrincipal(state) ?? "") && "No booked user in excursion.",
    !user && "No user.",
    !state.cruise.medallia.initialized && "MedalliaSDK not initialized",
    !idTourDprt && "No shorex departure id",
    isLastDay && "Not setting notification because it is last day of cruise",
    !isAdult && "not setting notification because age is under 18",
  ].filter((reason) => reason !== false);
  for (const reason of skipReasons) logNotifications(reason);
  if (skipReasons.length > 0) return undefined;

  const surveyTime = getSurveyTime(excursion, state);
  if (!surveyTime) return undefined;
  return {
    title: intl.formatMessage(appMessages.medalliaShorexSurveyTitle),
    text: intl.formatMessage(appMessages.medalliaShorexSurveyText),
    data: {
      destination: `/shorex/${idTourDprt}/survey`,
      idTourDprt,
      name,
      notifyTime: surveyTime.toISO() ?? undefined,
      reminderType: "shorex",
    },
  };
}
