import { calls } from "./api";
import { epics as guidedFeatureEpics } from "./guidedFeatures";
import { epics as surveyServiceEpics } from "./surveyService";

export const epics = [...calls, ...guidedFeatureEpics, ...surveyServiceEpics];
