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
import { createReportingEpic, on, type ReportContext } from "./createReportingEpic";

const { CURRENCY, ERROR_MESSAGE, FEATURE_STATE, HTTP_SECOND_STATUS, HTTP_STATUS } = ANALYTICS_PARAMS;
const { MDC_KEY, QUANTITY, TIME, TRANSACTION_ID, TYPE, VALUE } = ANALYTICS_PARAMS;

type Fields = Record<string, unknown>;

export const diningReservationAnalyticsEpic = createReportingEpic(
  "diningReservationAnalyticsEpic",
  on(makeReservationPending.match, ({ reservationTicket }, reportContext) => {
    if (reservationTicket.type === SCHEDULE_FILTERS.DINING) reportDiningRequest(reportContext);
  }),
  on(diningReservationFailure.match, ({ error, restaurantCode, restaurantKey }, reportContext) =>
    reportFailure(reportContext, {
      eventType: ANALYTICS_EVENTS.RESERVE_DINING_FAILURE,
      formName: FORM_NAMES.RESERVE_DINING,
      error,
      formFields: { restaurantCode, restaurantKey },
    }),
  ),
  on(isAnyOf(diningReservationSuccessOffship, diningReservationSuccessOnship), (action, reportContext) => {
    const { restaurantCode, reservationID, mealPeriod, selectedGuests } = action;
    const restaurantKey = "restaurantKey" in action ? action.restaurantKey : undefined;
    const guestCount = selectedGuests?.length ?? 0;
    const price = selectLastReservationPrice(reportContext.state);
    reportPurchase(reportContext, {
      formName: FORM_NAMES.RESERVE_DINING,
      formType: "dining-reservation",
      eventParameters: {
        [QUANTITY]: selectedGuests?.length,
        [TIME]: mealPeriod,
        [TRANSACTION_ID]: reservationID,
        [TYPE]: ANALYTICS_EVENTS.RESERVE_DINING_SUCCESS,
        [VALUE]: price === null ? null : getDinnerTotal(price, guestCount),
      },
      formFields: { reservationID, restaurantCode, restaurantKey, selectedGuests: guestCount, mealPeriod },
    });
  }),
);

export const shorexReservationAnalyticsEpic = createReportingEpic(
  "shorexReservationAnalyticsEpic",
  on(shorexReservationFailure.match, ({ error }, reportContext) =>
    reportFailure(reportContext, {
      eventType: ANALYTICS_EVENTS.RESERVE_SHOREX_FAILURE,
      formName: FORM_NAMES.BOOK_NOW,
      error,
    }),
  ),
  on(isAnyOf(shorexReservationSuccessOffship, shorexReservationSuccessOnship), (action, reportContext) => {
    const { departureID } = action;
    const reservationID = "reservationID" in action ? action.reservationID : undefined;
    const { selectedGuests, departureTime, totalPrice } = selectShorexPendingReservation(reportContext.state) ?? {};
    reportPurchase(reportContext, {
      formName: FORM_NAMES.BOOK_NOW,
      formType: "shorex-reservation",
      eventParameters: {
        [QUANTITY]: selectedGuests?.length,
        [TIME]: getDepartureTimeText(departureTime),
        [TRANSACTION_ID]: departureID,
        [TYPE]: ANALYTICS_EVENTS.RESERVE_SHOREX_SUCCESS,
        [VALUE]: totalPrice,
      },
      formFields: { departureID, reservationID, selectedGuests: selectedGuests?.length ?? 0, totalPrice },
    });
  }),
);

/** Reports a table request to analytics before the ship has confirmed it. */
function reportDiningRequest({ state, pageName, context, featureFlags }: ReportContext) {
  const { form = FORM_NAMES.RESERVE_DINING, ...request } = state.app.dining.lastReservationSubmission ?? {};
  const fields = { ...pick(request, "restaurantCode", "restaurantKey"), reservationID: null };
  adobeTrackFormSubmitSuccess(form, "dining-reservation", pageName, fields, context, featureFlags);
}

interface ReservationFailure {
  eventType: string;
  formName: string;
  error: unknown;
  formFields?: Fields;
}

function reportFailure(
  { featureState, pageName, context, featureFlags }: ReportContext,
  { eventType, formName, error, formFields }: ReservationFailure,
) {
  const { message, status, data } = (error ?? {}) as Partial<ApiError>;
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE_FAILURE, {
    [ERROR_MESSAGE]: message,
    [FEATURE_STATE]: featureState,
    [HTTP_STATUS]: status,
    [HTTP_SECOND_STATUS]: data?.secondaryStatusCode,
    [MDC_KEY]: data?.mdcKey,
    [TYPE]: eventType,
  });
  const errorFields = { errorStatus: status, errorSecondaryStatus: data?.secondaryStatusCode, mdcKey: data?.mdcKey };
  const extra = { ...formFields, ...errorFields };
  adobeTrackFormError(formName, "api-error", message, pageName, extra, context, featureFlags);
}

interface ReservationPurchase {
  formName: string;
  formType: string;
  /** Parameters of the purchase event for the analytics service. */
  eventParameters: Fields;
  /** Form details for the analytics data layer. */
  formFields: Fields;
}

function reportPurchase(
  { featureState, pageName, context, featureFlags }: ReportContext,
  { formName, formType, eventParameters, formFields }: ReservationPurchase,
) {
  const parameters = { [CURRENCY]: "USD", [FEATURE_STATE]: featureState, ...eventParameters };
  logAnalyticsEvent(ANALYTICS_EVENTS.ECOMMERCE_PURCHASE, parameters);
  adobeTrackFormSubmitSuccess(formName, formType, pageName, formFields, context, featureFlags);
}

/**
 * Returns a departure time as a string. Some departures have a `MessageDescriptor` instead, e.g. "to be announced".
 */
const getDepartureTimeText = (time: unknown) =>
  (time as { defaultMessage?: string } | null | undefined)?.defaultMessage ?? time;
