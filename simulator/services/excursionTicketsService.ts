/*
 * Builds tickets from two sources: the departures of the guest's sailing give the tour details,
 * and the schedule tells who is booked. A departure that nobody in the party has booked drops out
 * through the empty array that flatMap flattens away.
 */
import type { Service } from "../http/Service";
import { SHIP } from "../world/brand";
import { toClockTime, toCompactDay, toMinutesOfDay } from "../world/days";
import { AT_YOUR_LEISURE, getDepartures } from "../world/excursions";
import { getKeyCardCode } from "../world/people";
import { getSchedule } from "../world/schedule";
import { requireGuestBooking } from "./access";

/** Returns a ticket for each excursion that someone in the party has booked. */
export const excursionTicketsService: Service = {
  signedIn: {
    "GET /excursions/v1.0.0/user/:principal/tickets": (call) => {
      const { sailing, party } = requireGuestBooking(call, call.params.principal);
      const schedule = getSchedule(call.world);
      return getDepartures(call.world, sailing).flatMap(({ id, tour, port, date, time }) => {
        // The schedule holds the departure id as text, so the id is converted before the
        // comparison. Without an entry the booked list is empty and no ticket results.
        const entry = schedule.find(({ type, data }) => type === "SHOREX" && data.idTourDprt === String(id));
        const booked = entry?.data.bookedUsers ?? [];
        const guests = party.filter((person) => booked.includes(person.id));
        if (!guests.length) return [];
        // Guests meet 15 minutes before departure, so 09:30 gives 09:15. The leisure marker is no
        // clock time and must skip the arithmetic.
        const meetingTime = time === AT_YOUR_LEISURE ? time : toClockTime(toMinutesOfDay(time) - 15);
        return {
          idTourDprt: String(id),
          tourName: tour.name,
          portName: port,
          departDateString: toCompactDay(date),
          departTimeString: time.replace(":", ""),
          departDate: date,
          meetingTimeString: meetingTime.replace(":", ""),
          meetingPoint: tour.meetingPoint,
          duration: tour.hours,
          notes: entry?.data.notes,
          shipName: SHIP.name,
          countGuests: guests.length,
          guests: guests.map((person) => ({
            firstName: person.firstName,
            lastName: person.lastName,
            cabin: person.cabin,
            resBoardCC: getKeyCardCode(person),
          })),
        };
      });
    },
  },
};
