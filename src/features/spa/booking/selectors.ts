import { matchPath } from "react-router";
import { uniqueByDate } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectUserEmbarkation } from "#state/selectors/account";
import { createSelector } from "#state/selectors/createSelector";
import { selectSpaServices } from "#state/selectors/cruise";
import { selectCruiseItineraryShipDays } from "#state/selectors/itinerary";
import { buildSpaDaySlots, type RouteTreatment } from "./daySlots";

const selectPathname = (state: RootState) => state.router.location?.pathname ?? "";

/** Returns the treatment from the page's URL. */
export const selectSpaTreatmentForRoute = createSelector(
  [selectPathname, selectSpaServices],
  (pathname, services): RouteTreatment | undefined => {
    const { serviceGroup, treatmentID } = matchPath("/spa/:serviceGroup/:treatmentID/*", pathname)?.params ?? {};
    const service = services.find((candidate) => candidate.serviceGroup === serviceGroup);
    const treatment = service?.treatments?.find(({ id }) => id === treatmentID);
    return service && treatment && { ...treatment, serviceGroup: service.serviceGroup };
  },
);

const selectDistinctShipDays = createSelector([selectCruiseItineraryShipDays], uniqueByDate);

/** Returns the days of the voyage, each with the available times for the treatment from the URL. */
export const selectSpaAvailabilityForTreatment = createSelector(
  [
    selectDistinctShipDays,
    (state: RootState) => state.cruise.spa.selectedAvailability,
    selectUserEmbarkation,
    selectSpaTreatmentForRoute,
  ],
  buildSpaDaySlots,
);
