import { at, fromCompactDay, laterDay } from "./days";
import { eventsOn, type ShipEvent, type Show, showsOn } from "./events";
import { departuresOf, type TourDeparture } from "./excursions";
import { findBooking } from "./people";
import { restaurant } from "./restaurants";
import { treatment } from "./spa";
import { sailingDays, voyageDay } from "./voyages";
import { perWorld, type World } from "./World";

/** Something that guests have booked or saved. */
export interface ScheduleEntry {
  type: "EVENT" | "DINING" | "DINING_EVENT" | "SHOREX" | "SPA" | "GIFT" | "TOUR_EVENT" | "XDINING" | "XDINING_EVENT";
  day: string;
  /** Whose schedule it stands in. */
  guests: string[];
  /** What the guest service answers for it. */
  data: Record<string, unknown> & { id?: string };
}

let lastNumber = 40_000;

export function newNumber() {
  lastNumber += 1;
  return String(lastNumber);
}

/** The guest's copy stays as it was saved, while the event may change. */
export const savedEvent = (guest: string, event: ShipEvent, saved: Partial<ShipEvent> = {}): ScheduleEntry => {
  const { title, description, location, deck, startTime } = { ...event, ...saved };
  return {
    type: "EVENT",
    day: event.startTime.slice(0, 10),
    guests: [guest],
    data: {
      id: newNumber(),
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

export const excursionEntry = (departure: TourDeparture, booked: string[], waiting: string[] = []): ScheduleEntry => {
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
      guestItemId: booked.map((guest) => `${guest}:${newNumber()}`),
      url: "",
    },
  };
};

export const dinnerEntry = (key: string, day: string, time: string, guests: string[]): ScheduleEntry => {
  const { name, secondaryFlowId, meals } = restaurant(key);
  return {
    type: "DINING",
    day,
    guests,
    data: {
      id: newNumber(),
      name,
      displayName: name,
      date: at(day, "00:00"),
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

export const showEntry = (show: Show, guests: string[], seats: string[]): ScheduleEntry => {
  const startTime = show.startDateTime.replace(/^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/, "$1-$2-$3T$4:$5:$6");
  return {
    type: "XDINING_EVENT",
    day: fromCompactDay(show.startDateTime),
    guests,
    data: {
      id: newNumber(),
      users: guests,
      title: show.eventName,
      location: show.venueName,
      startTime,
      event: { id: show.eventId, startTime },
      inventoryIds: seats,
    },
  };
};

export const spaEntry = (id: string, day: string, serviceTime: string, guest: string): ScheduleEntry => {
  const { title, minutes, description } = treatment(id);
  return {
    type: "SPA",
    day,
    guests: [guest],
    data: {
      serviceId: newNumber(),
      name: title,
      serviceDate: day,
      serviceTime,
      duration: minutes,
      description,
      bookedUsers: [guest],
    },
  };
};

const guestsOf = (bookingNumber: string) => findBooking(bookingNumber)?.party.map(({ id }) => id) ?? [];

/** On board: always something today, and something on most other days. */
function sailingParty(world: World): ScheduleEntry[] {
  const family = guestsOf("QPT401");
  const [orvan = "", maris = ""] = family;
  const { first, last } = sailingDays(world, "current");
  const today = laterDay(world.today, first);
  const dayOf = (day: number) => voyageDay(world, "current", day);
  const departures = departuresOf(world, "current");
  const tour = departures.find(({ date, time }) => date >= today && time > "12:00") ?? departures[0];
  const fullTour = departures.find(({ waiting }) => waiting);
  const events = eventsOn(today);
  const saved = (time: string, change: Partial<ShipEvent> = {}, copy: Partial<ShipEvent> = {}) =>
    events
      .filter(({ startTime }) => startTime === at(today, time))
      .map((event) => savedEvent(orvan, { ...event, ...change }, copy));
  const show = showsOn(today).at(-1);
  return [
    ...(tour ? [excursionEntry(tour, family)] : []),
    ...(fullTour ? [excursionEntry(fullTour, [], [maris])] : []),
    dinnerEntry("KELVO", today, "19:00", family),
    dinnerEntry("MAIN", dayOf(4) === today ? last : dayOf(4), "18:30", family),
    ...(show ? [showEntry(show, family, ["C12", "C13", "C14", "C15"])] : []),
    spaEntry("8101", dayOf(6), "10:15", orvan),
    {
      type: "DINING_EVENT",
      day: dayOf(6),
      guests: family,
      data: {
        id: newNumber(),
        name: "Chef's Table",
        serviceDate: dayOf(6),
        time: "19:30",
        mealPeriod: "DINNER",
        guests: family,
        guestItemId: family,
        guestNames: ["Orvan Tessaly", "Maris Tessaly"],
        hostName: "Chef Idalia Brenn",
        totalGuests: family.length,
      },
    },
    {
      type: "GIFT",
      day: dayOf(4),
      guests: family,
      data: {
        name: "Sparkling wine and strawberries",
        serviceDate: dayOf(4),
        guestItemId: [`${orvan}:${newNumber()}`],
        deliveryLocation: "Suite 7042",
        desc: "Happy anniversary from everybody at home!",
        giftIsSurprise: false,
      },
    },
    ...saved("17:00"),
    // Moved since it was saved, and called off.
    ...saved("16:00", {}, { deck: "4", location: "Screening Room" }),
    ...saved("15:30", { active: false }),
  ];
}

/** Before the voyage: what is booked already, and the way to the ship. */
function comingParty(world: World): ScheduleEntry[] {
  const family = guestsOf("QPC402");
  const [lisenne = ""] = family;
  const tour = departuresOf(world, "next").find(({ tour: { nbrTour } }) => nbrTour === "KTN103");
  const dayOf = (day: number) => voyageDay(world, "next", day);
  const landDay = dayOf(0);
  return [
    ...(tour ? [excursionEntry(tour, family)] : []),
    ...family.map((guest) => spaEntry("8102", dayOf(2), "14:00", guest)),
    {
      type: "TOUR_EVENT",
      day: landDay,
      guests: family,
      data: {
        date: landDay,
        portCode: "ANC",
        tourEvents: [
          {
            type: "FLIGHT",
            name: "Flight",
            description: "Anchorage to Seattle",
            flightDate: landDay,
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
      day: dayOf(1),
      guests: [lisenne],
      data: {
        name: "Flowers in the suite",
        serviceDate: dayOf(1),
        guestItemId: [`${lisenne}:${newNumber()}`],
        deliveryLocation: "Suite 8116",
        desc: "Welcome back!",
        giftIsSurprise: true,
      },
    },
  ];
}

export const scheduleOf = perWorld((world) => [...sailingParty(world), ...comingParty(world)]);

export function removeEntry(world: World, isMeant: (entry: ScheduleEntry) => boolean) {
  const entries = scheduleOf(world);
  const index = entries.findIndex(isMeant);
  return index < 0 ? undefined : entries.splice(index, 1)[0];
}

/** An entry keeps what was saved; the event in it, and when an excursion leaves, are as the ship has them now. */
function asOfNow(world: World, data: ScheduleEntry["data"]) {
  const moved = world.events[String(data.idTourDprt)] as { time?: string } | undefined;
  if (moved?.time) return { ...data, timeDprt: moved.time };
  const event = data.event as { id: string } | undefined;
  return event ? { ...data, event: { ...event, ...world.events[event.id] } } : data;
}

/** The days of a guest, or of several, each with its entries by type, as the guest service answers them. */
export function scheduleDays(world: World, guest: string | readonly string[] | undefined, only?: string) {
  const wanted = [guest].flat();
  const own = scheduleOf(world).filter(
    ({ guests, day }) => guests.some((id) => wanted.includes(id)) && (only ?? day) === day,
  );
  return [...new Set(own.map(({ day }) => day))].sort().map((date) => {
    const entries = own.filter(({ day }) => day === date);
    const types = [...new Set(entries.map(({ type }) => type))];
    return {
      date,
      schedule: types.map((type) => ({
        type,
        data: entries.filter((entry) => entry.type === type).map(({ data }) => asOfNow(world, data)),
      })),
    };
  });
}

/** The guests who go. */
export const bookedOn = (world: World, { id }: TourDeparture) =>
  scheduleOf(world)
    .filter(({ type, data }) => type === "SHOREX" && data.idTourDprt === String(id))
    .flatMap(({ data }) => data.bookedUsers as string[]);
