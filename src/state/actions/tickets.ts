import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";
import type { ReservationTicket } from "../shapes/account";

const ticketField = ({ reservationTicket }: { reservationTicket: ReservationTicket }) => ({ reservationTicket });

/** The server took a reservation and answers it later. */
export const makeReservationPending = plainCreator(ACTION_TYPES.MAKE_RESERVATION_PENDING, ticketField);
export const checkPendingReservation = plainCreator(ACTION_TYPES.CHECK_PENDING_RESERVATION, ticketField);
