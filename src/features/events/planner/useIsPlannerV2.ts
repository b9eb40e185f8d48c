import { useSelector } from "react-redux";
import { selectFeatureFlags } from "#state/selectors/app";

/** The planner comes in two looks; the newer one also lets a guest take back a removal. */
export const useIsPlannerV2 = () => !!useSelector(selectFeatureFlags).DAILY_PLANNER_V2;
