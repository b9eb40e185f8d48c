import { isAnyOf } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { getDinnerTotal } from "#core/prices";
import { pick } from "#core/records";
import {
  diningReservationFailure,
  diningReservationSuccessOffship,
  diningReservationSuccessOnship,
} from "#state/actions/dining";
import {
  shorexReservationFailure,
  shorexReservationSuccessOffship,
  shorexReservationSuccessOnship,
} from "#state/actions/excursions";
import { makeReservationPending } from "#state/actions/tickets";
import { selectShorexPendingReservation } from "#state/selectors/app";
import { selectLastReservationPrice } from "#state/selectors/cruise";
import { logAnalyticsEvent } from "../analyticsService";
import { ANALYTICS_EVENTS, ANALYTICS_PARAMS } from "../analyticsVocabulary";
import { adobeTrackFormError, adobeTrackFormSubmitSuccess } from "../dataLayerEvents";
import { createReportingEpic, type ReportContext } from "./createReportingEpic";

const { CURRENCY, ERROR_MESSAGE, FEATURE_STATE, HTTP_SECOND_STATUS, HTTP_STATUS } = ANALYTICS_PARAMS;
const { MDC_KEY, QUANTITY, TIME, TRANSACTION_ID, TYPE, VALUE } = ANALYTICS_PARAMS;

type Fields = Record<string, unknown>;

function reportReservationFailure(
  current: ReportContext,
  type: string,
  formName: string,
  error: unknown,
  form: Fields = {},
) {
  const { featureState, pageName, context, featureFlags } = current;
  const { message, status, data } = (error ?? {}) as Partial<ApiError>;
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE_FAILURE, {
    [ERROR_MESSAGE]: message,
    [FEATURE_STATE]: featureState,
    [HTTP_STATUS]: status,
    [HTTP_SECOND_STATUS]: data?.secondaryStatusCode,
    [MDC_KEY]: data?.mdcKey,
    [TYPE]: type,
  });
  const extra = { ...form, errorStatus: status, errorSecondaryStatus: data?.secondaryStatusCode, mdcKey: data?.mdcKey };
  adobeTrackFormError(formName, "api-error", message, pageName, extra, context, featureFlags);
}

/** `purchase` is for the analytics service, `form` for the data layer. */
function reportPurchase(current: ReportContext, purchase: Fields, formName: string, formType: string, form: Fields) {
  const { featureState, pageName, context, featureFlags } = current;
  const parameters = { [CURRENCY]: "USD", [FEATURE_STATE]: featureState, ...purchase };
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE, parameters);
  adobeTrackFormSubmitSuccess(formName, formType, pageName, form, context, featureFlags);
}

/** A table is asked for, and its answer will come as a ticket. */
function reportDiningRequest({ state, pageName, context, featureFlags }: ReportContext) {
  const { form = FORM_NAMES.RESERVE_DINING, ...request } = state.app.dining.lastReservationSubmission ?? {};
  const fields = { ...pick(request, "restaurantCode", "restaurantKey"), reservationID: null };
  adobeTrackFormSubmitSuccess(form, "dining-reservation", pageName, fields, context, featureFlags);
}

export const diningReservationAnalyticsEpic = createReportingEpic(
  "diningReservationAnalyticsEpic",
  isAnyOf(
    diningReservationFailure,
    diningReservationSuccessOffship,
    diningReservationSuccessOnship,
    makeReservationPending,
  ),
  (action, current) => {
    const { RESERVE_DINING_FAILURE, RESERVE_DINING_SUCCESS } = ANALYTICS_EVENTS;
    if (makeReservationPending.match(action)) {
      if (action.reservationTicket.type === SCHEDULE_FILTERS.DINING) reportDiningRequest(current);
      return;
    }
    const { restaurantCode } = action;
    const restaurantKey = "restaurantKey" in action ? action.restaurantKey : undefined;
    if (diningReservationFailure.match(action)) {
      const form = { restaurantCode, restaurantKey };
      reportReservationFailure(current, RESERVE_DINING_FAILURE, FORM_NAMES.RESERVE_DINING, action.error, form);
      return;
    }
    const { reservationID, mealPeriod, selectedGuests } = action;
    const guests = selectedGuests?.length ?? 0;
    const price = selectLastReservationPrice(current.state);
    const purchase = {
      [QUANTITY]: selectedGuests?.length,
      [TIME]: mealPeriod,
      [TRANSACTION_ID]: reservationID,
      [TYPE]: RESERVE_DINING_SUCCESS,
      [VALUE]: price === null ? null : getDinnerTotal(price, guests),
    };
    const form = { reservationID, restaurantCode, restaurantKey, selectedGuests: guests, mealPeriod };
    reportPurchase(current, purchase, FORM_NAMES.RESERVE_DINING, "dining-reservation", form);
  },
);

/** A departure time may be a message ("to be announced"). */
const toTimeText = (time: unknown) => (time as { defaultMessage?: string } | null | undefined)?.defaultMessage ?? time;

export const shorexReservationAnalyticsEpic = createReportingEpic(
  "shorexReservationAnalyticsEpic",
  isAnyOf(shorexReservationFailure, shorexReservationSuccessOffship, shorexReservationSuccessOnship),
  (action, current) => {
    const { RESERVE_SHOREX_FAILURE, RESERVE_SHOREX_SUCCESS } = ANALYTICS_EVENTS;
    if (shorexReservationFailure.match(action)) {
      reportReservationFailure(current, RESERVE_SHOREX_FAILURE, FORM_NAMES.BOOK_NOW, action.error);
      return;
    }
    const { departureID } = action;
    const reservationID = "reservationID" in action ? action.reservationID : undefined;
    const { selectedGuests, departureTime, totalPrice } = selectShorexPendingReservation(current.state) ?? {};
    const guests = selectedGuests?.length ?? 0;
    const purchase = {
      [QUANTITY]: selectedGuests?.length,
      [TIME]: toTimeText(departureTime),
      [TRANSACTION_ID]: departureID,
      [TYPE]: RESERVE_SHOREX_SUCCESS,
      [VALUE]: totalPrice,
    };
    const form = { departureID, reservationID, selectedGuests: guests, totalPrice };
    reportPurchase(current, purchase, FORM_NAMES.BOOK_NOW, "shorex-reservation", form);
  },
);
