import type { IntlShape } from "#brand/intl";
import { appMessages } from "./messages/appMessages";

const { activityEasy, activityModerate, activityStrenuous } = appMessages;
const levels = new Map([
  ["1", activityEasy],
  ["2", activityModerate],
  ["3", activityStrenuous],
]);

/** The text of an excursion's activity level, null for a level without one. */
export const activityLevelText = (formatMessage: IntlShape["formatMessage"]) => (level?: string | number) => {
  const message = levels.get(String(level));
  return message ? formatMessage(message) : null;
};
