import { appMessages } from "./appMessages";

/**
 * Messages for the functions in `core/durations`. Passing all `appMessages` would add the whole catalogue to the chunk.
 */
export const durationMessages = {
  durationValueMinutes: appMessages.durationValueMinutes,
  durationValueHours: appMessages.durationValueHours,
};
