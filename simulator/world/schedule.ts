/*
 * Keeps the list of everything that guests have booked or saved, and returns it by day in the
 * guest service's format. The create functions turn a departure, dinner, show, treatment or event
 * into a ScheduleEntry, and getSchedule fills a world's list with sample entries for two families.
 * Bookings and removals work on that one list. Readers go through getScheduleDays, which merges
 * the ship's latest changes from world.events into copies, so the stored entries stay as the guest
 * saved them.
 */
import { fromCompactDay, getLaterDay, toDateTime } from "./days";
import { getEventsOn, getShowsOn, type ShipEvent, type Show } from "./events";
import { getDepartures, type TourDeparture } from "./excursions";
import { findBooking } from "./people";
import { getRestaurant } from "./restaurants";
import { getTreatment } from "./spa";
import { getSailingDates, getVoyageDate } from "./voyages";
import { memoizePerWorld, type World } from "./World";

/** Schedule entry for something that guests have booked or saved. */
export interface ScheduleEntry {
  type: "EVENT" | "DINING" | "DINING_EVENT" | "SHOREX" | "SPA" | "GIFT" | "TOUR_EVENT" | "XDINING" | "XDINING_EVENT";
  /**
   * In YYYY-MM-DD form, so that sorting the text sorts the days.
   */
  day: string;
  /** Ids of the guests who see the entry in their schedule. */
  guests: string[];
  /** The entry in the guest service's format. */
  data: {
    id?: string;
    /** The event that the guest has saved, or the show. */
    event?: { id: string; startTime?: string };
    /** Id of an excursion's departure. */
    idTourDprt?: string;
    /**
     * Guests with a place. Those on the waiting list are in the entry's guests but not here, and
     * getBookedGuests relies on that.
     */
    bookedUsers?: string[];
    guestItemId?: string[];
    /**
     * Each type of entry has its own further fields. The compiler doesn't check them against the
     * type, and their values need narrowing before use.
     */
    [field: string]: unknown;
  };
}

/**
 * Shared by all worlds and all kinds of entries, so an id depends on what was created before it.
 * The first one is 40001.
 */
let lastId = 40_000;

export function createId() {
  lastId += 1;
  return String(lastId);
}

/** Creates an entry for a saved event. The entry keeps its own copy of the event's data, which may change later. */
export const createEventEntry = (guest: string, event: ShipEvent, saved: Partial<ShipEvent> = {}): ScheduleEntry => {
  // Values in saved win over the event's own, so the copy can differ from the event, which is
  // stored unchanged next to it. With a saved deck of "4", the entry shows deck 4 while data.event
  // keeps the real deck.
  const { title, description, location, deck, startTime } = { ...event, ...saved };
  return {
    type: "EVENT",
    day: event.startTime.slice(0, 10),
    guests: [guest],
    data: {
      id: createId(),
      event,
      title,
      description,
      location,
      deck,
      startTime,
      endTime: event.endTime,
      created: startTime,
      expiration: event.endTime,
      url: "",
      users: [guest],
    },
  };
};

/**
 * Booked and waiting guests both see the entry, but only booked ones get a ticket id. With nobody
 * booked and one guest waiting, the entry has 0 tickets, 1 on the waiting list and an empty
 * guestItemId.
 */
export const createExcursionEntry = (
  departure: TourDeparture,
  booked: string[],
  waiting: string[] = [],
): ScheduleEntry => {
  const { id, tour, date, time } = departure;
  return {
    type: "SHOREX",
    day: date,
    guests: [...booked, ...waiting],
    data: {
      idTourDprt: String(id),
      nbrTour: tour.nbrTour,
      name: tour.name,
      dateDprt: date,
      timeDprt: time,
      duration: tour.hours,
      meetingPoint: tour.meetingPoint,
      description: tour.description,
      notes: "Please be at the meeting point 15 minutes early.",
      recommendedClothes: "Layers, a rain jacket and closed shoes",
      bookedUsers: booked,
      waitingUsers: waiting,
      numberOfTicketsBooked: booked.length,
      numberOfTicketsWaitlisted: waiting.length,
      guestItemId: booked.map((guest) => `${guest}:${createId()}`),
      url: "",
    },
  };
};

/**
 * Throws an error if the key is unknown. The guests array is stored twice without copying, as
 * guests and as passengers, so changing one in place changes the other.
 */
export const createDinnerEntry = (key: string, day: string, time: string, guests: string[]): ScheduleEntry => {
  const { name, secondaryFlowId, meals } = getRestaurant(key);
  return {
    type: "DINING",
    day,
    guests,
    data: {
      id: createId(),
      name,
      displayName: name,
      date: toDateTime(day, "00:00"),
      time,
      mealPeriod: (meals.filter(({ opens }) => opens <= time).at(-1)?.meal ?? "dinner").toUpperCase(),
      restaurantKey: key,
      secondaryFlowId,
      brendockId: key,
      passengers: guests,
      guestItemId: [],
      totalGuests: guests.length,
      deliveryLocation: "",
      status: "CONFIRMED",
    },
  };
};

export const createShowEntry = (show: Show, guests: string[], seats: string[]): ScheduleEntry => {
  // Turns 14 digits into a date and time: 20300704210000 becomes 2030-07-04T21:00:00. Text of any
  // other shape stays as it is.
  const startTime = show.startDateTime.replace(/^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/, "$1-$2-$3T$4:$5:$6");
  return {
    type: "XDINING_EVENT",
    day: fromCompactDay(show.startDateTime),
    guests,
    data: {
      id: createId(),
      users: guests,
      title: show.eventName,
      location: show.venueName,
      startTime,
      event: { id: show.eventId, startTime },
      inventoryIds: seats,
    },
  };
};

/**
 * Made for a single guest, so a treatment for several guests needs one entry each. Its id is in
 * serviceId, not in id as for dinners.
 */
export const createSpaEntry = (id: string, day: string, serviceTime: string, guest: string): ScheduleEntry => {
  const { title, minutes, description } = getTreatment(id);
  return {
    type: "SPA",
    day,
    guests: [guest],
    data: {
      serviceId: createId(),
      name: title,
      serviceDate: day,
      serviceTime,
      duration: minutes,
      description,
      bookedUsers: [guest],
    },
  };
};

const getGuestIds = (bookingNumber: string) => findBooking(bookingNumber)?.party.map(({ id }) => id) ?? [];

/** Creates the schedule for the guests on board. It has entries for today and most other days. */
function createOnboardEntries(world: World): ScheduleEntry[] {
  // The same array goes into several entries below. Replace an entry's guests rather than changing
  // the array in place, or the other entries change too.
  const familyIds = getGuestIds("QPT401");
  const [orvan = "", maris = ""] = familyIds;
  const { first, last } = getSailingDates(world, "current");
  // Before the voyage starts, its first day stands in for today, so that the entries fall within
  // the voyage.
  const today = getLaterDay(world.today, first);
  const getDateOfDay = (day: number) => getVoyageDate(world, "current", day);
  const departures = getDepartures(world, "current");
  // Prefers a departure from today on that leaves after 12:00; one at exactly 12:00 doesn't count.
  // Otherwise it takes the first departure, and with none at all the entry is left out.
  const tour = departures.find(({ date, time }) => date >= today && time > "12:00") ?? departures[0];
  const soldOutTour = departures.find(({ waiting }) => waiting);
  const events = getEventsOn(today);
  // Returns an entry for each event that starts at the given time today, or none. The first
  // override changes the event itself, the second only the guest's copy of it.
  const saved = (time: string, change: Partial<ShipEvent> = {}, copy: Partial<ShipEvent> = {}) =>
    events
      .filter(({ startTime }) => startTime === toDateTime(today, time))
      .map((event) => createEventEntry(orvan, { ...event, ...change }, copy));
  const show = getShowsOn(today).at(-1);
  // Entries of a day are shown in this order, as they aren't sorted by time later. The MAIN dinner
  // is on day 4, but moves to the last day if day 4 is today, when the family already dines at
  // KELVO.
  return [
    ...(tour ? [createExcursionEntry(tour, familyIds)] : []),
    ...(soldOutTour ? [createExcursionEntry(soldOutTour, [], [maris])] : []),
    createDinnerEntry("KELVO", today, "19:00", familyIds),
    createDinnerEntry("MAIN", getDateOfDay(4) === today ? last : getDateOfDay(4), "18:30", familyIds),
    ...(show ? [createShowEntry(show, familyIds, ["C12", "C13", "C14", "C15"])] : []),
    createSpaEntry("8101", getDateOfDay(6), "10:15", orvan),
    {
      type: "DINING_EVENT",
      day: getDateOfDay(6),
      guests: familyIds,
      data: {
        id: createId(),
        name: "Chef's Table",
        serviceDate: getDateOfDay(6),
        time: "19:30",
        mealPeriod: "DINNER",
        guests: familyIds,
        guestItemId: familyIds,
        guestNames: ["Orvan Tessaly", "Maris Tessaly"],
        hostName: "Chef Idalia Brenn",
        totalGuests: familyIds.length,
      },
    },
    {
      type: "GIFT",
      day: getDateOfDay(4),
      guests: familyIds,
      data: {
        name: "Sparkling wine and strawberries",
        serviceDate: getDateOfDay(4),
        guestItemId: [`${orvan}:${createId()}`],
        deliveryLocation: "Suite 7042",
        desc: "Happy anniversary from everybody at home!",
        giftIsSurprise: false,
      },
    },
    ...saved("17:00"),
    // These events have changed since the guest saved them: one has moved, and the other was cancelled.
    ...saved("16:00", {}, { deck: "4", location: "Screening Room" }),
    ...saved("15:30", { active: false }),
  ];
}

/** Creates the schedule for guests before their voyage, with their first bookings and the journey to the ship. */
function createPreCruiseEntries(world: World): ScheduleEntry[] {
  const familyIds = getGuestIds("QPC402");
  const [lisenne = ""] = familyIds;
  // If the "next" voyage has no such tour, the schedule simply lacks the excursion.
  const tour = getDepartures(world, "next").find(({ tour: { nbrTour } }) => nbrTour === "KTN103");
  const getDateOfDay = (day: number) => getVoyageDate(world, "next", day);
  const landTourDay = getDateOfDay(0);
  return [
    ...(tour ? [createExcursionEntry(tour, familyIds)] : []),
    ...familyIds.map((guest) => createSpaEntry("8102", getDateOfDay(2), "14:00", guest)),
    {
      type: "TOUR_EVENT",
      day: landTourDay,
      guests: familyIds,
      data: {
        date: landTourDay,
        portCode: "ANC",
        tourEvents: [
          {
            type: "FLIGHT",
            name: "Flight",
            description: "Anchorage to Seattle",
            flightDate: landTourDay,
            flightDepartureTime: "9:40 AM",
            flightArrivalTime: "2:10 PM",
            flightCarrierName: "Norrland Air",
            flightNumber: "218",
            flightAirlineReservation: "K7TQ2M",
          },
          { type: "TRANSFER", name: "Transfer", description: "Bus from the airport to the hotel" },
          { type: "HOTEL", name: "Hotel", description: "Hotel Old Depot, one night" },
        ],
      },
    },
    {
      type: "GIFT",
      day: getDateOfDay(1),
      guests: [lisenne],
      data: {
        name: "Flowers in the suite",
        serviceDate: getDateOfDay(1),
        guestItemId: [`${lisenne}:${createId()}`],
        deliveryLocation: "Suite 8116",
        desc: "Welcome back!",
        giftIsSurprise: true,
      },
    },
  ];
}

/**
 * Later calls for a world must get the same array, since removeScheduleEntry changes it in place.
 * A fresh list on each call would bring removed entries back.
 */
export const getSchedule = memoizePerWorld((world) => [
  ...createOnboardEntries(world),
  ...createPreCruiseEntries(world),
]);

/**
 * Removes only the first match, and removes it for all of its guests. Returns the removed entry,
 * or undefined if there is none.
 */
export function removeScheduleEntry(world: World, isMatch: (entry: ScheduleEntry) => boolean) {
  const entries = getSchedule(world);
  const index = entries.findIndex(isMatch);
  // The check for a negative index is needed because splice(-1, 1) would remove the last entry.
  return index < 0 ? undefined : entries.splice(index, 1)[0];
}

/** Updates an entry with the ship's current data: the time of an excursion, or the event that the guest has saved. */
function applyEventChanges(world: World, data: ScheduleEntry["data"]) {
  // world.events holds changes to both departures and events, by id. A new departure time replaces
  // only timeDprt.
  const excursionChange = world.events[data.idTourDprt ?? ""] as { time?: string } | undefined;
  if (excursionChange?.time) return { ...data, timeDprt: excursionChange.time };
  const { event } = data;
  // The ship's values come last and so win, but only inside event. The title, place and time next
  // to it remain the guest's copy, so the two can be compared.
  return event ? { ...data, event: { ...event, ...world.events[event.id] } } : data;
}

/** Returns the schedule of one or more guests by day and type, in the guest service's format. */
export function getScheduleDays(world: World, guest: string | readonly string[] | undefined) {
  // Makes a list from a single id or an array of ids. An undefined guest matches no entry, which
  // gives an empty schedule.
  const guestIds = [guest].flat();
  // An entry that several of the requested guests share is returned once.
  const guestEntries = getSchedule(world).filter(({ guests }) => guests.some((id) => guestIds.includes(id)));
  return [...new Set(guestEntries.map(({ day }) => day))].sort().map((date) => {
    const entries = guestEntries.filter(({ day }) => day === date);
    // Types appear in the order of their first entry that day.
    const types = [...new Set(entries.map(({ type }) => type))];
    return {
      date,
      schedule: types.map((type) => ({
        type,
        data: entries.filter((entry) => entry.type === type).map(({ data }) => applyEventChanges(world, data)),
      })),
    };
  });
}

/**
 * Returns undefined, not an empty day, if the guest has nothing on that date.
 */
export const getScheduleDay = (world: World, guest: string | undefined, date: string) =>
  getScheduleDays(world, guest).find((day) => day.date === date);

/** Returns the ids of the guests who are booked on a departure. */
export const getBookedGuests = (world: World, { id }: TourDeparture) =>
  getSchedule(world)
    .filter(({ type, data }) => type === "SHOREX" && data.idTourDprt === String(id))
    .flatMap(({ data }) => data.bookedUsers ?? []);
