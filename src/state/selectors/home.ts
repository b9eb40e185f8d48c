import { CRUISE_PHASES } from "#core/states";
import type { RootState } from "../RootState";
import { selectCruisePhase } from "./bookings";
import { selectIsOnVoyage } from "./featureState";

/**
 * Cruise phase that determines the content of the home page. A guest who loses the connection at sea must not see the
 * content for guests who are preparing for their voyage.
 */
export const selectHomePhase = (state: RootState) =>
  selectIsOnVoyage(state) ? CRUISE_PHASES.ON_CRUISE : selectCruisePhase(state);
