import { parseWallClock, toDateTime, toWallClock } from "./days";
import { getCurrentBooking } from "./parties";
import { BOOKINGS, type Booking, type Person } from "./people";
import { getVoyageDate } from "./voyages";
import { getShipTime, memoizePerWorld, type World } from "./World";

/** A line of the account on board. Guests of one booking share it. */
export interface Transaction {
  date: string;
  location: string;
  buyerFirstName: string;
  buyerLastName: string;
  debit: number;
  credit: number;
}

/** Day of the voyage, time, where, who of the party, charge or (negative) credit. */
const SAMPLE_TRANSACTIONS: [day: number, time: string, location: string, guest: number, amount: number][] = [
  [1, "12:05", "Onboard credit", 0, -200],
  [1, "13:40", "Marrivel Café", 1, 11.5],
  [1, "17:25", "Lantern Lounge", 0, 28],
  [1, "20:50", "Vessary Dining Room, wine", 0, 46],
  [2, "07:30", "Yoga for Stiff Backs", 3, 20],
  [2, "08:15", "Yoga, class cancelled", 3, -20],
  [2, "08:50", "Marrivel Café", 2, 7.25],
  [2, "09:10", "Internet, whole voyage", 0, 129],
  [2, "10:20", "Sea Kayaks to Eagle Islands", 0, 420.3],
  [2, "11:35", "Harbor Shops", 1, 64.95],
  [2, "14:05", "Arcade", 2, 12],
  [2, "16:10", "Tasting: Six Northern Gins", 0, 56],
  [2, "18:45", "Kelvo", 0, 105],
  [2, "22:20", "Lantern Lounge", 1, 19.5],
];

const createTransactions = (world: World, { sailing, party }: Booking): Transaction[] =>
  SAMPLE_TRANSACTIONS.map(([day, time, location, guest, amount]) => ({
    date: toDateTime(getVoyageDate(world, sailing, day), time),
    location,
    buyerFirstName: party[guest]?.firstName ?? "",
    buyerLastName: party[guest]?.lastName ?? "",
    debit: Math.max(amount, 0),
    credit: Math.max(-amount, 0),
  }));

/** By booking number. */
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

/** What can't be paid out at the end: half of the credit that came with the booking. */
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

/** The account of the voyage that is under way. */
const getCurrentTransactions = (world: World, buyer: Person | undefined) =>
  getTransactions(world, getCurrentBooking(world, buyer?.id));

/** Puts a purchase on the guest's account. */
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

/** A choice that the guest may change: only the last one is paid. */
export function replaceCharge(world: World, buyer: Person | undefined, location: string, debit: number) {
  const currentTransactions = getCurrentTransactions(world, buyer);
  const index = currentTransactions.findIndex(
    (entry) => entry.location === location && entry.buyerFirstName === buyer?.firstName,
  );
  if (index >= 0) currentTransactions.splice(index, 1);
  if (debit) chargeAccount(world, buyer, location, debit);
}
