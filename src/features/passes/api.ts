import { logApp } from "#core/loggers";
import { FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileHeaders, shipJsonHeaders } from "#net/headers";
import { getBoardingPassAction } from "#state/actions/account";
import { getShorexTicket } from "#state/actions/excursions";
import { selectPrincipal } from "#state/selectors/account";
import type { BoardingPass, Statement } from "#state/types/account";
import type { ShorexTicket } from "#state/types/excursions";
import {
  getBoardingPassFailure,
  getBoardingPassSuccess,
  getShorexTicketSuccess,
  getStatementPdfAction,
  loadInvoice,
  loadPastInvoice,
  statementError,
  updateInvoice,
} from "./actions";
import { selectInvoice, selectMyCruiseToken } from "./selectors";
import { selectCanLoadPastStatement } from "./statement/selectCanLoadPastStatement";
import { shareStatementPdf } from "./statement/shareStatementPdf";

/** Allows one request per path every 5 seconds. After a failure, the guest can retry right away. */
const shortThrottlePerPath = { throttleUrlTime: TIME_CONSTANTS.FIVE_SECONDS_MS };

/** Loads the boarding passes of a booking, one for each guest. */
const getBoardingPass = createApiEpic({
  name: "getBoardingPass",
  triggeringActions: [getBoardingPassAction],
  apiPath: ({ bookingID = "", countryCode }) =>
    fillPath("/checkin/v1.0.0/boardingPass/companyCode/:companyCode/booking/:bookingID/country/:countryCode", {
      companyCode: FLEET_CODE,
      bookingID: bookingID.trim().toUpperCase(),
      countryCode: (countryCode || "US").trim().toUpperCase(),
    }),
  apiOptions: { headers: mobileHeaders },
  options: { throttle: shortThrottlePerPath },
  successActionCreator: (passes: BoardingPass[]) => {
    const timeUpdated = Date.now();
    return getBoardingPassSuccess(Array.isArray(passes) ? passes.map((pass) => ({ ...pass, timeUpdated })) : passes);
  },
  failureActionCreator: (error) => getBoardingPassFailure(error),
});

const getShorexTickets = createApiEpic({
  name: "getShorexTickets",
  triggeringActions: [getShorexTicket],
  apiPath: (_action, state) =>
    fillPath("/excursions/v1.0.0/user/:principal/tickets", { principal: selectPrincipal(state) }),
  options: { filter: (_action, state) => !!selectPrincipal(state), throttle: shortThrottlePerPath },
  successActionCreator: (tickets: ShorexTicket[]) => getShorexTicketSuccess(tickets),
});

/**
 * Loads the guest's onboard statement. Past statements are stored in the same place, so the two requests cancel each
 * other.
 */
const getUserStatement = createApiEpic({
  name: "getUserStatement",
  type: "postJson",
  triggeringActions: [loadInvoice],
  cancellingActions: [loadPastInvoice],
  apiPath: (_action, state) => fillPath("/guest/v1.0.0/user/:principal/invoice", { principal: selectPrincipal(state) }),
  apiOptions: { headers: shipJsonHeaders },
  options: {
    acceptsNoContent: false,
    triggeredBy: "app",
    throttle: { throttleUrlTime: true },
    delayWhen: (_action, state) => !!selectPrincipal(state),
  },
  successActionCreator: (statement: Statement) => updateInvoice(statement),
  // If a reload fails, keep the previous statement.
  failureActionCreator: (error, state) => (selectInvoice(state)?.invoice ? null : statementError(error)),
});

/** Loads the statement for a past voyage, which is only available in the cloud. */
const getPastUserStatement = createApiEpic({
  name: "getPastUserStatement",
  triggeringActions: [loadPastInvoice],
  cancellingActions: [loadInvoice],
  apiPath: ({ payload: { bookingId, tollardId } }) =>
    fillPath("/guest/v1.0.0/fms/finalStatement/:bookingId/:tollardId", { bookingId, tollardId }),
  apiOptions: { headers: shipJsonHeaders },
  options: {
    throttle: { throttleUrlTime: true },
    filter: (_action, state) => selectCanLoadPastStatement(state),
  },
  successActionCreator: (statement: Statement) => {
    logApp("getPastUserStatement SUCCESS", statement);
    return updateInvoice(statement);
  },
  failureActionCreator: (error) => {
    logApp("getPastUserStatement FAILURE", error);
    return statementError(error);
  },
});

const getStatementPdf = createApiEpic({
  name: "getStatementPdf",
  type: "postJsonAemNew",
  triggeringActions: [getStatementPdfAction],
  apiPath: `/checkin/v1.0.0/companyCode/${FLEET_CODE}/onboard/statement`,
  apiOptions: ({ payload }, state) => ({
    headers: {
      ...shipJsonHeaders,
      Authorization: `Bearer ${selectMyCruiseToken(state)}`,
      brand: FLEET_CODE,
      clientid: "WEB",
    },
    body: payload,
  }),
  // This request only loads data. Treat it like a GET request so that the guest can immediately download the PDF again.
  options: { triggeredBy: "app", throttle: { time: 0 } },
  successActionCreator: (pdf: Blob | undefined) => {
    void shareStatementPdf(pdf);
    return null;
  },
  failureActionCreator: (error) => {
    logApp("getStatementPdf ERROR", error);
    return statementError(error);
  },
});

export const calls = [getBoardingPass, getShorexTickets, getUserStatement, getPastUserStatement, getStatementPdf];
