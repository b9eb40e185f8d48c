import type { Service } from "../frame/Service";
import { SHIP } from "../world/brand";
import { clockOf, compactDay, minutesOf } from "../world/days";
import { AT_YOUR_LEISURE, departuresOf } from "../world/excursions";
import { cardCode } from "../world/people";
import { scheduleOf } from "../world/schedule";
import { bookingFor } from "./access";

/** One for each departure on which somebody of the party has a place. */
export const excursionTickets: Service = {
  signedIn: {
    "GET /excursions/v1.0.0/user/:principal/tickets": (call) => {
      const { sailing, party } = bookingFor(call, call.params.principal);
      const schedule = scheduleOf(call.world);
      return departuresOf(call.world, sailing).flatMap(({ id, tour, port, date, time }) => {
        const entry = schedule.find(({ type, data }) => type === "SHOREX" && data.idTourDprt === String(id));
        const booked = (entry?.data.bookedUsers ?? []) as string[];
        const guests = party.filter((person) => booked.includes(person.id));
        if (!guests.length) return [];
        const meetingTime = time === AT_YOUR_LEISURE ? time : clockOf(minutesOf(time) - 15);
        return {
          idTourDprt: String(id),
          tourName: tour.name,
          portName: port,
          departDateString: compactDay(date),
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
            resBoardCC: cardCode(person),
          })),
        };
      });
    },
  },
};
