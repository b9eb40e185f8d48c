import type { AppEpic } from "#net/EpicDependencies";
import { epics as excursions } from "./excursions/epics";

export const epics: readonly AppEpic[] = [...excursions];
