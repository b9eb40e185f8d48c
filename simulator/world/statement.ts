import { parseWallClock, toDateTime, toWallClock } from "./days";
import { getCurrentBooking } from "./parties";
import { BOOKINGS, type Booking, type Person } from "./people";
import { getVoyageDate } from "./voyages";
import { getShipTime, memoizePerWorld, type World } from "./World";

/** Onboard account transaction. All guests in a booking share one account. */
export interface Transaction {
  date: string;
  location: string;
  buyerFirstName: string;
  buyerLastName: string;
  debit: number;
  credit: number;
}

interface SampleTransaction {
  /** Day of the voyage, starting at 1. */
  day: number;
  time: string;
  location: string;
  /** Index of the buyer in the booking's party. */
  guestIndex: number;
  /** In dollars. Credits are negative. */
  amount: number;
}

const SAMPLE_TRANSACTIONS: SampleTransaction[] = [
  { day: 1, time: "12:05", location: "Onboard credit", guestIndex: 0, amount: -200 },
  { day: 1, time: "13:40", location: "Marrivel Café", guestIndex: 1, amount: 11.5 },
  { day: 1, time: "17:25", location: "Lantern Lounge", guestIndex: 0, amount: 28 },
  { day: 1, time: "20:50", location: "Vessary Dining Room, wine", guestIndex: 0, amount: 46 },
  { day: 2, time: "07:30", location: "Yoga for Stiff Backs", guestIndex: 3, amount: 20 },
  { day: 2, time: "08:15", location: "Yoga, class cancelled", guestIndex: 3, amount: -20 },
  { day: 2, time: "08:50", location: "Marrivel Café", guestIndex: 2, amount: 7.25 },
  { day: 2, time: "09:10", location: "Internet, whole voyage", guestIndex: 0, amount: 129 },
  { day: 2, time: "10:20", location: "Sea Kayaks to Eagle Islands", guestIndex: 0, amount: 420.3 },
  { day: 2, time: "11:35", location: "Harbor Shops", guestIndex: 1, amount: 64.95 },
  { day: 2, time: "14:05", location: "Arcade", guestIndex: 2, amount: 12 },
  { day: 2, time: "16:10", location: "Tasting: Six Northern Gins", guestIndex: 0, amount: 56 },
  { day: 2, time: "18:45", location: "Kelvo", guestIndex: 0, amount: 105 },
  { day: 2, time: "22:20", location: "Lantern Lounge", guestIndex: 1, amount: 19.5 },
];

const createTransactions = (world: World, { sailing, party }: Booking): Transaction[] =>
  SAMPLE_TRANSACTIONS.map(({ day, time, location, guestIndex, amount }) => ({
    date: toDateTime(getVoyageDate(world, sailing, day), time),
    location,
    buyerFirstName: party[guestIndex]?.firstName ?? "",
    buyerLastName: party[guestIndex]?.lastName ?? "",
    debit: Math.max(amount, 0),
    credit: Math.max(-amount, 0),
  }));

/** Returns the transactions of all onboard accounts by booking number. */
const getTransactionsByBooking = memoizePerWorld(
  (world): Record<string, Transaction[]> =>
    Object.fromEntries(
      BOOKINGS.map((booking) => [
        booking.bookingNumber,
        booking.sailing === "next" ? [] : createTransactions(world, booking),
      ]),
    ),
);
const getTransactions = (world: World, { bookingNumber }: Booking) =>
  getTransactionsByBooking(world)[bookingNumber] ?? [];

/** Part of the booking's onboard credit that isn't paid out at the end of the voyage, in dollars. */
const NON_REFUNDABLE_CREDIT = 100;

export function getStatement(world: World, booking: Booking) {
  const transactions = getTransactions(world, booking).filter(({ date }) => parseWallClock(date) <= getShipTime(world));
  const balance = transactions.reduce((sum, { debit, credit }) => sum + debit - credit, 0);
  return {
    transactions,
    balanceDue: balance.toFixed(2),
    nonRefundableBalance: transactions.length ? NON_REFUNDABLE_CREDIT.toFixed(2) : "0.00",
  };
}

/** Returns the transactions of the guest's current voyage. */
const getCurrentTransactions = (world: World, buyer: Person | undefined) =>
  getTransactions(world, getCurrentBooking(world, buyer?.id));

/** Charges a purchase to the guest's onboard account. */
export function chargeAccount(world: World, buyer: Person | undefined, location: string, debit: number) {
  const { firstName = "", lastName = "" } = buyer ?? {};
  const date = toWallClock(getShipTime(world));
  getCurrentTransactions(world, buyer).push({
    date,
    location,
    buyerFirstName: firstName,
    buyerLastName: lastName,
    debit,
    credit: 0,
  });
}

/**
 * Charges the guest for a choice that can be changed later. Removes the previous charge so that the guest only pays
 * for the latest choice.
 */
export function replaceCharge(world: World, buyer: Person | undefined, location: string, debit: number) {
  const currentTransactions = getCurrentTransactions(world, buyer);
  const index = currentTransactions.findIndex(
    (entry) => entry.location === location && entry.buyerFirstName === buyer?.firstName,
  );
  if (index >= 0) currentTransactions.splice(index, 1);
  if (debit) chargeAccount(world, buyer, location, debit);
}
