import type { AppEpic } from "#net/EpicDependencies";
import { epics as announcementEpics } from "./announcementEpics";
import { calls } from "./api";
import { epics as pushEpics } from "./pushEpics";
import { epics as reminderEpics } from "./reminderEpics";

export const epics: readonly AppEpic[] = [...calls, ...reminderEpics, ...announcementEpics, ...pushEpics];
