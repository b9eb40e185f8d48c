import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, defer, EMPTY, filter, map, mergeMap, type Observable, of, takeUntil } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { recoverLostResponse } from "#net/recoverLostResponse";
import { isStillOnTriggerPage, rememberTriggerPage } from "#net/sentFrom";
import { isSignOutAction } from "#state/actions/account";
import { routerPush, routerReplace } from "#state/actions/router";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectUserDetails } from "#state/selectors/account";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import {
  selectCheckin,
  selectCheckinGuests,
  selectCheckinPassengers,
  selectCheckinPayers,
  selectCoveredPassengers,
  selectOlciSelectedGuest,
} from "#state/selectors/checkin";
import { olciModalActions } from "#state/slices/modals";
import type { CheckinRecord, CheckinState } from "#state/types/checkin";
import * as actions from "./actions";
import { areCheckinChangesSaved } from "./areCheckinChangesSaved";
import { buildCardPayerBody, buildCashPayerBody, buildCoverageBody, findCoverage, findPayer } from "./payment/payers";
import {
  buildEmergencyContactBody,
  buildFlightsBody,
  buildGuestInfoBody,
  buildTravelDocumentBody,
  type Checkin,
  type CheckinRecordBody,
} from "./record";
import { getDestroyStepFormActions } from "./selectGuest";

/** Of a failure neither the request nor its headers reach actions, forms and logs. */
const omitRequestDetails = ({ name, message, status, statusText, data }: ApiError) => ({
  name,
  message,
  status,
  statusText,
  data,
});

/** An account may have none; the boarding passes are asked for in the same way then. */
const getUserCountryCode = (state: RootState) => selectUserDetails(state).countryCode || "US";

const getCheckinPath = (bookingNumber: string | undefined, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/country/:countryCode", {
    fleetCode: FLEET_CODE,
    bookingNumber,
    countryCode: getUserCountryCode(state),
  });

/** However a save ends, the record isn't what the app holds: it was changed, or refused because another phone had changed it. */
const SAVE_RESULT_ACTIONS = [
  actions.setGuestInfoSuccess,
  actions.setGuestInfoFailure,
  actions.setEmergencyContactSuccess,
  actions.setEmergencyContactFailure,
  actions.setTravelDocumentSuccess,
  actions.setTravelDocumentFailure,
  actions.setFlightDetailsActionSuccess,
  actions.setFlightDetailsActionFailure,
  actions.setCardPaymentMethodActionSuccess,
  actions.setCardPaymentMethodActionFailure,
  actions.setPrepaidCashPaymentMethodActionSuccess,
  actions.setPrepaidCashPaymentMethodActionFailure,
  actions.setCoveredPassengerActionSuccess,
  actions.setCoveredPassengerActionFailure,
  actions.removePaymentMethodSuccessAction,
  actions.removePaymentMethodFailureAction,
  actions.removeCoveredPassengerActionSuccess,
  actions.removeCoveredPassengerActionFailure,
].map(({ type }) => type);

const getNextBookingCheckinPath = (state: RootState) => getCheckinPath(selectNextBooking(state)?.bookingNumber, state);

const olciDataEpicOptions = {
  apiPath: (_action: Action, state: RootState) => getNextBookingCheckinPath(state),
  // A save sends the record back whole.
  apiOptions: { headers: mobileHeaders, withNulls: true },
  waitingIdentifier: actions.refreshOlciData.type,
  successActionCreator: (answer: CheckinState | null, state: RootState) => {
    const bookingNumber = answer?.checkin?.bookingNumber;
    const isOtherBooking = !!bookingNumber && bookingNumber !== state.account.olci.checkin?.bookingNumber;
    return [...(isOtherBooking ? getDestroyStepFormActions(state) : []), actions.getOlciDataSuccess(answer ?? {})];
  },
  failureActionCreator: (error: ApiError) => actions.getOlciDataFailure(omitRequestDetails(error)),
};

/** The check-in of the next booking. Every page of the wizard asks for it. */
const getOlciData = createApiEpic({
  ...olciDataEpicOptions,
  name: "getOlciData",
  triggeringActions: [actions.refreshOlciData],
  // Its answer may be older than what was saved meanwhile.
  cancellingActions: SAVE_RESULT_ACTIONS,
  options: {
    filter: (_action, state) =>
      !!selectNextBooking(state) && !selectIsWaitingForAny(state, [actions.refreshOlciData.type]),
  },
});

/** At once after a save, however short ago the last fetch was: the next save would take back what this one did. */
const refetchOlciDataAfterSaveEpic = createApiEpic({
  ...olciDataEpicOptions,
  name: "getSavedOlciData",
  triggeringActions: SAVE_RESULT_ACTIONS,
  options: { filter: (_action, state) => !!selectNextBooking(state), throttle: { time: 0 } },
});

const selectFullCheckin = (state: RootState): Checkin => ({
  record: selectCheckin(state),
  guests: selectCheckinGuests(state),
  passengers: selectCheckinPassengers(state),
  payers: selectCheckinPayers(state),
  covered: selectCoveredPassengers(state),
  selected: selectOlciSelectedGuest(state),
});

const hasCheckinRecord = (state: RootState) => !!selectCheckin(state).bookingNumber;

/** The check-in as the server has it now; nothing when its answer has no record. */
const fetchCheckin = (state: RootState, { getJson }: EpicDependencies) =>
  defer(() => getJson(getNextBookingCheckinPath(state), olciDataEpicOptions.apiOptions)).pipe(
    map((answer) => ({ ...state, account: { ...state.account, olci: { ...(answer as CheckinState) } } })),
    map((fetched) => (hasCheckinRecord(fetched) ? selectFullCheckin(fetched) : undefined)),
  );

/**
 * Records that this phone has changed since they were fetched. One that another phone has changed is refused until the
 * guest has seen the new one: sent upon that, the form would take back what it hasn't shown yet.
 */
const outdatedRecords = new WeakSet<CheckinRecord>();

/**
 * What a save builds on. When the fetch after the last one was lost, or still runs, the record is asked for again: an old
 * one would be refused, or take back what was saved.
 */
function fetchCheckinIfOutdated(state: RootState, dependencies: EpicDependencies): Observable<Checkin> {
  if (!outdatedRecords.has(selectCheckin(state))) return of(selectFullCheckin(state));
  return fetchCheckin(state, dependencies).pipe(
    catchError(() => of(undefined)),
    map((fetched) => fetched ?? selectFullCheckin(state)),
  );
}

/** What the dialog and, if it has one, the step's form say about a save that failed. */
const toSaveErrorActions = (formName: string | undefined, error: ApiError) => [
  olciModalActions.setModalErrorMessage({ error: error.data, formName }),
  ...(formName ? [formActions.stopSubmit(formName, { _error: omitRequestDetails(error) })] : []),
];

interface SaveEpicDescriptor<Created> {
  name: string;
  trigger: { match(action: Action): action is Created & Action };
  type: "putJson" | "postJson" | "deleteJson";
  /** Nothing when there is nothing to save. */
  request: (action: Created, checkin: Checkin, state: RootState) => { path: string; body?: unknown } | undefined;
  /** For a save whose answer got lost: whether the server has made it. Unless given, the record itself was sent. */
  isMade?: (now: Checkin, before: Checkin, action: NoInfer<Created>) => boolean;
  success: (answer: unknown) => Action;
  failure: (error: unknown) => Action;
  /** What was typed there is kept until it is saved. */
  form?: (action: NoInfer<Created>) => string | undefined;
  /** Leads on from the page that saved; who has left it stays where he or she is. */
  next?: (action: NoInfer<Created>, checkin: Checkin) => Action | undefined;
}

/** Every press is sent, also while another save runs: what keeps a guest from two of them is the overlay. */
function createSaveEpic<Created>({
  name,
  trigger,
  type,
  request,
  isMade,
  success,
  failure,
  form,
  next,
}: SaveEpicDescriptor<Created>) {
  const epic: AppEpic = (action$, state$, dependencies) =>
    action$.pipe(
      filter(trigger.match),
      mergeMap((action) => {
        const state = state$.value;
        if (!hasCheckinRecord(state)) return EMPTY;
        rememberTriggerPage(action, state);
        const formName = form?.(action);
        const send = (checkin: Checkin) => {
          const target = request(action, checkin, state);
          if (!target) return EMPTY;
          const isSavedOnServer = (now: Checkin) =>
            isMade
              ? isMade(now, checkin, action)
              : areCheckinChangesSaved(now, checkin, target.body as CheckinRecordBody);
          const findSavedCheckin = () =>
            fetchCheckin(state, dependencies).pipe(map((now) => now && isSavedOnServer(now) && now));
          return defer(() => dependencies[type](target.path, { headers: mobileJsonHeaders, body: target.body })).pipe(
            recoverLostResponse<unknown>(findSavedCheckin),
            mergeMap((answer) => {
              outdatedRecords.add(selectCheckin(state$.value));
              const nextPageAction = isStillOnTriggerPage(action, state$.value) && next?.(action, checkin);
              if (!nextPageAction) return [success(answer)];
              return [success(answer), nextPageAction, ...(formName ? [formActions.destroy(formName)] : [])];
            }),
            catchError((error: ApiError) => [
              failure(omitRequestDetails(error)),
              // The form may be another guest's by now.
              ...toSaveErrorActions(isStillOnTriggerPage(action, state$.value) ? formName : undefined, error),
            ]),
          );
        };
        const saving$ = fetchCheckinIfOutdated(state, dependencies).pipe(
          mergeMap(send),
          takeUntil(action$.pipe(filter(isSignOutAction))),
        );
        return concat(of(startWaitingFor(action.type)), saving$, of(doneWaitingFor(action.type)));
      }),
    );
  return Object.defineProperty(epic, "name", { value: name });
}

const redirectToSuccessPath = ({ payload }: { payload: { successPath?: string } }) =>
  payload.successPath ? routerReplace(payload.successPath) : undefined;

const setGuestInfoEpic = createSaveEpic({
  name: "setGuestInfoEpic",
  trigger: actions.setGuestInfo,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: getCheckinPath(checkin.record.bookingNumber, state),
    body: buildGuestInfoBody(checkin, payload.checkinGuests),
  }),
  success: actions.setGuestInfoSuccess,
  failure: actions.setGuestInfoFailure,
  form: () => FORM_NAMES.OLCI_GUEST_INFO,
  next: redirectToSuccessPath,
});

const setEmergencyContactEpic = createSaveEpic({
  name: "setEmergencyContactEpic",
  trigger: actions.setEmergencyContact,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: getCheckinPath(checkin.record.bookingNumber, state),
    body: buildEmergencyContactBody(checkin, payload.emergencyContacts),
  }),
  success: actions.setEmergencyContactSuccess,
  failure: actions.setEmergencyContactFailure,
  form: () => FORM_NAMES.OLCI_EMERGENCY_CONTACT,
  next: redirectToSuccessPath,
});

const setTravelDocumentEpic = createSaveEpic({
  name: "setTravelDocumentEpic",
  trigger: actions.setTravelDocument,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: getCheckinPath(checkin.record.bookingNumber, state),
    body: buildTravelDocumentBody(checkin, payload.immigrationDocInfos, payload.placeOfBirth),
  }),
  success: actions.setTravelDocumentSuccess,
  failure: actions.setTravelDocumentFailure,
  form: ({ payload }) => payload.formName,
  next: (_action, { selected }) => routerPush(`/checkin/${selected}/flightDetails`),
});

const setFlightDetailsEpic = createSaveEpic({
  name: "setFlightDetailsEpic",
  trigger: actions.setFlightDetailsAction,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: getCheckinPath(checkin.record.bookingNumber, state),
    body: buildFlightsBody(
      checkin,
      payload.guestFlightDetails,
      payload.departByPlane === "Y",
      payload.departAfter12Hours === "Y",
    ),
  }),
  success: actions.setFlightDetailsActionSuccess,
  failure: actions.setFlightDetailsActionFailure,
  form: () => FORM_NAMES.OLCI_FLIGHT_DETAILS,
  next: redirectToSuccessPath,
});

const getPayerPath = (checkin: Checkin, state: RootState) =>
  `${getCheckinPath(checkin.record.bookingNumber, state)}/payer`;

/** The only calls that write "countryCode" in the path. */
const getCoveragePath = ({ record: { bookingNumber } }: Checkin, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/countryCode/:countryCode/covered", {
    fleetCode: FLEET_CODE,
    bookingNumber,
    countryCode: getUserCountryCode(state),
  });

const findSelectedGuestPayer = ({ payers, passengers, selected }: Checkin) => findPayer(payers, passengers[selected]);
const findSelectedGuestCoverage = ({ covered, payers, passengers, selected }: Checkin) =>
  findCoverage(covered, payers, passengers[selected]);

const openCheckinOverview = () => routerPush("/checkin");

const setCardPaymentMethodEpic = createSaveEpic({
  name: "setCardPaymentMethodEpic",
  trigger: actions.setCardPaymentMethodAction,
  type: "postJson",
  request: ({ payload: { currentSessionInfo, billingInfoValues } }, checkin, state) => ({
    path: getPayerPath(checkin, state),
    body: buildCardPayerBody(checkin, currentSessionInfo?.session?.id, billingInfoValues),
  }),
  isMade: (now, before) => !findSelectedGuestPayer(before) && !!findSelectedGuestPayer(now)?.creditCardLastFour,
  success: actions.setCardPaymentMethodActionSuccess,
  failure: actions.setCardPaymentMethodActionFailure,
  form: () => FORM_NAMES.BILLING_INFO_OLCI,
  next: openCheckinOverview,
});

const setPrepaidCashPaymentMethodEpic = createSaveEpic({
  name: "setPrepaidCashPaymentMethodEpic",
  trigger: actions.setPrepaidCashPaymentMethodAction,
  type: "postJson",
  request: (_action, checkin, state) => ({ path: getPayerPath(checkin, state), body: buildCashPayerBody(checkin) }),
  isMade: (now, before) =>
    !findSelectedGuestPayer(before) &&
    !!findSelectedGuestPayer(now) &&
    !findSelectedGuestPayer(now)?.creditCardLastFour,
  success: actions.setPrepaidCashPaymentMethodActionSuccess,
  failure: actions.setPrepaidCashPaymentMethodActionFailure,
  next: openCheckinOverview,
});

const setCoveredPassengerEpic = createSaveEpic({
  name: "setCoveredPassengerEpic",
  trigger: actions.setCoveredPassengerAction,
  type: "postJson",
  request: ({ payload }, checkin, state) => ({
    path: getCoveragePath(checkin, state),
    body: buildCoverageBody(checkin, payload),
  }),
  isMade: (now, _before, { payload }) => findSelectedGuestCoverage(now)?.idCheckinPayer === payload,
  success: actions.setCoveredPassengerActionSuccess,
  failure: actions.setCoveredPassengerActionFailure,
  next: openCheckinOverview,
});

const removePaymentMethodEpic = createSaveEpic({
  name: "removePaymentMethodEpic",
  trigger: actions.removePaymentMethodAction,
  type: "deleteJson",
  request: (_action, checkin, state) => {
    const payer = findSelectedGuestPayer(checkin);
    return payer && { path: `${getPayerPath(checkin, state)}/${encodeURIComponent(payer.idCheckinPayer)}` };
  },
  isMade: (now) => !findSelectedGuestPayer(now),
  success: actions.removePaymentMethodSuccessAction,
  failure: actions.removePaymentMethodFailureAction,
});

const removeCoveredPassengerEpic = createSaveEpic({
  name: "removeCoveredPassengerEpic",
  trigger: actions.removeCoveredPassengerAction,
  type: "deleteJson",
  request: (_action, checkin, state) => {
    const coverage = findSelectedGuestCoverage(checkin);
    return coverage && { path: `${getCoveragePath(checkin, state)}/${encodeURIComponent(coverage.idCheckinCovered)}` };
  },
  isMade: (now) => !findSelectedGuestCoverage(now),
  success: actions.removeCoveredPassengerActionSuccess,
  failure: actions.removeCoveredPassengerActionFailure,
});

export const calls = [
  // Hears of a change before the next one, which takes its place.
  getOlciData,
  refetchOlciDataAfterSaveEpic,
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
