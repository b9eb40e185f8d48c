import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { diningReservationFailure, diningReservationSuccessOffship } from "../actions/dining";
import { eventReservationFailure, eventReservationSuccess } from "../actions/events";
import { shorexReservationFailure, shorexReservationSuccessOffship } from "../actions/excursions";
import { makeReservationPending } from "../actions/tickets";
import type { ReservationTicket } from "../types/account";

const isReservationResultAction = isAnyOf(
  diningReservationSuccessOffship,
  diningReservationFailure,
  shorexReservationSuccessOffship,
  shorexReservationFailure,
  eventReservationSuccess,
  eventReservationFailure,
);

/** Reservation requests that the ship hasn't confirmed or rejected yet. */
export const reservationTicketsReducer = createReducer<ReservationTicket[]>([], (builder) => {
  builder
    .addCase(makeReservationPending, (tickets, { reservationTicket }) =>
      tickets.some(({ id }) => id === reservationTicket.id) ? tickets : [...tickets, reservationTicket],
    )
    .addMatcher(isReservationResultAction, (tickets, { ticketId }) => {
      const isOpen = ({ id }: ReservationTicket) => id !== ticketId;
      return tickets.every(isOpen) ? tickets : tickets.filter(isOpen);
    });
});
