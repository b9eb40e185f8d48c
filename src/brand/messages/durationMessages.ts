import { appMessages } from "./appMessages";

/** What `core/durations` is told in. The catalogue as a whole would bring all of its texts into the script. */
export const durationMessages = {
  durationValueMinutes: appMessages.durationValueMinutes,
  durationValueHours: appMessages.durationValueHours,
};
