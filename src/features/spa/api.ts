import type { Action } from "@reduxjs/toolkit";
import { FLEET_CODE } from "#core/settings";
import { parseIsoUtc } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { runEpicPerKey } from "#net/runEpicPerKey";
import { appResume, appStart } from "#state/actions/app";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectNextBooking, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectShipCode } from "#state/selectors/ship";
import type { ContentResults } from "#state/types/content";
import type { SpaAvailabilityDay } from "#state/types/spa";
import { populateSpas, refreshSpaData } from "./actions";
import { spaActions } from "./reducers";

const {
  clearTreatmentAvailability,
  getPreCruiseSpaCategories,
  getPreCruiseSpaTreatmentAvailability,
  getPreCruiseSpaTreatments,
} = spaActions;

const isPreCruise = (_action: Action, state: RootState) => selectUserIsPreCruise(state);
const getBookingNumber = (state: RootState) => selectNextBooking(state)?.bookingNumber;

/** Loads the spa catalogue from the content service. Before the voyage, data from the booking service replaces it. */
const refreshSpa = createContentEpic({
  name: "refreshSpa",
  triggeringActions: [appResume, appStart, refreshSpaData, updateActiveShip],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "spa" }),
  waitingIdentifier: WAITING_FOR.SPA_DATA_LOAD,
  successActionCreator: ({ results }: ContentResults) => populateSpas(results[0]),
});

const getPreCruiseSpaCategoriesEpic = createApiEpic({
  name: "getPreCruiseSpaCategories",
  triggeringActions: [getPreCruiseSpaCategories],
  apiPath: (_action, state) =>
    fillPath("/spa/v1.0.0/categories/companyCode/:companyCode/shipCode/:shipCode/booking/:bookingNumber", {
      companyCode: FLEET_CODE,
      shipCode: selectShipCode(state),
      bookingNumber: getBookingNumber(state),
    }),
  options: { filter: isPreCruise },
  successActionCreator: (categories: { categoryId: string; categoryName: string }[]) =>
    spaActions.getPreCruiseSpaCategoriesSuccess(categories),
  failureActionCreator: () => spaActions.getPreCruiseSpaCategoriesFailure(),
});

/**
 * Loads a category's bookable treatments. The guest may open several categories in quick succession, and a request for
 * the next category must not replace this one.
 */
const getPreCruiseSpaTreatmentsEpic = runEpicPerKey(
  createApiEpic({
    name: "getPreCruiseSpaTreatments",
    triggeringActions: [getPreCruiseSpaTreatments],
    apiPath: ({ payload }, state) =>
      fillPath("/spa/v1.0.0/treatments/companyCode/:companyCode/booking/:bookingNumber/categoryId/:categoryId", {
        companyCode: FLEET_CODE,
        bookingNumber: getBookingNumber(state),
        categoryId: payload,
      }),
    // Don't throttle this call. When the content service's catalogue replaces the treatments, the guest sees on-board
    // prices until the treatments have been loaded again.
    options: { filter: isPreCruise, throttle: { time: 0 } },
    successActionCreator: (
      treatments: Parameters<typeof spaActions.getPreCruiseSpaTreatmentsSuccess>[0],
      _state,
      { payload },
    ) => spaActions.getPreCruiseSpaTreatmentsSuccess(treatments, payload),
    failureActionCreator: () => spaActions.getPreCruiseSpaTreatmentsFailure(),
  }),
  (action) => (getPreCruiseSpaTreatments.match(action) ? action.payload : undefined),
);

/**
 * Loads a treatment's available times for one week. A request for another week doesn't cancel this request, because the
 * guest may come back to this week.
 */
const getPreCruiseSpaTreatmentAvailabilityEpic = runEpicPerKey(
  createApiEpic({
    name: "getPreCruiseSpaTreatmentAvailability",
    triggeringActions: [getPreCruiseSpaTreatmentAvailability],
    // Ignore responses for the previous treatment so that its times don't appear for the next one.
    cancellingActions: [clearTreatmentAvailability],
    apiPath: ({ payload: { shipCodeSF, treatmentId, startDate, endDate } }) =>
      fillPath(
        "/spa/v1.0.0/treatmentAvailability/companyCode/:fleetCode/shipCode/:shipCode/treatmentId/:treatmentId/startDate/:startDate/endDate/:endDate",
        { fleetCode: FLEET_CODE, shipCode: shipCodeSF, treatmentId, startDate, endDate },
      ),
    options: {
      filter: ({ payload: { shipCodeSF, treatmentId, startDate, endDate } }) =>
        !!shipCodeSF && !!treatmentId && parseIsoUtc(startDate) <= parseIsoUtc(endDate),
      throttle: { throttleUrlTime: true },
    },
    successActionCreator: (days: SpaAvailabilityDay[]) => spaActions.getPreCruiseSpaTreatmentAvailabilitySuccess(days),
    failureActionCreator: () => spaActions.getPreCruiseSpaTreatmentAvailabilityFailure(),
  }),
  (action) => (getPreCruiseSpaTreatmentAvailability.match(action) ? action.payload.startDate : undefined),
);

export const calls = [
  refreshSpa,
  getPreCruiseSpaCategoriesEpic,
  getPreCruiseSpaTreatmentsEpic,
  getPreCruiseSpaTreatmentAvailabilityEpic,
];
