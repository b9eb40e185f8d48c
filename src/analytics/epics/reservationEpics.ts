import { isAnyOf } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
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
import { selectShorexPendingReservation } from "#state/selectors/app";
import { selectLastReservationPrice } from "#state/selectors/cruise";
import { logAnalyticsEvent } from "../analyticsService";
import { ANALYTICS_EVENTS, ANALYTICS_PARAMS } from "../analyticsVocabulary";
import { adobeTrackFormError, adobeTrackFormSubmitSuccess } from "../dataLayerEvents";
import { type Current, reportingEpic } from "./reportingEpic";

interface Failure {
  type: string;
  formName: string;
  error: unknown;
}

function reportFailure({ featureState, pageName, context, featureFlags }: Current, { type, formName, error }: Failure) {
  const { message, status, data } = (error ?? {}) as Partial<ApiError>;
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE_FAILURE, {
    [ANALYTICS_PARAMS.ERROR_MESSAGE]: message,
    [ANALYTICS_PARAMS.FEATURE_STATE]: featureState,
    [ANALYTICS_PARAMS.HTTP_STATUS]: status,
    [ANALYTICS_PARAMS.HTTP_SECOND_STATUS]: data?.secondaryStatusCode,
    [ANALYTICS_PARAMS.MDC_KEY]: data?.mdcKey,
    [ANALYTICS_PARAMS.TYPE]: type,
  });
  const extra = { errorStatus: status, errorSecondaryStatus: data?.secondaryStatusCode, mdcKey: data?.mdcKey };
  adobeTrackFormError(formName, "api-error", message, pageName, extra, context, featureFlags);
}

interface Purchase {
  type: string;
  quantity?: number;
  time: unknown;
  transactionId: unknown;
  value: unknown;
  formName: string;
  formType: string;
  /** What the data layer hears besides the number of guests. */
  extra: Record<string, unknown>;
}

function reportPurchase({ featureState, pageName, context, featureFlags }: Current, purchase: Purchase) {
  const { type, quantity, time, transactionId, value, formName, formType, extra } = purchase;
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE, {
    [ANALYTICS_PARAMS.CURRENCY]: "USD",
    [ANALYTICS_PARAMS.FEATURE_STATE]: featureState,
    [ANALYTICS_PARAMS.QUANTITY]: quantity,
    [ANALYTICS_PARAMS.TIME]: time,
    [ANALYTICS_PARAMS.TRANSACTION_ID]: transactionId,
    [ANALYTICS_PARAMS.TYPE]: type,
    [ANALYTICS_PARAMS.VALUE]: value,
  });
  const form = { ...extra, selectedGuests: quantity ?? 0 };
  adobeTrackFormSubmitSuccess(formName, formType, pageName, form, context, featureFlags);
}

const DINING_FORM = FORM_NAMES.RESERVE_DINING;
const SHOREX_FORM = FORM_NAMES.BOOK_NOW;

export const diningReservationAnalyticsEpic = reportingEpic(
  "diningReservationAnalyticsEpic",
  isAnyOf(diningReservationFailure, diningReservationSuccessOffship, diningReservationSuccessOnship),
  (action, current) => {
    if (diningReservationFailure.match(action)) {
      const type = ANALYTICS_EVENTS.RESERVE_DINING_FAILURE;
      reportFailure(current, { type, formName: DINING_FORM, error: action.error });
      return;
    }
    const { reservationID, restaurantCode, mealPeriod, selectedGuests } = action;
    const price = selectLastReservationPrice(current.state);
    reportPurchase(current, {
      type: ANALYTICS_EVENTS.RESERVE_DINING_SUCCESS,
      quantity: selectedGuests?.length,
      time: mealPeriod,
      transactionId: reservationID,
      value: price === null ? null : price * (selectedGuests?.length ?? 0),
      formName: DINING_FORM,
      formType: "dining-reservation",
      extra: { reservationID, restaurantCode, mealPeriod },
    });
  },
);

/** A departure time may be a message ("to be announced"). */
const asTimeText = (time: unknown) => (time as { defaultMessage?: string } | null | undefined)?.defaultMessage ?? time;

export const shorexReservationAnalyticsEpic = reportingEpic(
  "shorexReservationAnalyticsEpic",
  isAnyOf(shorexReservationFailure, shorexReservationSuccessOffship, shorexReservationSuccessOnship),
  (action, current) => {
    if (shorexReservationFailure.match(action)) {
      const type = ANALYTICS_EVENTS.RESERVE_SHOREX_FAILURE;
      reportFailure(current, { type, formName: SHOREX_FORM, error: action.error });
      return;
    }
    const { departureID } = action;
    const { selectedGuests, departureTime, totalPrice } = selectShorexPendingReservation(current.state) ?? {};
    const reservationID = "reservationID" in action ? action.reservationID : undefined;
    reportPurchase(current, {
      type: ANALYTICS_EVENTS.RESERVE_SHOREX_SUCCESS,
      quantity: selectedGuests?.length,
      time: asTimeText(departureTime),
      transactionId: departureID,
      value: totalPrice,
      formName: SHOREX_FORM,
      formType: "shorex-reservation",
      extra: { departureID, reservationID, totalPrice },
    });
  },
);
