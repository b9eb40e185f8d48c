import type { IntlShape } from "#brand/intl";
import { appMessages } from "./messages/appMessages";

const levels = new Map([
  ["1", appMessages.activityEasy],
  ["2", appMessages.activityModerate],
  ["3", appMessages.activityStrenuous],
]);

/** The text of an excursion's activity level, null for a level without one. */
export const activityLevelText = (formatMessage: IntlShape["formatMessage"]) => (level?: string | number) => {
  const message = levels.get(String(level));
  return message ? formatMessage(message) : null;
};
