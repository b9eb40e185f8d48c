/*
 * Checks, prices and completes purchases of excursions, dinners and spa treatments, either through
 * a cart kept for a booking or directly. A request has to pass assertCanBuy before it enters the
 * cart or is bought directly. Both ways of buying then call the pay callback and finally
 * addToSchedule. This order matters: a failed check or payment must leave the schedule unchanged,
 * and prices must be read before spa slots are reserved. Requests name departures, tables and
 * treatments by id, and the require helpers look these up again when a price or date is needed, so
 * amounts follow the world's current data rather than the cart.
 */
import { conflict, HttpError } from "../http/HttpError";
import { daysBetween, toDateTime } from "./days";
import { areDeparturesTooClose, getDepartures, type TourDeparture } from "./excursions";
import { type Booking, findBooking, findPersonById, getAge, isAdult, type Person } from "./people";
import { getRestaurant } from "./restaurants";
import {
  createDinnerEntry,
  createExcursionEntry,
  createId,
  createSpaEntry,
  getBookedGuests,
  getSchedule,
} from "./schedule";
import { getTreatment, SPA_CATEGORIES } from "./spa";
import { assertSpaTimeIsFree, getSpaTimePrice, reserveSpaTime } from "./spaTimes";
import { countSeatsLeft, findTableBlock, getTableBlockId } from "./tables";
import { VOYAGES } from "./voyages";
import { getShipDay, memoizePerWorld, type World } from "./World";

/** Item that a guest adds to the cart or buys, in the format that the app sends. */
export interface PurchaseRequest {
  /**
   * Both excursion types share the rules for price, date and places. They differ in getPricedCart,
   * which puts them in separate lists, while toItemList reports both as EXCURSION.
   */
  type: "EXCURSION" | "EXCURSION_CUTOFF" | "DINING" | "SPA";
  /**
   * Ids arrive as numbers or strings, so they are converted before a comparison. Otherwise 12 and
   * "12" would count as different guests.
   */
  guestId: string | number;
  /**
   * For a treatment, this is the id of the time slot, which decides the price and is reserved on
   * purchase. Excursions and dinners are looked up by blockId, and their itemId is just passed
   * back to the app.
   */
  itemId?: string | number;
  blockId?: string | number;
  /**
   * Passed back to the app. It doesn't affect the amount, because getTourPrice chooses between
   * adult and child price with isAdult.
   */
  priceCode?: "A" | "C";
  weight?: string | null;
  treatmentId?: string | number;
  /**
   * Needed for treatments. Excursions and dinners take their date from the departure or the table
   * instead.
   */
  serviceDate?: string;
  quantity?: number;
  restaurantCode?: string;
  promos?: { guestId: string | number; promoCode: string }[];
  /** Price that the app has shown to the guest. The app doesn't always send it. */
  price?: number;
}

interface CartItem extends PurchaseRequest {
  /**
   * Identifies the item within the cart. Credits and checkout rely on it because itemId can
   * repeat, e.g. when two guests want the same excursion.
   */
  id: string;
}

/**
 * Creates the initial cart, with an excursion and a dinner. The guest's package includes a discount for the excursion.
 */
function createInitialCart(world: World): CartItem[] {
  const [guestId = ""] = findBooking("QPC402")?.party.map(({ id }) => id) ?? [];
  // The block id belongs to a departure in this world, so it has to be looked up. If no departure
  // matches, blockId stays undefined and requireDeparture rejects the item later.
  const whaleTour = getDepartures(world, "next").find(({ tour: { nbrTour } }) => nbrTour === "JNU201");
  return [
    { id: createId(), type: "EXCURSION", guestId, itemId: 201, blockId: whaleTour?.id, priceCode: "A", weight: null },
    {
      id: createId(),
      type: "DINING",
      guestId,
      itemId: 6,
      blockId: getTableBlockId(getRestaurant("BRENVALE"), 6, "19:00"),
      quantity: 2,
      restaurantCode: "BRENVALE",
    },
  ];
}

/**
 * One map per world, from booking number to cart. Only this booking starts with items;
 * getCartItems adds an empty cart for others when they are first read.
 */
const getCartsByBooking = memoizePerWorld((world) => new Map([["QPC402", createInitialCart(world)]]));

export function getCartItems(world: World, { bookingNumber }: Pick<Booking, "bookingNumber">): CartItem[] {
  const carts = getCartsByBooking(world);
  const items = carts.get(bookingNumber) ?? [];
  // Stores a newly created array, so that items which addToCart pushes later aren't lost. Callers
  // get the stored array itself, not a copy, and changing it changes the cart.
  carts.set(bookingNumber, items);
  return items;
}

/** Each adult's package includes free dinners and a credit of 100 dollars for excursions. */
const SHOREX_CREDIT = 100;
/**
 * The promo codes are labels for the app. The discounts come from getCreditsByItem and
 * countFreeDinners.
 */
const SHOREX_PROMO_CODE = "SHORE100";
const DINING_PROMO_CODE = "DINE2";

/**
 * Unknown ids in a request lead to status 400 here and in the three helpers below, while
 * assertCanBuy uses conflict for requests that are well-formed but can't be fulfilled now.
 */
const requireGuest = ({ guestId }: PurchaseRequest) => {
  const person = findPersonById(String(guestId));
  if (!person) throw new HttpError(400, "SHOP-4014", "No such guest");
  return person;
};

const isExcursion = ({ type }: PurchaseRequest) => type === "EXCURSION" || type === "EXCURSION_CUTOFF";

/**
 * Needs nothing but blockId, so addToSchedule can call it for a group of requests. A missing
 * blockId becomes NaN, which equals no id, and so ends in the same error as an unknown one.
 */
const requireDeparture = (world: World, { blockId }: Pick<PurchaseRequest, "blockId">): TourDeparture => {
  const found = getDepartures(world, "next").find(({ id }) => id === Number(blockId));
  if (!found) throw new HttpError(400, "SHOP-4014", "No such excursion");
  return found;
};

const requireTable = (world: World, { blockId }: PurchaseRequest) => {
  const found = findTableBlock(world, blockId);
  if (!found) throw new HttpError(400, "SHOP-4014", "No such table");
  return found;
};

/**
 * Finding the category first means that an unknown id gives a 400 response instead of the plain
 * Error from getTreatment. The result combines the treatment's fields with its category.
 */
const requireTreatment = ({ treatmentId }: PurchaseRequest) => {
  const id = String(treatmentId);
  const category = SPA_CATEGORIES.find(({ treatments }) => treatments.some((candidate) => candidate.id === id));
  if (!category) throw new HttpError(400, "SHOP-4014", "No such treatment");
  return { category, ...getTreatment(id) };
};

/**
 * A free slot has its own price, which is lower around noon: treatment 8101 costs 169 at 11:00
 * instead of 199. Without a free slot, the list price applies. Reserving a slot therefore changes
 * the result, so the amount must be calculated before that.
 */
const getTreatmentPrice = (world: World, request: PurchaseRequest) =>
  getSpaTimePrice(world, request.itemId) ?? requireTreatment(request).price;

/** Returns the time at which an excursion, dinner or treatment starts, in the ship's local time. */
function getServiceDate(world: World, request: PurchaseRequest): string {
  if (isExcursion(request)) {
    const { date, time } = requireDeparture(world, request);
    return toDateTime(date, time);
  }
  // The slice accepts times with or without seconds: "2026-05-04T09:30" gets ":00" appended, and
  // "2026-05-04T09:30:00" loses the surplus ":00" again. Both give the same 19 characters, which
  // isDuplicateRequest needs to compare times as text.
  return request.type === "DINING"
    ? requireTable(world, request).serviceDate
    : `${request.serviceDate}:00`.slice(0, 19);
}

const getTourPrice = (world: World, request: PurchaseRequest) => {
  const { tour } = requireDeparture(world, request);
  return isAdult(world, requireGuest(request)) ? tour.adultPrice : tour.childPrice;
};

/**
 * Returns the price before discounts. Quantity multiplies dinners only, and a missing quantity
 * counts as one; an excursion or treatment request is for one guest.
 */
function getPurchasePrice(world: World, request: PurchaseRequest) {
  if (isExcursion(request)) return getTourPrice(world, request);
  return request.type === "DINING"
    ? requireTable(world, request).price * (request.quantity ?? 1)
    : getTreatmentPrice(world, request);
}

/**
 * Excursions are compared with excursions, and dinners and treatments with each other. A guest's
 * dinner and treatment at the same time are thus duplicates, but an excursion and a dinner are
 * not.
 */
const isDuplicateRequest = (world: World, one: PurchaseRequest, other: PurchaseRequest) =>
  isExcursion(one) === isExcursion(other) &&
  String(one.guestId) === String(other.guestId) &&
  getServiceDate(world, one) === getServiceDate(world, other);

/** Throws if the guest can't buy an item, e.g. because another excursion at the same time is booked or in the cart. */
function assertCanBuy(world: World, request: PurchaseRequest, others: readonly PurchaseRequest[]) {
  const person = requireGuest(request);
  // An excursion price is compared only if the app has sent one, so that the guest doesn't pay an
  // amount other than the one shown.
  if (request.price !== undefined && isExcursion(request) && request.price !== getTourPrice(world, request)) {
    throw conflict("SHOP-4014", "The price has changed. Please look at the excursion again.");
  }
  const startsAt = getServiceDate(world, request);
  // Days in year-month-day order can be compared as text. Because of <=, the current day is too
  // late as well: on 2026-05-04, the first day that can be booked is 2026-05-05.
  if (startsAt.slice(0, 10) <= getShipDay(world)) throw conflict("SHOP-4019", "It is too late to book this here.");
  if (others.some((other) => isDuplicateRequest(world, request, other)))
    throw conflict("SHOP-4009", "This is in your cart already.");
  if (request.type === "DINING") {
    const { restaurant, date, time } = requireTable(world, request);
    // Taking exactly the number of seats left is allowed.
    if ((request.quantity ?? 1) > countSeatsLeft(world, restaurant, date, time)) {
      throw conflict("SHOP-4005", "Sorry, there are not so many seats left.");
    }
  }
  // This check can change state: when it throws, it also records the slot as taken, so that the
  // slot is missing from later lists.
  if (request.type === "SPA") assertSpaTimeIsFree(world, request.itemId);
  if (isExcursion(request)) {
    const departure = requireDeparture(world, request);
    // Places wanted by the other requests aren't part of departure.taken, so they are added here.
    // With 20 places, 18 taken and two requests waiting, one more makes 18 + 3 = 21 and is
    // refused.
    const departureRequests = [...others, request].filter(
      (other) => isExcursion(other) && Number(other.blockId) === departure.id,
    );
    // Looks for the guest in departures that are already booked, whereas the duplicate check above
    // covers the other requests. The departure itself is matched by id, so it counts whatever
    // areDeparturesTooClose returns for it.
    const isGuestBusy = getDepartures(world, "next").some(
      (other) =>
        (other.id === departure.id || areDeparturesTooClose(departure, other)) &&
        getBookedGuests(world, other).includes(person.id),
    );
    if (isGuestBusy) throw conflict("SHOP-4004", "One of the guests has booked another excursion for this time.");
    if (departure.taken + departureRequests.length > departure.places)
      throw conflict("SHOP-4005", "Sorry, this excursion has just been sold out.");
  }
}

/** Adds items to the cart. If any of them can't be bought, none are added. */
export function addToCart(world: World, booking: Booking, requests: readonly PurchaseRequest[]) {
  const items = getCartItems(world, booking);
  // Earlier requests of the same call count as if they were in the cart, so two identical ones are
  // rejected at the second. Nothing is pushed until the loop has finished, which keeps the cart
  // unchanged if a check throws.
  for (const [index, request] of requests.entries())
    assertCanBuy(world, request, [...items, ...requests.slice(0, index)]);
  // The new id comes last in the object, so it replaces an id that the request might carry.
  items.push(...requests.map((request) => ({ ...request, id: createId() })));
}

/** Returns a cart's items in the format that the app expects. */
export const toItemList = (items: readonly CartItem[]) =>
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

/**
 * Sends dates as milliseconds since 1970 and the guest's id as a number. Voyage and dates are
 * those of the next sailing, the same one that requireDeparture searches.
 */
const buildGuestInfo = (world: World, { bookingNumber }: Booking, person: Person) => ({
  id: Number(person.id),
  firstName: person.firstName,
  lastName: person.lastName,
  titleCode: person.title,
  genderCode: person.gender,
  age: getAge(world, person),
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

/**
 * Returns the discounts from the guests' packages by item id. The discount applies to each adult's most expensive
 * excursion.
 */
function getCreditsByItem(world: World, items: readonly CartItem[]) {
  const usedCredits = new Map<string, number>();
  // Filtering creates a new array, so sorting doesn't reorder the cart itself. Children are left
  // out before the credit is assigned.
  const excursionsByPrice = items
    .filter((item) => isExcursion(item) && isAdult(world, requireGuest(item)))
    .sort((one, other) => getTourPrice(world, other) - getTourPrice(world, one));
  const guestsWithCredit = new Set<string>();
  for (const item of excursionsByPrice) {
    const guest = String(item.guestId);
    // With the highest price first, a guest's first item is the most expensive one, and later ones
    // get nothing. For excursions at 180 and 79 dollars, the credit goes to the one at 180.
    if (guestsWithCredit.has(guest)) continue;
    guestsWithCredit.add(guest);
    // The credit never exceeds the price: a tour for 79 dollars uses 79 of the 100, and the rest
    // isn't carried over to another item.
    usedCredits.set(item.id, Math.min(SHOREX_CREDIT, getTourPrice(world, item)));
  }
  return usedCredits;
}

/**
 * Free dinners can't outnumber the seats: three promos with a quantity of two give two.
 */
const countFreeDinners = ({ promos = [], quantity = 1 }: PurchaseRequest) => Math.min(promos.length, quantity);

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** Returns the fields that all cart items have. */
const getCommonFields = (world: World, booking: Booking, item: CartItem) => ({
  cartItemId: item.id,
  serviceDate: getServiceDate(world, item),
  currencyCode: "USD",
  valid: true,
  guestInfo: buildGuestInfo(world, booking, requireGuest(item)),
});

/**
 * The credit lowers the adult price only, because getCreditsByItem skips children. With a credit
 * of 0, the promo price equals the adult price and is marked as unavailable.
 */
function toExcursionItem(world: World, booking: Booking, item: CartItem, credit: number) {
  const { id, tour, port } = requireDeparture(world, item);
  return {
    ...getCommonFields(world, booking, item),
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
}

/**
 * The price is for one seat. getPricedCart multiplies it by complimentaryQuantity to get the
 * dining discount.
 */
function toDiningItem(world: World, booking: Booking, item: CartItem) {
  const { id, restaurant, price } = requireTable(world, item);
  return {
    ...getCommonFields(world, booking, item),
    name: restaurant.name,
    restaurantId: Number(restaurant.secondaryFlowId),
    restaurantCode: restaurant.key,
    restaurantKey: restaurant.key,
    diningId: Number(item.itemId),
    diningBlockId: id,
    mealPeriod: "DINNER",
    price,
    quantity: item.quantity ?? 1,
    complimentaryQuantity: countFreeDinners(item),
    alaCarte: price === 0,
  };
}

/**
 * idSpa is the time slot and treatmentId the treatment. The price is that of the slot, so it can
 * be lower than the treatment's list price.
 */
function toSpaItem(world: World, booking: Booking, item: CartItem) {
  const { id, category, title, description, minutes } = requireTreatment(item);
  return {
    ...getCommonFields(world, booking, item),
    name: title,
    idSpa: Number(item.itemId),
    treatmentId: Number(id),
    category: category.title,
    description,
    duration: minutes,
    price: getTreatmentPrice(world, item),
  };
}

/**
 * Without a discount the list is empty, so the app gets no promo with an amount of 0.
 */
const buildUsedPromos = (promoCode: string, promoName: string, amountOff: number) =>
  amountOff ? [{ promoCode, promoName, amountOff, totalPossibleAmountOff: amountOff }] : [];

/** Returns the cart with current prices. */
export function getPricedCart(world: World, booking: Booking) {
  const items = getCartItems(world, booking);
  // Calculated once for the whole cart, so that a guest with items in both excursion lists still
  // gets a single credit.
  const credits = getCreditsByItem(world, items);
  const getExcursionItems = (type: PurchaseRequest["type"]) =>
    items
      .filter((item) => item.type === type)
      .map((item) => toExcursionItem(world, booking, item, credits.get(item.id) ?? 0));
  const diningItems = items.filter(({ type }) => type === "DINING").map((item) => toDiningItem(world, booking, item));
  const spaItems = items.filter(({ type }) => type === "SPA").map((item) => toSpaItem(world, booking, item));

  const shorexDiscount = sum([...credits.values()]);
  const diningDiscount = sum(diningItems.map(({ price, complimentaryQuantity }) => price * complimentaryQuantity));
  // Adds up undiscounted prices, from which both discounts are subtracted below. An adult's
  // excursion for 180 and two dinners at 60 with one promo give 300 - 100 - 60 = 140.
  const fullPrice = sum(items.map((item) => getPurchasePrice(world, item)));
  return {
    id: `C-${booking.bookingNumber}`,
    userBookingNumber: booking.bookingNumber,
    guestExcursionItems: getExcursionItems("EXCURSION"),
    guestExcursionCutoffItems: getExcursionItems("EXCURSION_CUTOFF"),
    guestDiningItems: diningItems,
    guestSpaItems: spaItems,
    shxPromosUsed: buildUsedPromos(SHOREX_PROMO_CODE, "Shore excursion credit", shorexDiscount),
    diningPromosUsed: buildUsedPromos(DINING_PROMO_CODE, "Complimentary dining", diningDiscount),
    nonMorrickTotal: fullPrice - shorexDiscount - diningDiscount,
    nonMorrickTotalCurrency: "USD",
    morrickTotal: 0,
    morrickTotalCurrency: "USD",
  };
}

/** Adds purchases to the guests' schedule. All guests on the same departure share one entry. */
function addToSchedule(world: World, requests: readonly PurchaseRequest[]) {
  const schedule = getSchedule(world);
  const excursions = requests.filter(isExcursion);
  // Converting to numbers before building the set makes "55" and 55 the same departure, which
  // would otherwise get two entries.
  for (const blockId of new Set(excursions.map((request) => Number(request.blockId)))) {
    const departureRequests = excursions.filter((request) => Number(request.blockId) === blockId);
    schedule.push(
      createExcursionEntry(
        requireDeparture(world, { blockId }),
        departureRequests.map(({ guestId }) => String(guestId)),
      ),
    );
  }
  for (const request of requests) {
    const guest = String(request.guestId);
    if (request.type === "DINING") {
      const { restaurant, date, time } = requireTable(world, request);
      const entry = createDinnerEntry(restaurant.key, date, time, [guest]);
      // The entry lists just the buyer as guest, so the number of seats has to be stored
      // separately.
      schedule.push({ ...entry, data: { ...entry.data, totalGuests: request.quantity ?? 1 } });
    }
    if (request.type === "SPA") {
      // From now on getFreeSlots leaves this slot out, so nobody else can book it.
      reserveSpaTime(world, request.itemId);
      const [date = "", time = ""] = getServiceDate(world, request).split("T");
      schedule.push(createSpaEntry(requireTreatment(request).id, date, time.slice(0, 5), guest));
    }
  }
}

/** Buys items without the cart. Throws before the payment if any of them is unavailable. */
export function buyWithoutCart(world: World, requests: readonly PurchaseRequest[], pay: (total: number) => void) {
  // There is no cart here, so requests are checked against the earlier ones in the same call. The
  // loop finishes before pay is called.
  for (const [index, request] of requests.entries()) assertCanBuy(world, request, requests.slice(0, index));
  // If pay throws, nothing has been scheduled. The sum must be taken before addToSchedule, which
  // reserves spa slots and so would turn a reduced price into the list price.
  pay(sum(requests.map((request) => getPurchasePrice(world, request))));
  addToSchedule(world, requests);
  return {
    bookingId: requests[0]?.blockId ?? createId(),
    confirmationList: requests.map(() => ({ confirmationId: createId() })),
  };
}

/** Buys the items with these ids from the cart. Throws before the payment if any of them is missing. */
export function checkOutCart(world: World, booking: Booking, ids: readonly string[], pay: (total: number) => void) {
  const items = getCartItems(world, booking);
  const boughtItems = items.filter(({ id }) => ids.includes(id));
  // Comparing the lengths also catches repeated ids: the same id given twice finds one item, and 1
  // isn't 2. An empty list is refused too.
  if (!ids.length || boughtItems.length !== ids.length) throw conflict("SHOP-4014", "That isn't in the cart any more");
  // Comes before the schedule and the cart are changed, so both stay as they are if pay throws.
  pay(getPricedCart(world, booking).nonMorrickTotal);
  addToSchedule(world, boughtItems);
  // Stores a new array instead of changing the old one. An array that getCartItems returned
  // earlier still contains the bought items, so read the cart again after checkout.
  getCartsByBooking(world).set(
    booking.bookingNumber,
    items.filter(({ id }) => !ids.includes(id)),
  );
}

/** Whether the next voyage starts within three days. */
export const isShortlyBeforeVoyage = (world: World) => daysBetween(getShipDay(world), world.sailings.next) <= 3;

/** Cancels excursions for some guests. This isn't possible in the last three days before the voyage. */
export function refundExcursions(world: World, itemIds: readonly string[]) {
  if (isShortlyBeforeVoyage(world)) throw conflict("SHOP-4020", "Too late to cancel here");
  // Entries have the form "guest:item", and the part after the colon is compared with the ids to
  // refund.
  const isRefunded = (entry: string) => itemIds.includes(entry.split(":")[1] ?? "");
  const entries = getSchedule(world).filter(
    ({ type, data }) => type === "SHOREX" && data.guestItemId?.some(isRefunded),
  );
  if (!entries.length) throw conflict("SHOP-4014", "Nothing to cancel");
  // Guests on one departure share an entry, so it is edited in place rather than removed.
  // Refunding item 900 from "11:900" and "12:901" leaves guest 12 and one ticket.
  for (const entry of entries) {
    const { guestItemId = [], bookedUsers = [] } = entry.data;
    const cancelledGuests = guestItemId.filter(isRefunded).map((item) => item.split(":")[0] ?? "");
    const isStillBooked = (guest: string) => !cancelledGuests.includes(guest);
    const remainingUsers = bookedUsers.filter(isStillBooked);
    // Guests are stored both here and in bookedUsers, and the two lists must be shortened
    // together.
    entry.guests = entry.guests.filter(isStillBooked);
    Object.assign(entry.data, {
      bookedUsers: remainingUsers,
      numberOfTicketsBooked: remainingUsers.length,
      guestItemId: guestItemId.filter((item) => !isRefunded(item)),
    });
  }
  return { refundId: createId(), status: "REFUNDED" };
}
