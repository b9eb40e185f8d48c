import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, defer, EMPTY, filter, map, mergeMap, type Observable, of, takeUntil } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { FLEET_CODE } from "#core/settings";
import { formActions } from "#forms/formActions";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { findLostReply } from "#net/findLostReply";
import { mobileHeaders, mobileJsonHeaders } from "#net/headers";
import { isStillThere, rememberPage } from "#net/sentFrom";
import { signsOut } from "#state/actions/account";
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
import type { CheckinRecord, CheckinState } from "#state/shapes/checkin";
import { olciModalActions } from "#state/slices/modals";
import * as actions from "./actions";
import { isSaved } from "./model/isSaved";
import { cardPayerBody, cashPayerBody, coverageBody, coverageOf, payerOf } from "./model/payers";
import {
  type Checkin,
  type RecordBody,
  withEmergencyContact,
  withFlights,
  withGuestInfo,
  withTravelDocument,
} from "./model/record";
import { forgetTyped } from "./selectGuest";

/** Of a failure neither the request nor its headers reach actions, forms and logs. */
const withoutRequest = ({ name, message, status, statusText, data }: ApiError) => ({
  name,
  message,
  status,
  statusText,
  data,
});

/** An account may have none; the boarding passes are asked for in the same way then. */
const countryOf = (state: RootState) => selectUserDetails(state).countryCode || "US";

const recordPath = (bookingNumber: string | undefined, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/country/:countryCode", {
    fleetCode: FLEET_CODE,
    bookingNumber,
    countryCode: countryOf(state),
  });

/** However a save ends, the record isn't what the app holds: it was changed, or refused because another phone had changed it. */
const SAVE_ENDS = [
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

const nextRecordPath = (state: RootState) => recordPath(selectNextBooking(state)?.bookingNumber, state);

const fetching = {
  apiPath: (_action: Action, state: RootState) => nextRecordPath(state),
  // A save sends the record back whole.
  apiOptions: { headers: mobileHeaders, withNulls: true },
  waitingIdentifier: actions.refreshOlciData.type,
  successActionCreator: (answer: CheckinState | null, state: RootState) => {
    const bookingNumber = answer?.checkin?.bookingNumber;
    const isOther = !!bookingNumber && bookingNumber !== state.account.olci.checkin?.bookingNumber;
    return [...(isOther ? forgetTyped(state) : []), actions.getOlciDataSuccess(answer ?? {})];
  },
  failureActionCreator: (error: ApiError) => actions.getOlciDataFailure(withoutRequest(error)),
};

/** The check-in of the next booking. Every page of the wizard asks for it. */
const getOlciData = createApiEpic({
  ...fetching,
  name: "getOlciData",
  triggeringActions: [actions.refreshOlciData],
  // Its answer may be older than what was saved meanwhile.
  cancellingActions: SAVE_ENDS,
  options: {
    filter: (_action, state) =>
      !!selectNextBooking(state) && !selectIsWaitingForAny(state, [actions.refreshOlciData.type]),
  },
});

/** At once after a save, however short ago the last fetch was: the next save would take back what this one did. */
const getSavedOlciData = createApiEpic({
  ...fetching,
  name: "getSavedOlciData",
  triggeringActions: SAVE_ENDS,
  options: { filter: (_action, state) => !!selectNextBooking(state), throttle: { time: 0 } },
});

const readCheckin = (state: RootState): Checkin => ({
  record: selectCheckin(state),
  guests: selectCheckinGuests(state),
  passengers: selectCheckinPassengers(state),
  payers: selectCheckinPayers(state),
  covered: selectCoveredPassengers(state),
  selected: selectOlciSelectedGuest(state),
});

const canSave = (state: RootState) => !!selectCheckin(state).bookingNumber;

/** The check-in as the server has it now; nothing when its answer has no record. */
const fetchCheckin = (state: RootState, { getJson }: EpicDependencies) =>
  defer(() => getJson(nextRecordPath(state), fetching.apiOptions)).pipe(
    map((answer) => ({ ...state, account: { ...state.account, olci: { ...(answer as CheckinState) } } })),
    map((fetched) => (canSave(fetched) ? readCheckin(fetched) : undefined)),
  );

/**
 * Records that this phone has changed since they were fetched. One that another phone has changed is refused until the
 * guest has seen the new one: sent upon that, the form would take back what it hasn't shown yet.
 */
const outdated = new WeakSet<CheckinRecord>();

/**
 * What a save builds on. When the fetch after the last one was lost, or still runs, the record is asked for again: an old
 * one would be refused, or take back what was saved.
 */
function currentCheckin(state: RootState, dependencies: EpicDependencies): Observable<Checkin> {
  if (!outdated.has(selectCheckin(state))) return of(readCheckin(state));
  return fetchCheckin(state, dependencies).pipe(
    catchError(() => of(undefined)),
    map((fetched) => fetched ?? readCheckin(state)),
  );
}

/** What the dialog and, if it has one, the step's form say about a save that failed. */
const refusal = (formName: string | undefined, error: ApiError) => [
  olciModalActions.setModalErrorMessage({ error: error.data, formName }),
  ...(formName ? [formActions.stopSubmit(formName, { _error: withoutRequest(error) })] : []),
];

interface Save<Created> {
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
function createSave<Created>({ name, trigger, type, request, isMade, success, failure, form, next }: Save<Created>) {
  const epic: AppEpic = (action$, state$, dependencies) =>
    action$.pipe(
      filter(trigger.match),
      mergeMap((action) => {
        const state = state$.value;
        if (!canSave(state)) return EMPTY;
        rememberPage(action, state);
        const formName = form?.(action);
        const send = (checkin: Checkin) => {
          const target = request(action, checkin, state);
          if (!target) return EMPTY;
          const isHeld = (now: Checkin) =>
            isMade ? isMade(now, checkin, action) : isSaved(now, checkin, target.body as RecordBody);
          const findMade = () => fetchCheckin(state, dependencies).pipe(map((now) => now && isHeld(now) && now));
          return defer(() => dependencies[type](target.path, { headers: mobileJsonHeaders, body: target.body })).pipe(
            findLostReply<unknown>(findMade),
            mergeMap((answer) => {
              outdated.add(selectCheckin(state$.value));
              const onwards = isStillThere(action, state$.value) && next?.(action, checkin);
              if (!onwards) return [success(answer)];
              return [success(answer), onwards, ...(formName ? [formActions.destroy(formName)] : [])];
            }),
            catchError((error: ApiError) => [
              failure(withoutRequest(error)),
              // The form may be another guest's by now.
              ...refusal(isStillThere(action, state$.value) ? formName : undefined, error),
            ]),
          );
        };
        const saving$ = currentCheckin(state, dependencies).pipe(
          mergeMap(send),
          takeUntil(action$.pipe(filter(signsOut))),
        );
        return concat(of(startWaitingFor(action.type)), saving$, of(doneWaitingFor(action.type)));
      }),
    );
  return Object.defineProperty(epic, "name", { value: name });
}

const toSuccessPath = ({ payload }: { payload: { successPath?: string } }) =>
  payload.successPath ? routerReplace(payload.successPath) : undefined;

const setGuestInfoEpic = createSave({
  name: "setGuestInfoEpic",
  trigger: actions.setGuestInfo,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: recordPath(checkin.record.bookingNumber, state),
    body: withGuestInfo(checkin, payload.checkinGuests),
  }),
  success: actions.setGuestInfoSuccess,
  failure: actions.setGuestInfoFailure,
  form: () => FORM_NAMES.OLCI_GUEST_INFO,
  next: toSuccessPath,
});

const setEmergencyContactEpic = createSave({
  name: "setEmergencyContactEpic",
  trigger: actions.setEmergencyContact,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: recordPath(checkin.record.bookingNumber, state),
    body: withEmergencyContact(checkin, payload.emergencyContacts),
  }),
  success: actions.setEmergencyContactSuccess,
  failure: actions.setEmergencyContactFailure,
  form: () => FORM_NAMES.OLCI_EMERGENCY_CONTACT,
  next: toSuccessPath,
});

const setTravelDocumentEpic = createSave({
  name: "setTravelDocumentEpic",
  trigger: actions.setTravelDocument,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: recordPath(checkin.record.bookingNumber, state),
    body: withTravelDocument(checkin, payload.immigrationDocInfos, payload.placeOfBirth),
  }),
  success: actions.setTravelDocumentSuccess,
  failure: actions.setTravelDocumentFailure,
  form: ({ payload }) => payload.formName,
  next: (_action, { selected }) => routerPush(`/checkin/${selected}/flightDetails`),
});

const setFlightDetailsEpic = createSave({
  name: "setFlightDetailsEpic",
  trigger: actions.setFlightDetailsAction,
  type: "putJson",
  request: ({ payload }, checkin, state) => ({
    path: recordPath(checkin.record.bookingNumber, state),
    body: withFlights(
      checkin,
      payload.guestFlightDetails,
      payload.departByPlane === "Y",
      payload.departAfter12Hours === "Y",
    ),
  }),
  success: actions.setFlightDetailsActionSuccess,
  failure: actions.setFlightDetailsActionFailure,
  form: () => FORM_NAMES.OLCI_FLIGHT_DETAILS,
  next: toSuccessPath,
});

const payerPath = (checkin: Checkin, state: RootState) => `${recordPath(checkin.record.bookingNumber, state)}/payer`;

/** The only calls that write "countryCode" in the path. */
const coveredPath = ({ record: { bookingNumber } }: Checkin, state: RootState) =>
  fillPath("/checkin/v1.0.0/companyCode/:fleetCode/booking/:bookingNumber/countryCode/:countryCode/covered", {
    fleetCode: FLEET_CODE,
    bookingNumber,
    countryCode: countryOf(state),
  });

const ownPayer = ({ payers, passengers, selected }: Checkin) => payerOf(payers, passengers[selected]);
const ownCoverage = ({ covered, payers, passengers, selected }: Checkin) =>
  coverageOf(covered, payers, passengers[selected]);

const toOverview = () => routerPush("/checkin");

const setCardPaymentMethodEpic = createSave({
  name: "setCardPaymentMethodEpic",
  trigger: actions.setCardPaymentMethodAction,
  type: "postJson",
  request: ({ payload: { currentSessionInfo, billingInfoValues } }, checkin, state) => ({
    path: payerPath(checkin, state),
    body: cardPayerBody(checkin, currentSessionInfo?.session?.id, billingInfoValues),
  }),
  isMade: (now, before) => !ownPayer(before) && !!ownPayer(now)?.creditCardLastFour,
  success: actions.setCardPaymentMethodActionSuccess,
  failure: actions.setCardPaymentMethodActionFailure,
  form: () => FORM_NAMES.BILLING_INFO_OLCI,
  next: toOverview,
});

const setPrepaidCashPaymentMethodEpic = createSave({
  name: "setPrepaidCashPaymentMethodEpic",
  trigger: actions.setPrepaidCashPaymentMethodAction,
  type: "postJson",
  request: (_action, checkin, state) => ({ path: payerPath(checkin, state), body: cashPayerBody(checkin) }),
  isMade: (now, before) => !ownPayer(before) && !!ownPayer(now) && !ownPayer(now)?.creditCardLastFour,
  success: actions.setPrepaidCashPaymentMethodActionSuccess,
  failure: actions.setPrepaidCashPaymentMethodActionFailure,
  next: toOverview,
});

const setCoveredPassengerEpic = createSave({
  name: "setCoveredPassengerEpic",
  trigger: actions.setCoveredPassengerAction,
  type: "postJson",
  request: ({ payload }, checkin, state) => ({
    path: coveredPath(checkin, state),
    body: coverageBody(checkin, payload),
  }),
  isMade: (now, _before, { payload }) => ownCoverage(now)?.idCheckinPayer === payload,
  success: actions.setCoveredPassengerActionSuccess,
  failure: actions.setCoveredPassengerActionFailure,
  next: toOverview,
});

const removePaymentMethodEpic = createSave({
  name: "removePaymentMethodEpic",
  trigger: actions.removePaymentMethodAction,
  type: "deleteJson",
  request: (_action, checkin, state) => {
    const payer = ownPayer(checkin);
    return payer && { path: `${payerPath(checkin, state)}/${encodeURIComponent(payer.idCheckinPayer)}` };
  },
  isMade: (now) => !ownPayer(now),
  success: actions.removePaymentMethodSuccessAction,
  failure: actions.removePaymentMethodFailureAction,
});

const removeCoveredPassengerEpic = createSave({
  name: "removeCoveredPassengerEpic",
  trigger: actions.removeCoveredPassengerAction,
  type: "deleteJson",
  request: (_action, checkin, state) => {
    const coverage = ownCoverage(checkin);
    return coverage && { path: `${coveredPath(checkin, state)}/${encodeURIComponent(coverage.idCheckinCovered)}` };
  },
  isMade: (now) => !ownCoverage(now),
  success: actions.removeCoveredPassengerActionSuccess,
  failure: actions.removeCoveredPassengerActionFailure,
});

export const calls = [
  // Hears of a change before the next one, which takes its place.
  getOlciData,
  getSavedOlciData,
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
