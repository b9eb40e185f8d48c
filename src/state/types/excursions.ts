import type { MessageDescriptor } from "#brand/messages/types";

export interface DepartureSummary {
  idTourDprt: number;
  /** The departure's id in bookings made before the voyage. */
  idBlockMgmt?: number;
  dateDprt: string;
  timeDprt?: string;
  okToBook?: boolean;
  atYourLeisure: boolean;
  uiTextTime: MessageDescriptor | string;
  paxWaitlisted?: number;
  countForSale?: number;
}

export interface ExcursionDeparture extends DepartureSummary {
  adultPrice: number;
  adultPriceAppliedPromoCode?: string;
  adultPromoPrice?: number;
  adultPromoPriceAvailable?: boolean;
  childPrice: number;
  childPriceAppliedPromoCode?: string;
  childPromoPrice?: number;
  childPromoPriceAvailable?: boolean;
  countForSale: number;
  maxPaxAllowed?: number;
  meetingPoint?: string;
  militaryHour?: string;
  minPaxNeeded?: number;
  /** Hours. */
  nbrDuration?: number;
  portCode?: string;
  portDescription?: string;
  // The app doesn't use the fields below. It calculates the surcharge for heavy guests from `pricingImpactors`.
  surchargeWeightLimit?: number;
  weightSurchargeAmount?: string;
  weightSurchargeType?: string;
}

export interface PricingImpactors {
  eligibleForDiscount?: boolean;
  priceIsPerEquipment?: boolean;
  priceIsWeightDependent?: boolean;
  /** Guests who weigh more than this pay the `surchargeAmount`. In pounds or, for the brand LKQ, in kilograms. */
  surchargeWeightLimit?: number;
  surchargeAmount?: number;
  unescoCode?: number;
  unescoDonationAmount?: number;
  unescoName?: string;
}

export interface Excursion {
  nbrTour: string;
  idTour?: number;
  nameExcursion?: string;
  codeActivityLevel?: string;
  codeDeptAcct?: string;
  description?: string;
  location?: string;
  sellingPoints?: string[];
  limitedAvailability?: boolean;
  multiPaxUse?: boolean;
  maxWeightAllowed?: number;
  pricingImpactors?: PricingImpactors;
  context?: { details?: boolean; purchase?: boolean; remove?: boolean };
  departure: ExcursionDeparture;
  excursionDepartures: DepartureSummary[];
  /** Whether the data comes from the shop for pre-cruise bookings. */
  isPreCruise?: boolean;
}

export interface ShorexPendingReservation {
  departureID?: number;
  /** When the excursion departs, as an ISO date-time. */
  dep?: string;
  /** Time as the guest sees it, e.g. "9:30 AM" or "At your leisure". */
  departureTime?: string;
  guestNames?: string[];
  selectedGuests?: { userId: number; weight: string | null }[];
  surchargeAmount?: number;
  totalPrice?: number;
  /** Lets the ship recognize a request that it receives twice. */
  transactionId?: string;
  /** True while the ship processes the booking, then false. Missing until the ship responds. */
  pending?: boolean;
  success?: boolean;
}

/** Excursion ticket for a party, in the server's format. */
export interface ShorexTicket {
  idTourDprt: string;
  tourName: string;
  portName: string;
  /** "yyyyMMdd" */
  departDateString: string;
  /** "HHmm" */
  departTimeString: string;
  /** ISO date */
  departDate: string;
  /** "HHmm" */
  meetingTimeString: string;
  meetingPoint: string;
  /** Hours */
  duration?: number;
  notes?: string;
  shipName: string;
  countGuests: number;
  guests?: { firstName?: string | null; lastName?: string | null; cabin: string; resBoardCC?: string }[] | null;
}
