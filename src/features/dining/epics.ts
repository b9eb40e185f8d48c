import type { AppEpic } from "#net/EpicDependencies";
import { calls } from "./api";
import { startWaitlistSubmissionEpic, calls as waitlistCalls } from "./waitlist/api";

export const epics: readonly AppEpic[] = [...calls, ...waitlistCalls, startWaitlistSubmissionEpic];
