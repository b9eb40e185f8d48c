import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { BoardingPass, DigitalKeycard, Statement } from "#state/types/account";
import type { ShorexTicket } from "#state/types/excursions";

export const getBoardingPassSuccess = createFlatAction(
  ACTION_TYPES.GET_BOARDING_PASS_SUCCESS,
  (boardingPass?: BoardingPass[]) => ({ boardingPass }),
);
export const getBoardingPassFailure = createFlatAction(ACTION_TYPES.GET_BOARDING_PASS_FAILURE, toErrorPayload);

export const loadInvoice = createAction<ForceOption>("account/loadInvoice");
export const loadPastInvoice = createAction(
  "account/loadPastInvoice",
  (bookingId: string, tollardId: string, force = true) => ({ payload: { bookingId, tollardId, force } }),
);
export const updateInvoice = createFlatAction(ACTION_TYPES.UPDATE_INVOICE, (statement: Statement) => ({ statement }));
export const clearInvoice = createFlatAction(ACTION_TYPES.CLEAR_INVOICE);
export const statementError = createFlatAction(ACTION_TYPES.STATEMENT_ERROR, toErrorPayload);
export const getStatementPdfAction = createAction<{ bookingNumber: string; tollardId: string }>(
  "statement/getStatementPdf",
);

export const fetchDigitalKeycard = createAction("fetchDigitalKeycard");
export const fetchDigitalKeycardSuccess = createAction<DigitalKeycard>("digitalKeycard/fetchDigitalKeycardSuccess");

export const getShorexTicketSuccess = createAction<ShorexTicket[]>("shorex/shorexTicket/getShorexTicketSuccess");

export const fetchStatementMessageAction = createAction<ForceOption>("cms/fetchStatementMessage");
