/*
 * Supplies a fixed set of cruise credits, deposits and onboard credits in the form of a service
 * response. The lists hold only what differs between credits, and `getCredits` fills in the rest.
 * Dates are relative to the world's current day, so active credits don't expire as time passes.
 */
import { addDays, toDateTime } from "./days";
import type { World } from "./World";

interface Credit {
  number: string;
  type: "F" | "O" | "R" | "S";
  typeDescription: string;
  isUsed?: boolean;
  currency: "USD" | "EUR";
  /**
   * Money left on the credit. Deposits and onboard credits have a `flatRate` instead, and the
   * field that's missing becomes 0 in the response.
   */
  unusedAmount?: number;
  flatRate?: number;
  onboardCreditMax?: number;
  description: string;
}

const FUTURE_CRUISE_CREDITS: Credit[] = [
  {
    number: "FC204417",
    type: "F",
    typeDescription: "Future cruise credit",
    currency: "USD",
    unusedAmount: 450,
    description: "Thank you for your patience in Sitka",
  },
  {
    number: "FC204902",
    type: "F",
    typeDescription: "Future cruise credit",
    currency: "EUR",
    unusedAmount: 120,
    description: "Price adjustment",
  },
  {
    number: "FC198330",
    type: "F",
    typeDescription: "Future cruise credit",
    currency: "USD",
    unusedAmount: 0,
    isUsed: true,
    description: "Applied to your last voyage",
  },
];

const CRUISE_DEPOSITS: Credit[] = [
  {
    number: "FD771205",
    type: "S",
    typeDescription: "Cruise deposit",
    currency: "USD",
    flatRate: 100,
    onboardCreditMax: 150,
    description: "Booked on board",
  },
];

const ONBOARD_CREDITS: Credit[] = [
  {
    number: "OB330418",
    type: "O",
    typeDescription: "Onboard credit",
    currency: "USD",
    flatRate: 75,
    description: "Anniversary gift",
  },
];

/** Returns a member's credits for the next voyage. */
export function getCredits(world: World) {
  // The order matters: the zeros come before the credit so that its own values win. FD771205 thus
  // keeps its `flatRate` of 100 and gets an `unusedAmount` of 0. `isUsed` is taken out and appears
  // only as the status and as the booking that the credit was applied to.
  const toCreditResponse = ({ isUsed, ...credit }: Credit) => ({
    unusedAmount: 0,
    flatRate: 0,
    percent: 0,
    toFlatRate: "",
    onboardCreditMax: 0,
    ...credit,
    status: isUsed ? "U" : "O",
    statusDescription: isUsed ? "Used" : "Active",
    dateCreated: toDateTime(addDays(world.today, -140), "00:00"),
    dateBookByExpiration: toDateTime(addDays(world.today, 400), "00:00"),
    dateSailByExpiration: toDateTime(addDays(world.today, 765), "00:00"),
    fccDescription: credit.description,
    bookingAgency: "",
    appliedInfo: isUsed ? [{ booking: "QPC311", appliedAmount: 300 }] : [],
  });
  return {
    futureCruiseCredits: FUTURE_CRUISE_CREDITS.map(toCreditResponse),
    futureCruiseDeposits: CRUISE_DEPOSITS.map(toCreditResponse),
    onboardCredits: ONBOARD_CREDITS.map(toCreditResponse),
  };
}
