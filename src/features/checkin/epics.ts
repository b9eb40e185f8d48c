import type { AppEpic } from "#net/EpicDependencies";
import { calls } from "./api";
import { calls as securityPhotoCalls } from "./securityPhoto/api";

export const epics: readonly AppEpic[] = [...calls, ...securityPhotoCalls];
