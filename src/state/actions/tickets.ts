import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { ReservationTicket } from "../types/account";

const toTicketPayload = ({ reservationTicket }: { reservationTicket: ReservationTicket }) => ({ reservationTicket });

/** Dispatched when the server has accepted a reservation request and will confirm or reject it later. */
export const makeReservationPending = createFlatAction(ACTION_TYPES.MAKE_RESERVATION_PENDING, toTicketPayload);
export const checkPendingReservation = createFlatAction(ACTION_TYPES.CHECK_PENDING_RESERVATION, toTicketPayload);
