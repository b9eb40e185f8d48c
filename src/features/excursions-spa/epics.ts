import type { AppEpic } from "#net/EpicDependencies";
import { epics as excursions } from "./excursions/epics";
import { calls as spa } from "./spa/api";

export const epics: readonly AppEpic[] = [...excursions, ...spa];
