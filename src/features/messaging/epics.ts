import type { AppEpic } from "#net/EpicDependencies";
import { epics as announcementEpics } from "./announcementEpics";
import { calls } from "./api";
import { chatEpics } from "./chatEpics";
import { marketingCalls } from "./marketingApi";
import { epics as pushEpics } from "./pushEpics";
import { epics as reminderEpics } from "./reminderEpics";

export const epics: readonly AppEpic[] = [
  ...calls,
  ...marketingCalls,
  ...chatEpics,
  ...reminderEpics,
  ...announcementEpics,
  ...pushEpics,
];
