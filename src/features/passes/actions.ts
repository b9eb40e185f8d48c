import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { Force } from "#state/actions/Force";
import { plainCreator, withError } from "#state/plainCreator";
import type { BoardingPass, DigitalKeycard, Statement } from "#state/shapes/account";
import type { ShorexTicket } from "#state/shapes/excursions";

export const getBoardingPassSuccess = plainCreator(
  ACTION_TYPES.GET_BOARDING_PASS_SUCCESS,
  (boardingPass?: BoardingPass[]) => ({ boardingPass }),
);
export const getBoardingPassFailure = plainCreator(ACTION_TYPES.GET_BOARDING_PASS_FAILURE, withError);

export const loadInvoice = createAction<Force>("account/loadInvoice");
export const loadPastInvoice = createAction(
  "account/loadPastInvoice",
  (bookingId: string, tollardId: string, force = true) => ({ payload: { bookingId, tollardId, force } }),
);
export const updateInvoice = plainCreator(ACTION_TYPES.UPDATE_INVOICE, (statement: Statement) => ({ statement }));
export const clearInvoice = plainCreator(ACTION_TYPES.CLEAR_INVOICE);
export const statementError = plainCreator(ACTION_TYPES.STATEMENT_ERROR, withError);
export const getStatementPdfAction = createAction<{ bookingNumber: string; tollardId: string }>(
  "statement/getStatementPdf",
);

export const fetchDigitalKeycard = createAction("fetchDigitalKeycard");
export const fetchDigitalKeycardSuccess = createAction<DigitalKeycard>("digitalKeycard/fetchDigitalKeycardSuccess");

export const getShorexTicketSuccess = createAction<ShorexTicket[]>("shorex/shorexTicket/getShorexTicketSuccess");

export const fetchStatementMessageAction = createAction<Force>("cms/fetchStatementMessage");
