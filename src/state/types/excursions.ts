import type { MessageDescriptor } from "#brand/messages/types";

export interface DepartureSummary {
  idTourDprt: number;
  /** Names the departure before the voyage. */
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
  surchargeWeightLimit?: number;
  weightSurchargeAmount?: string;
  weightSurchargeType?: string;
}

export interface PricingImpactors {
  eligibleForDiscount?: boolean;
  priceIsPerEquipment?: boolean;
  priceIsWeightDependent?: boolean;
  /** Who weighs more, in pounds, pays `surchargeAmount` more. */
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
  /** As a booking before the voyage offers it. */
  isPreCruise?: boolean;
}

export interface ShorexPendingReservation {
  departureID?: number;
  /** The departure's start, ISO date-time. */
  dep?: string;
  departureTime?: string;
  guestNames?: string[];
  selectedGuests?: { userId: number; weight: string | null }[];
  surchargeAmount?: number;
  totalPrice?: number;
  /** By this the ship knows a request that reaches it twice. */
  transactionId?: string;
  /** False once the ship has booked it. Not there until it is answered. */
  pending?: boolean;
  success?: boolean;
}

export interface SpaTreatment {
  id: string;
  name: string;
  duration?: string;
  description: string[];
  price?: string;
  howToBook?: string;
  contractTerms?: string;
  shipCodeSF?: string;
  treatmentImageUrl?: string;
  treatmentImageAltText?: string;
}

export interface SpaService {
  title: string;
  sortOrder?: number;
  serviceGroup: string;
  serviceImageUrl?: string;
  serviceImageAltText?: string;
  treatments?: SpaTreatment[];
}

export interface SpaTimeSlot {
  resHoldId: string | number;
  /** HHmm as a number: 930 is 09:30. */
  startTime: number;
  price: number | string;
  bestPrice?: boolean;
  guestDuration?: number;
}

export interface SpaAvailabilityDay {
  date: string;
  timeSlots?: SpaTimeSlot[];
}

/** What a party needs to go on an excursion, as the server sends it. */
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
