/*
 * Answers tour searches and books guests onto departures. Searches group departures by tour and
 * work out the places left from the capacity and the schedule. A booking first goes through a map
 * of earlier answers, then through the checks on party, guests, time and space, and only then to
 * reserve, which gets callbacks for the schedule entry and the charge. The schedule is shared
 * state: what one booking adds there counts in the place count and the clash checks of the next.
 */
import { badRequest, conflict, notFound } from "../frame/refusal";
import type { Call, Service, SignedInCall } from "../frame/Service";
import { at, fromCompactDay } from "../world/days";
import { areTooClose, departuresOf, startOf, type TourDeparture } from "../world/excursions";
import { isAdult, personById } from "../world/people";
import { bookedOn, excursionEntry, newNumber, scheduleDays, scheduleOf } from "../world/schedule";
import { charge } from "../world/statement";
import { reserve } from "../world/tickets";
import { perWorld, shipTime, type World } from "../world/World";
import { bookingFor, ownBooking } from "./access";

/**
 * Bookings in the schedule come on top of the places already taken: 20 places with 15 taken and 3
 * booked leave 2. The floor of 0 keeps an overfull departure from giving a negative count.
 */
const placesLeft = (world: World, departure: TourDeparture) =>
  Math.max(0, departure.places - departure.taken - bookedOn(world, departure).length);

const asDeparture = (world: World, departure: TourDeparture, isBeforeVoyage: boolean) => {
  const { id, tour, date, time, port, places, waiting = 0 } = departure;
  const { adultPrice, childPrice, promoPrice, surcharge } = tour;
  // Worked out once, so that countForSale and okToBook agree. okToBook also needs a start strictly
  // later than the ship's time, the same limit that book enforces.
  const countForSale = placesLeft(world, departure);
  return {
    idTourDprt: id,
    // Before the voyage no promotion counts here: the cart has its own.
    ...(isBeforeVoyage && { idBlockMgmt: id, adultPromoPriceAvailable: false, childPromoPriceAvailable: false }),
    ...(!isBeforeVoyage &&
      promoPrice && {
        adultPromoPrice: promoPrice,
        adultPromoPriceAvailable: true,
        adultPriceAppliedPromoCode: "EARLY",
        childPromoPriceAvailable: false,
      }),
    dateDprt: date,
    timeDprt: time,
    nbrDuration: tour.hours,
    meetingPoint: tour.meetingPoint,
    okToBook: countForSale > 0 && startOf(departure) > shipTime(world),
    countForSale,
    paxWaitlisted: waiting,
    maxPaxAllowed: places,
    minPaxNeeded: 2,
    adultPrice,
    childPrice,
    surchargeWeightLimit: surcharge?.above ?? 0,
    weightSurchargeAmount: surcharge ? String(surcharge.amount) : "",
    weightSurchargeType: surcharge ? "AMOUNT" : "",
    portCode: tour.portCode,
    portDescription: port,
  };
};

/** The tours of these departures, each with all of its own. */
function asTours(world: World, departures: readonly TourDeparture[], isBeforeVoyage = false) {
  // The set tells tours apart by object identity and keeps the order in which they first appear,
  // so departures land in one group only if they share the same tour object.
  const tours = new Set(departures.map(({ tour }) => tour));
  // Each group has at least one departure, because the tours come from the departures themselves.
  // limitedAvailability needs every departure to have at most 8 places: 6 and 8 qualify, 6 and 9
  // do not. idTour is what follows the first three characters of nbrTour, as a number.
  return Array.from(tours, (tour) => ({ tour, own: departures.filter((departure) => departure.tour === tour) })).map(
    ({ tour, own }) => ({
      nbrTour: tour.nbrTour,
      idTour: Number(tour.nbrTour.slice(3)),
      nameExcursion: tour.name,
      description: tour.description,
      codeActivityLevel: tour.activityLevel,
      location: own[0]?.port,
      maxWeightAllowed: tour.heaviest ?? 0,
      limitedAvailability: own.every(({ places }) => places <= 8),
      multiPaxUse: !!tour.isPartyPrice,
      codeDeptAcct: "SHOREX",
      ...Object.fromEntries(tour.sellingPoints.map((point, index) => [`topSellingPoint${index + 1}`, point])),
      pricingImpactors: {
        eligibleForDiscount: !tour.donation,
        priceIsPerEquipment: !!tour.isPartyPrice,
        priceIsWeightDependent: !!tour.surcharge,
        surchargeWeightLimit: tour.surcharge?.above ?? 0,
        surchargeAmount: tour.surcharge?.amount ?? 0,
        unescoName: tour.donation?.name ?? "",
        unescoDonationAmount: tour.donation?.amount ?? 0,
      },
      excursionDepartures: own.map((departure) => asDeparture(world, departure, isBeforeVoyage)),
    }),
  );
}

/**
 * Covers both sailings, so lookups by id and clash checks reach across from one voyage to the
 * next.
 */
const allDepartures = (world: World) => [...departuresOf(world, "current"), ...departuresOf(world, "next")];

function findDeparture({ world, params }: Call) {
  const found = allDepartures(world).find(({ id }) => String(id) === params.departureID);
  if (!found) throw notFound("Departure");
  return found;
}

/**
 * Throws at the first rule that the guest breaks and returns nothing otherwise. It changes no
 * state, so book can run it for the whole group before anything is written.
 */
function checkGuest(world: World, departure: TourDeparture, guest: string, weight: unknown) {
  if (bookedOn(world, departure).includes(guest)) throw conflict("11201", "Booked already");
  // The negated comparison also refuses a weight that is no number: undefined becomes NaN, and NaN
  // <= 120 is false. A plain "greater than" test would let it pass.
  if (departure.tour.heaviest && !(Number(weight) <= departure.tour.heaviest)) throw conflict("10100", "Too heavy");
  // The departure itself cannot cause a hit here, because a guest already booked on it was refused
  // above.
  if (allDepartures(world).some((other) => areTooClose(departure, other) && bookedOn(world, other).includes(guest))) {
    throw conflict("11200", "Too close to another excursion");
  }
}

function book(call: SignedInCall) {
  const { world, params, body } = call;
  const { party } = bookingFor(call, params.principal);
  const departure = findDeparture(call);
  const guests = body.guests as { userId?: unknown; weight?: unknown }[];
  // The cast above checks nothing at run time, so this test has to come before guests is mapped.
  if (!Array.isArray(guests) || !guests.length) throw badRequest("guests is missing");
  const going = guests.map(({ userId }) => String(userId));
  if (!going.every((id) => party.some((person) => person.id === id))) throw badRequest("No such guest");
  for (const { userId, weight } of guests) checkGuest(world, departure, String(userId), weight);
  if (startOf(departure) <= shipTime(world)) throw conflict("11300", "It has left");
  // The group goes together or not at all: with 2 places left, a request for 3 guests is refused.
  if (placesLeft(world, departure) < going.length) throw conflict("11100", "No space left");

  const { tour, date, time } = departure;
  const buyer = personById(params.principal);
  // The discount applies to the base price alone; donation and surcharge are added afterwards. A
  // price of 100 with 10 percent off and a surcharge of 20 gives 90 + 20 = 110.
  const priceFor = (id: string, weight: unknown) => {
    // The percentage is the buyer's and holds for each guest in the request. A tour with a
    // promotion or a donation sets it to 0.
    const percentage = tour.promoPrice || tour.donation ? 0 : (buyer?.shorexDiscountPercentage ?? 0);
    // A weight equal to the limit still costs nothing extra; only one above it does.
    const extra = tour.surcharge && Number(weight) > tour.surcharge.above ? tour.surcharge.amount : 0;
    const price = isAdult(world, personById(id)) ? (tour.promoPrice ?? tour.adultPrice) : tour.childPrice;
    return price * (1 - percentage / 100) + (tour.donation?.amount ?? 0) + extra;
  };
  return reserve(world, {
    type: "EXCURSIONS",
    request: { transactionId: body.transactionId },
    userList: going,
    path: `/excursions/v1.0.0/user/${params.principal}/tour/${departure.id}`,
    refusalCode: "11100",
    // One schedule entry names the whole group, and one charge on the buyer's account carries the
    // sum of the guests' prices.
    book: () => {
      scheduleOf(world).push(excursionEntry(departure, going));
      const debit = guests.reduce((sum, { userId, weight }) => sum + priceFor(String(userId), weight), 0);
      charge(world, buyer, tour.name, debit);
      return { lastTransactionId: newNumber() };
    },
    daySchedule: () => scheduleDays(world, params.principal, at(date, time).slice(0, 10))[0],
  });
}

const answersOf = perWorld(() => new Map<unknown, unknown>());

/** A request that comes twice is told by its transaction, and gets the same answer. */
function bookOnce(call: SignedInCall) {
  const answers = answersOf(call.world);
  // A call without a transaction id is its own key, so two separate calls of that kind never share
  // an answer.
  const request = call.body.transactionId ?? call;
  // The answer is stored only after book returns. A refusal that book throws leaves no entry, so
  // the same transaction can be tried again.
  if (!answers.has(request)) answers.set(request, book(call));
  return answers.get(request);
}

/** The desk for tours ashore. What is bought before the voyage goes through the shop. */
export const excursions: Service = {
  open: {
    "GET /excursions/v1.0.0/tour": ({ world, query }) => {
      // serviceDate goes before both ends and so narrows the range to one day. Otherwise fromDate
      // and toDate bound it, and both days are included.
      const from = fromCompactDay(query.serviceDate ?? query.fromDate ?? "");
      const to = fromCompactDay(query.serviceDate ?? query.toDate ?? "");
      return asTours(
        world,
        allDepartures(world).filter(({ date }) => from <= date && date <= to),
      );
    },
    "GET /excursions/v1.0.0/departure/:departureID": (call) => {
      const { tour, date } = findDeparture(call);
      // The departure in the path only supplies the tour and the day; the answer holds all
      // departures of that tour on that day. They share one tour, so there is just one group to
      // take.
      const own = allDepartures(call.world).filter((other) => other.tour === tour && other.date === date);
      return asTours(call.world, own)[0];
    },
  },
  signedIn: {
    "GET /excursions/v1.0.0/tour/companyCode/QMR/booking/:bookingNumber": (call) => {
      const { sailing } = ownBooking(call, call.params.bookingNumber);
      // Without a serviceDate, day is undefined and the filter below keeps the whole sailing.
      const day = call.query.serviceDate && fromCompactDay(call.query.serviceDate);
      const departures = departuresOf(call.world, sailing).filter(({ date }) => !day || date === day);
      if (!departures.length) throw notFound("Excursion");
      return asTours(call.world, departures, true);
    },
    "POST /excursions/v1.0.0/user/:principal/tour/:departureID": bookOnce,
  },
};
