import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";

const activityLevelMessages = new Map([
  ["1", appMessages.activityEasy],
  ["2", appMessages.activityModerate],
  ["3", appMessages.activityStrenuous],
]);

/** Returns the label for an excursion's activity level, or null if the level has no label. */
export const activityLevelText = (formatMessage: IntlShape["formatMessage"]) => (level?: string | number) => {
  const message = activityLevelMessages.get(String(level));
  return message ? formatMessage(message) : null;
};
