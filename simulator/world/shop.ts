import { conflict, Refusal } from "../frame/refusal";
import { at, daysBetween } from "./days";
import { areTooClose, departuresOf, type TourDeparture } from "./excursions";
import { ageOf, type Booking, findBooking, isAdult, type Person, personById } from "./people";
import { restaurant } from "./restaurants";
import { bookedOn, dinnerEntry, excursionEntry, newNumber, scheduleOf, spaEntry } from "./schedule";
import { SPA, treatment } from "./spa";
import { checkSpaTime, spaTimePrice, takeSpaTime } from "./spaTimes";
import { findTableBlock, seatsLeft, tableBlockId } from "./tables";
import { VOYAGES } from "./voyages";
import { perWorld, shipDay, type World } from "./World";

/** Something that a guest puts into the cart or buys, as the app names it. */
export interface Wish {
  type: "EXCURSION" | "EXCURSION_CUTOFF" | "DINING" | "SPA";
  guestId: string | number;
  itemId?: string | number;
  blockId?: string | number;
  priceCode?: "A" | "C";
  weight?: string | null;
  treatmentId?: string | number;
  serviceDate?: string;
  quantity?: number;
  restaurantCode?: string;
  promos?: { guestId: string | number; promoCode: string }[];
  /** What the guest was told, where the app says so. */
  price?: number;
}

interface CartItem extends Wish {
  id: string;
}

/** Before the voyage something lies there already: an excursion that a package helps to pay, and a dinner. */
function firstCart(world: World): CartItem[] {
  const [guestId = ""] = findBooking("QPC402")?.party.map(({ id }) => id) ?? [];
  const whales = departuresOf(world, "next").find(({ tour: { nbrTour } }) => nbrTour === "JNU201");
  return [
    { id: newNumber(), type: "EXCURSION", guestId, itemId: 201, blockId: whales?.id, priceCode: "A", weight: null },
    {
      id: newNumber(),
      type: "DINING",
      guestId,
      itemId: 6,
      blockId: tableBlockId(restaurant("BRENVALE"), 6, "19:00"),
      quantity: 2,
      restaurantCode: "BRENVALE",
    },
  ];
}

const cartsOf = perWorld((world) => new Map([["QPC402", firstCart(world)]]));

export function cartItems(world: World, { bookingNumber }: Pick<Booking, "bookingNumber">): CartItem[] {
  const carts = cartsOf(world);
  const items = carts.get(bookingNumber) ?? [];
  carts.set(bookingNumber, items);
  return items;
}

/** Dollars that each adult's package gives for excursions, and the code of the free dinners. */
const SHOREX_CREDIT = 100;
const SHOREX_CODE = "SHORE100";
const DINING_CODE = "DINE2";

const guestOf = ({ guestId }: Wish) => {
  const person = personById(String(guestId));
  if (!person) throw new Refusal(400, "SHOP-4014", "No such guest");
  return person;
};

const isExcursion = ({ type }: Wish) => type === "EXCURSION" || type === "EXCURSION_CUTOFF";

const departureOf = (world: World, { blockId }: Wish): TourDeparture => {
  const found = departuresOf(world, "next").find(({ id }) => id === Number(blockId));
  if (!found) throw new Refusal(400, "SHOP-4014", "No such excursion");
  return found;
};

const tableOf = (world: World, { blockId }: Wish) => {
  const found = findTableBlock(world, blockId);
  if (!found) throw new Refusal(400, "SHOP-4014", "No such table");
  return found;
};

const treatmentOf = ({ treatmentId }: Wish) => {
  const id = String(treatmentId);
  const category = SPA.find(({ treatments }) => treatments.some((candidate) => candidate.id === id));
  if (!category) throw new Refusal(400, "SHOP-4014", "No such treatment");
  return { category, ...treatment(id) };
};

const treatmentPrice = (world: World, wish: Wish) => spaTimePrice(world, wish.itemId) ?? treatmentOf(wish).price;

/** When something takes place, by the ship's clock. */
function serviceDateOf(world: World, wish: Wish): string {
  if (isExcursion(wish)) {
    const { date, time } = departureOf(world, wish);
    return at(date, time);
  }
  return wish.type === "DINING" ? tableOf(world, wish).serviceDate : `${wish.serviceDate}:00`.slice(0, 19);
}

const excursionPrice = (world: World, wish: Wish) => {
  const { tour } = departureOf(world, wish);
  return isAdult(world, guestOf(wish)) ? tour.adultPrice : tour.childPrice;
};

const sameThing = (world: World, one: Wish, other: Wish) =>
  isExcursion(one) === isExcursion(other) &&
  String(one.guestId) === String(other.guestId) &&
  serviceDateOf(world, one) === serviceDateOf(world, other);

/** Whoever goes on an excursion at the same time already, bought or in the cart, can't go on another. */
function checkWish(world: World, wish: Wish, others: readonly Wish[]) {
  const person = guestOf(wish);
  if (wish.price !== undefined && isExcursion(wish) && wish.price !== excursionPrice(world, wish)) {
    throw conflict("SHOP-4014", "The price has changed. Please look at the excursion again.");
  }
  const when = serviceDateOf(world, wish);
  if (when.slice(0, 10) <= shipDay(world)) throw conflict("SHOP-4019", "It is too late to book this here.");
  if (others.some((other) => sameThing(world, wish, other)))
    throw conflict("SHOP-4009", "This is in your cart already.");
  if (wish.type === "DINING") {
    const { restaurant, date, time } = tableOf(world, wish);
    if ((wish.quantity ?? 1) > seatsLeft(world, restaurant, date, time)) {
      throw conflict("SHOP-4005", "Sorry, there are not so many seats left.");
    }
  }
  if (wish.type === "SPA") checkSpaTime(world, wish.itemId);
  if (isExcursion(wish)) {
    const departure = departureOf(world, wish);
    const going = [...others, wish].filter((other) => isExcursion(other) && Number(other.blockId) === departure.id);
    const isBusy = departuresOf(world, "next").some(
      (other) =>
        (other.id === departure.id || areTooClose(departure, other)) && bookedOn(world, other).includes(person.id),
    );
    if (isBusy) throw conflict("SHOP-4004", "One of the guests has booked another excursion for this time.");
    if (departure.taken + going.length > departure.places)
      throw conflict("SHOP-4005", "Sorry, this excursion has just been sold out.");
  }
}

/** All or nothing. */
export function addToCart(world: World, booking: Booking, wishes: readonly Wish[]) {
  const items = cartItems(world, booking);
  for (const [index, wish] of wishes.entries()) checkWish(world, wish, [...items, ...wishes.slice(0, index)]);
  items.push(...wishes.map((wish) => ({ ...wish, id: newNumber() })));
}

/** How the app lists what lies in the cart. */
export const itemList = (items: readonly CartItem[]) =>
  items.map((item) => ({
    type: isExcursion(item) ? "EXCURSION" : item.type,
    id: item.id,
    guestId: Number(item.guestId),
    itemId: Number(item.itemId),
    valid: true,
    ...(item.blockId !== undefined && { blockId: Number(item.blockId) }),
    ...(item.type === "DINING" && {
      restaurantCode: item.restaurantCode,
      quantity: item.quantity,
      promos: item.promos ?? [],
    }),
  }));

const guestInfo = (world: World, { bookingNumber }: Booking, person: Person) => ({
  id: Number(person.id),
  firstName: person.firstName,
  lastName: person.lastName,
  titleCode: person.title,
  genderCode: person.gender,
  age: ageOf(world, person),
  ageCode: isAdult(world, person) ? "A" : "C",
  bookingNumber,
  companyCode: "QMR",
  partyNumber: 1,
  productCode: "QMR",
  sailDate: Date.parse(world.sailings.next),
  shipCode: "QP",
  voyageId: VOYAGES.next.voyageId,
  duration: 7,
  tourStartDate: Date.parse(world.sailings.next),
});

/** The dearest excursion of each adult takes the dollars of the package. */
function creditsUsed(world: World, items: readonly CartItem[]) {
  const used = new Map<string, number>();
  const byPrice = items
    .filter((item) => isExcursion(item) && isAdult(world, guestOf(item)))
    .sort((one, other) => excursionPrice(world, other) - excursionPrice(world, one));
  const guests = new Set<string>();
  for (const item of byPrice) {
    const guest = String(item.guestId);
    if (guests.has(guest)) continue;
    guests.add(guest);
    used.set(item.id, Math.min(SHOREX_CREDIT, excursionPrice(world, item)));
  }
  return used;
}

const freeCovers = ({ promos = [], quantity = 1 }: Wish) => Math.min(promos.length, quantity);

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** The cart with today's prices. */
export function cartOf(world: World, booking: Booking) {
  const items = cartItems(world, booking);
  const credits = creditsUsed(world, items);
  const common = (item: CartItem) => ({
    cartItemId: item.id,
    serviceDate: serviceDateOf(world, item),
    currencyCode: "USD",
    valid: true,
    guestInfo: guestInfo(world, booking, guestOf(item)),
  });
  const excursion = (item: CartItem) => {
    const { id, tour, port } = departureOf(world, item);
    const credit = credits.get(item.id) ?? 0;
    return {
      ...common(item),
      name: tour.name,
      idTour: Number(item.itemId),
      idBlockMgmt: id,
      portCode: tour.portCode,
      portName: port,
      priceCode: item.priceCode ?? "A",
      adultPrice: tour.adultPrice,
      childPrice: tour.childPrice,
      adultPromoPrice: tour.adultPrice - credit,
      childPromoPrice: tour.childPrice,
      adultPromoPriceAvailable: credit > 0,
      childPromoPriceAvailable: false,
      codeRevenueCenter: "SHOREX",
      statusCode: "C",
      recommendedChoiceId: "",
      groupExcursion: false,
      timeExempt: false,
      unescoTour: false,
      unescoDiscoveryTour: false,
      unescoDonationAmount: 0,
      weightSurchargeFlag: !!tour.surcharge,
      wheelchairAccessible: tour.activityLevel === 1,
    };
  };
  const dinners = items
    .filter(({ type }) => type === "DINING")
    .map((item) => {
      const { id, restaurant, price } = tableOf(world, item);
      return {
        ...common(item),
        name: restaurant.name,
        restaurantId: Number(restaurant.secondaryFlowId),
        restaurantCode: restaurant.key,
        restaurantKey: restaurant.key,
        diningId: Number(item.itemId),
        diningBlockId: id,
        mealPeriod: "DINNER",
        price,
        quantity: item.quantity ?? 1,
        complimentaryQuantity: freeCovers(item),
        alaCarte: price === 0,
      };
    });
  const treatments = items
    .filter(({ type }) => type === "SPA")
    .map((item) => {
      const { id, category, title, description, minutes } = treatmentOf(item);
      return {
        ...common(item),
        name: title,
        idSpa: Number(item.itemId),
        treatmentId: Number(id),
        category: category.title,
        description,
        duration: minutes,
        price: treatmentPrice(world, item),
      };
    });

  const shorexOff = sum([...credits.values()]);
  const diningOff = sum(dinners.map(({ price, complimentaryQuantity }) => price * complimentaryQuantity));
  const full = sum([
    ...items.filter(isExcursion).map((item) => excursionPrice(world, item)),
    ...dinners.map(({ price, quantity }) => price * quantity),
    ...treatments.map(({ price }) => price),
  ]);
  const promo = (promoCode: string, promoName: string, amountOff: number) =>
    amountOff ? [{ promoCode, promoName, amountOff, totalPossibleAmountOff: amountOff }] : [];
  return {
    id: `C-${booking.bookingNumber}`,
    userBookingNumber: booking.bookingNumber,
    guestExcursionItems: items.filter(({ type }) => type === "EXCURSION").map(excursion),
    guestExcursionCutoffItems: items.filter(({ type }) => type === "EXCURSION_CUTOFF").map(excursion),
    guestDiningItems: dinners,
    guestSpaItems: treatments,
    shxPromosUsed: promo(SHOREX_CODE, "Shore excursion credit", shorexOff),
    diningPromosUsed: promo(DINING_CODE, "Complimentary dining", diningOff),
    nonMorrickTotal: full - shorexOff - diningOff,
    nonMorrickTotalCurrency: "USD",
    morrickTotal: 0,
    morrickTotalCurrency: "USD",
  };
}

/** What was bought stands in the guests' schedule; an excursion in one entry for all who go. */
function book(world: World, wishes: readonly Wish[]) {
  const schedule = scheduleOf(world);
  const late = wishes.filter(isExcursion);
  for (const blockId of new Set(late.map((wish) => Number(wish.blockId)))) {
    const going = late.filter((wish) => Number(wish.blockId) === blockId);
    schedule.push(
      excursionEntry(
        departureOf(world, { ...going[0], blockId } as Wish),
        going.map(({ guestId }) => String(guestId)),
      ),
    );
  }
  for (const wish of wishes) {
    const guest = String(wish.guestId);
    if (wish.type === "DINING") {
      const { restaurant, date, time } = tableOf(world, wish);
      const entry = dinnerEntry(restaurant.key, date, time, [guest]);
      schedule.push({ ...entry, data: { ...entry.data, totalGuests: wish.quantity ?? 1 } });
    }
    if (wish.type === "SPA") {
      takeSpaTime(world, wish.itemId);
      const [date = "", time = ""] = serviceDateOf(world, wish).split("T");
      schedule.push(spaEntry(treatmentOf(wish).id, date, time.slice(0, 5), guest));
    }
  }
}

function priceOf(world: World, wish: Wish) {
  if (isExcursion(wish)) return excursionPrice(world, wish);
  return wish.type === "DINING" ? tableOf(world, wish).price * (wish.quantity ?? 1) : treatmentPrice(world, wish);
}

/** Buys without the cart. Only what can be had is paid. */
export function buy(world: World, wishes: readonly Wish[], pay: (total: number) => void) {
  for (const [index, wish] of wishes.entries()) checkWish(world, wish, wishes.slice(0, index));
  pay(sum(wishes.map((wish) => priceOf(world, wish))));
  book(world, wishes);
  return {
    bookingId: wishes[0]?.blockId ?? newNumber(),
    confirmationList: wishes.map(() => ({ confirmationId: newNumber() })),
  };
}

/** Buys what lies in the cart under these ids; one that has gone meanwhile ends the checkout before anything is paid. */
export function checkOut(world: World, booking: Booking, ids: readonly string[], pay: (total: number) => void) {
  const items = cartItems(world, booking);
  const bought = items.filter(({ id }) => ids.includes(id));
  if (!ids.length || bought.length !== ids.length) throw conflict("SHOP-4014", "That isn't in the cart any more");
  pay(cartOf(world, booking).nonMorrickTotal);
  book(world, bought);
  cartsOf(world).set(
    booking.bookingNumber,
    items.filter(({ id }) => !ids.includes(id)),
  );
}

/** Takes guests off an excursion until three days before the ship sails. */
export function refund(world: World, itemIds: readonly string[]) {
  if (daysBetween(shipDay(world), world.sailings.next) <= 3) throw conflict("SHOP-4020", "Too late to cancel here");
  const ofItem = (entry: string) => itemIds.includes(entry.split(":")[1] ?? "");
  const entries = scheduleOf(world).filter(
    ({ type, data }) => type === "SHOREX" && (data.guestItemId as string[]).some(ofItem),
  );
  if (!entries.length) throw conflict("SHOP-4014", "Nothing to cancel");
  for (const entry of entries) {
    const cancelled = (entry.data.guestItemId as string[]).filter(ofItem).map((item) => item.split(":")[0] ?? "");
    const stays = (guest: string) => !cancelled.includes(guest);
    entry.guests = entry.guests.filter(stays);
    const bookedUsers = (entry.data.bookedUsers as string[]).filter(stays);
    Object.assign(entry.data, {
      bookedUsers,
      numberOfTicketsBooked: bookedUsers.length,
      guestItemId: (entry.data.guestItemId as string[]).filter((item) => !ofItem(item)),
    });
  }
  return { refundId: newNumber(), status: "REFUNDED" };
}
