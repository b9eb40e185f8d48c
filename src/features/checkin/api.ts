import type { Action } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { joinNames } from "#core/text";
import { createApiEpic } from "#net/createApiEpic";
import { routerPush, routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectNextCheckin } from "#state/selectors/checkin";
import type { CheckinRecord, CheckinState } from "#state/types/checkin";
import * as actions from "./actions";
import { createRecordSaveEpic, createSaveEpic } from "./createSaveEpic";
import { buildCardPayerBody, buildCashPayerBody, buildCoverageBody, findCoverage, findPayer } from "./payment/payers";
import { buildEmergencyContactBody, buildFlightsBody, buildGuestInfoBody, buildTravelDocumentBody } from "./record";
import {
  checkinRequestOptions,
  getCoveragePath,
  getNextBookingCheckinPath,
  getPayerPath,
  omitRequestDetails,
} from "./requests";
import { getDestroyStepFormActions } from "./selectGuest";

const buildSuccessRedirect = ({ payload }: { payload: { successPath?: string } }) =>
  payload.successPath ? routerReplace(payload.successPath) : undefined;

const setGuestInfoEpic = createRecordSaveEpic({
  name: "setGuestInfoEpic",
  trigger: actions.setGuestInfo,
  buildBody: (checkin, { payload }) => buildGuestInfoBody(checkin, payload.checkinGuests),
  success: actions.setGuestInfoSuccess,
  failure: actions.setGuestInfoFailure,
  getFormName: () => FORM_NAMES.OLCI_GUEST_INFO,
  getNextPage: buildSuccessRedirect,
});

const setEmergencyContactEpic = createRecordSaveEpic({
  name: "setEmergencyContactEpic",
  trigger: actions.setEmergencyContact,
  buildBody: (checkin, { payload }) => buildEmergencyContactBody(checkin, payload.emergencyContacts),
  success: actions.setEmergencyContactSuccess,
  failure: actions.setEmergencyContactFailure,
  getFormName: () => FORM_NAMES.OLCI_EMERGENCY_CONTACT,
  getNextPage: buildSuccessRedirect,
});

const setTravelDocumentEpic = createRecordSaveEpic({
  name: "setTravelDocumentEpic",
  trigger: actions.setTravelDocument,
  buildBody: (checkin, { payload }) =>
    buildTravelDocumentBody(checkin, payload.immigrationDocInfos, payload.placeOfBirth),
  success: actions.setTravelDocumentSuccess,
  failure: actions.setTravelDocumentFailure,
  getFormName: ({ payload }) => payload.formName,
  getNextPage: (_action, { selected }) => routerPush(`/checkin/${selected}/flightDetails`),
});

const setFlightDetailsEpic = createRecordSaveEpic({
  name: "setFlightDetailsEpic",
  trigger: actions.setFlightDetailsAction,
  buildBody: (checkin, { payload }) =>
    buildFlightsBody(checkin, payload.guestFlightDetails, {
      isFlyingBefore: payload.departByPlane === "Y",
      isFlyingAfter: payload.departAfter12Hours === "Y",
    }),
  success: actions.setFlightDetailsActionSuccess,
  failure: actions.setFlightDetailsActionFailure,
  getFormName: () => FORM_NAMES.OLCI_FLIGHT_DETAILS,
  getNextPage: buildSuccessRedirect,
});

const buildOverviewRedirect = () => routerPush("/checkin");

const setCardPaymentMethodEpic = createSaveEpic({
  name: "setCardPaymentMethodEpic",
  trigger: actions.setCardPaymentMethodAction,
  method: "postJson",
  buildRequest: ({ payload: { currentSessionInfo, billingInfoValues } }, checkin, state) => ({
    path: getPayerPath(checkin, state),
    body: buildCardPayerBody(checkin, currentSessionInfo?.session?.id, billingInfoValues),
  }),
  isSaved: (now, before) => !findPayer(before) && !!findPayer(now)?.creditCardLastFour,
  success: actions.setCardPaymentMethodActionSuccess,
  failure: actions.setCardPaymentMethodActionFailure,
  getFormName: () => FORM_NAMES.BILLING_INFO_OLCI,
  getNextPage: buildOverviewRedirect,
});

const setPrepaidCashPaymentMethodEpic = createSaveEpic({
  name: "setPrepaidCashPaymentMethodEpic",
  trigger: actions.setPrepaidCashPaymentMethodAction,
  method: "postJson",
  buildRequest: (_action, checkin, state) => ({
    path: getPayerPath(checkin, state),
    body: buildCashPayerBody(checkin),
  }),
  isSaved: (now, before) => !findPayer(before) && !!findPayer(now) && !findPayer(now)?.creditCardLastFour,
  success: actions.setPrepaidCashPaymentMethodActionSuccess,
  failure: actions.setPrepaidCashPaymentMethodActionFailure,
  getNextPage: buildOverviewRedirect,
});

const setCoveredPassengerEpic = createSaveEpic({
  name: "setCoveredPassengerEpic",
  trigger: actions.setCoveredPassengerAction,
  method: "postJson",
  buildRequest: ({ payload }, checkin, state) => ({
    path: getCoveragePath(checkin, state),
    body: buildCoverageBody(checkin, payload),
  }),
  isSaved: (now, _before, { payload }) => findCoverage(now)?.idCheckinPayer === payload,
  success: actions.setCoveredPassengerActionSuccess,
  failure: actions.setCoveredPassengerActionFailure,
  getNextPage: buildOverviewRedirect,
});

const removePaymentMethodEpic = createSaveEpic({
  name: "removePaymentMethodEpic",
  trigger: actions.removePaymentMethodAction,
  method: "deleteJson",
  buildRequest: (_action, checkin, state) => {
    const payer = findPayer(checkin);
    return payer && { path: `${getPayerPath(checkin, state)}/${encodeURIComponent(payer.idCheckinPayer)}` };
  },
  isSaved: (now) => !findPayer(now),
  success: actions.removePaymentMethodSuccessAction,
  failure: actions.removePaymentMethodFailureAction,
});

const removeCoveredPassengerEpic = createSaveEpic({
  name: "removeCoveredPassengerEpic",
  trigger: actions.removeCoveredPassengerAction,
  method: "deleteJson",
  buildRequest: (_action, checkin, state) => {
    const coverage = findCoverage(checkin);
    return coverage && { path: `${getCoveragePath(checkin, state)}/${encodeURIComponent(coverage.idCheckinCovered)}` };
  },
  isSaved: (now) => !findCoverage(now),
  success: actions.removeCoveredPassengerActionSuccess,
  failure: actions.removeCoveredPassengerActionFailure,
});

const saveEpics = [
  setGuestInfoEpic,
  setEmergencyContactEpic,
  setTravelDocumentEpic,
  setFlightDetailsEpic,
  setCardPaymentMethodEpic,
  setPrepaidCashPaymentMethodEpic,
  setCoveredPassengerEpic,
  removePaymentMethodEpic,
  removeCoveredPassengerEpic,
];

/**
 * Types of the actions that are dispatched when a save succeeds or fails. The check-in is fetched again in both cases:
 * a successful save has changed it, and a rejected save may mean that another device has changed it.
 */
const SAVE_RESULT_ACTION_TYPES = saveEpics.flatMap(({ resultActionTypes }) => resultActionTypes);

const getGuestName = ({ checkinGuests }: CheckinRecord, index: number) =>
  joinNames(checkinGuests?.[index]).toLowerCase();

/**
 * Whether the index now belongs to a different guest, e.g. because someone has left the booking. The forms are stored
 * by index, so they would open with the previous guest's data.
 */
const hasGuestChanged = (index: number, fetched: CheckinRecord, stored: CheckinRecord = {}) =>
  fetched.bookingNumber !== stored.bookingNumber || getGuestName(fetched, index) !== getGuestName(stored, index);

const olciDataEpicOptions = {
  apiPath: (_action: Action, state: RootState) => getNextBookingCheckinPath(state),
  apiOptions: checkinRequestOptions,
  waitingIdentifier: actions.refreshOlciData.type,
  successActionCreator: (response: CheckinState | null, state: RootState) => {
    const fetched = response?.checkin;
    const formRemovals = fetched?.bookingNumber
      ? getDestroyStepFormActions(state, (index) => hasGuestChanged(index, fetched, state.account.olci.checkin))
      : [];
    // The stored check-in may belong to the previous booking. Remove all of it, even what the response doesn't replace.
    const isStoredCheckinOutdated = selectNextCheckin(state) !== state.account.olci;
    const olciData = { ...(isStoredCheckinOutdated && { checkin: {}, onboardAccounts: {} }), ...response };
    return [...formRemovals, actions.getOlciDataSuccess(olciData)];
  },
  failureActionCreator: (error: ApiError) => actions.getOlciDataFailure(omitRequestDetails(error)),
};

/** Fetches the check-in for the next booking. Each page of the wizard triggers this call. */
const getOlciData = createApiEpic({
  ...olciDataEpicOptions,
  name: "getOlciData",
  triggeringActions: [actions.refreshOlciData],
  // Cancel earlier requests, because their responses may not contain the changes that were just saved.
  cancellingActions: SAVE_RESULT_ACTION_TYPES,
  options: {
    filter: (_action, state) =>
      !!selectNextBooking(state) && !selectIsWaitingForAny(state, [actions.refreshOlciData.type]),
  },
});

/**
 * Fetches the check-in again after a save, or when the guest taps "Try again". This call isn't throttled. Otherwise, the
 * next save could be based on the old check-in and undo the previous save.
 */
const refetchOlciDataEpic = createApiEpic({
  ...olciDataEpicOptions,
  name: "getSavedOlciData",
  triggeringActions: [...SAVE_RESULT_ACTION_TYPES, actions.retryOlciData.type],
  options: { filter: (_action, state) => !!selectNextBooking(state), throttle: { time: 0 } },
});

export const calls = [
  // `getOlciData` must come first so that its running request is cancelled before the refetch starts.
  getOlciData,
  refetchOlciDataEpic,
  ...saveEpics,
];
