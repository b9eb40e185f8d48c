import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";

const activityLevelMessages = new Map([
  ["1", appMessages.activityEasy],
  ["2", appMessages.activityModerate],
  ["3", appMessages.activityStrenuous],
]);

/** The text of an excursion's activity level, null for a level without one. */
export const activityLevelText = (formatMessage: IntlShape["formatMessage"]) => (level?: string | number) => {
  const message = activityLevelMessages.get(String(level));
  return message ? formatMessage(message) : null;
};
