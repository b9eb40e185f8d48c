import type { AppEpic } from "#net/EpicDependencies";
import { calls } from "./api";

export const epics: readonly AppEpic[] = calls;
