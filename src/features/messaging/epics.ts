import type { AppEpic } from "#net/EpicDependencies";
import { calls } from "./api";
import { epics as chatSocketEpics } from "./chat/chatSocketEpics";
import { chatEpics } from "./chat/epics";
import { marketingCalls } from "./marketing/api";
import { epics as bookingNotificationEpics } from "./notifications/bookingNotificationEpics";
import { epics as chatNotificationEpics } from "./notifications/chatNotificationEpics";
import { epics as pushEpics } from "./notifications/pushEpics";
import { epics as reminderEpics } from "./notifications/reminderEpics";

export const epics: readonly AppEpic[] = [
  ...calls,
  ...marketingCalls,
  ...chatSocketEpics,
  ...chatEpics,
  ...reminderEpics,
  ...bookingNotificationEpics,
  ...chatNotificationEpics,
  ...pushEpics,
];
