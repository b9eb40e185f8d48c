import { useSelector } from "react-redux";
import { selectFeatureFlags } from "#state/selectors/app";

/** Whether the newer version of the planner is enabled. It has a different design, and lets guests undo a removal. */
export const useIsPlannerV2 = () => !!useSelector(selectFeatureFlags).DAILY_PLANNER_V2;
