import { calls } from "./api";
import { epics as guidedFeatureEpics } from "./guidedFeatures";

export const epics = [...calls, ...guidedFeatureEpics];
