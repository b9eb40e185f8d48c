import type { CrewGuestExcursions } from "#state/RootState";
import type { ExcursionItem, ScheduleDay } from "#state/types/account";

type Excursion = CrewGuestExcursions["excursions"][number];

const toGuestExcursion = (
  { name, dateDprt, timeDprt, idTourDprt }: ExcursionItem,
  type: Excursion["type"],
): Excursion => ({
  name,
  dateDprt,
  timeDprt,
  idTourDprt,
  type,
});

/** Returns the booked and waitlisted excursions of each guest in the schedule. */
export function guestExcursions(days: readonly ScheduleDay[]): CrewGuestExcursions[] {
  const guests = new Map<string, CrewGuestExcursions>();
  const addExcursion = (userID: string, excursion: Excursion) => {
    const guest = guests.get(userID) ?? { userID, waiting: 0, booked: 0, excursions: [] };
    guests.set(userID, {
      ...guest,
      [excursion.type]: guest[excursion.type] + 1,
      excursions: [...guest.excursions, excursion],
    });
  };
  for (const { schedule = [] } of days) {
    for (const departure of schedule.find(({ type }) => type === "SHOREX")?.data ?? []) {
      for (const id of departure.waitingUsers ?? []) addExcursion(id, toGuestExcursion(departure, "waiting"));
      for (const id of departure.bookedUsers ?? []) addExcursion(id, toGuestExcursion(departure, "booked"));
    }
  }
  return [...guests.values()];
}
