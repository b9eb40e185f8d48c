import { calls } from "./api";
import { submitCrewAppreciation } from "./crewAppreciation/api";
import { refreshFAQs } from "./faq/api";
import { epics as feedbackEpics } from "./feedback/api";
import { epics as guidedFeatureEpics } from "./guidedFeatures/epics";
import { calls as loungeCalls } from "./lounges/api";
import { epics as surveyEpics } from "./surveys/epics";
import { epics as surveyServiceEpics } from "./surveys/surveyService";

export const epics = [
  ...calls,
  ...loungeCalls,
  ...feedbackEpics,
  ...guidedFeatureEpics,
  ...surveyEpics,
  ...surveyServiceEpics,
  refreshFAQs,
  submitCrewAppreciation,
];
