import type { PartyMember } from "./account";
import type { CartDetails } from "./cart";
import type { Excursion, SpaTimeSlot, SpaTreatment } from "./excursions";
import type { DiningSlot, Restaurant } from "./venues";

export interface PurchasePicture {
  src?: string | null;
  fallbackSource?: string;
}

/**
 * What a guest is about to pay by card. Whoever sells it leads to the payment page with
 * `routerPush("/purchase", { type: "spa", payload: … } satisfies PurchaseOrder)`. The history keeps it over a reload, so
 * it holds plain data alone: dates are ISO texts.
 */
export type PurchaseOrder =
  | {
      type: "shorex";
      payload: {
        /** With its chosen departure. */
        excursion: Excursion;
        party: PartyMember[];
        selectedGuests: { userId: number; weight: string | null }[];
        totalPrice: number;
        surchargeAmount?: number;
        /** The departure's start, ISO date-time. */
        dep?: string;
      };
    }
  | {
      type: "spa";
      payload: {
        user: PartyMember;
        categoryId: string;
        treatment: SpaTreatment;
        /** As the ship's clock reads: ISO date, "HH:mm". */
        prospectiveTreatment: { serviceDate?: string; serviceTime?: string };
        slot: SpaTimeSlot;
        /** ISO date-time of the treatment */
        selectedDate: string;
        image?: PurchasePicture;
      };
    }
  | {
      type: "dining";
      payload: {
        user: PartyMember;
        restaurant: Restaurant;
        /** ISO date-time */
        prospectiveRestaurant: { serviceDate?: string };
        slot: DiningSlot & { diningBlockId?: string | number; itemId?: string | number };
        quantity: number;
        image?: PurchasePicture;
      };
    }
  /** As it is at the moment of the payment: the guest may change it in between. */
  | { type: "cart" };

/** What the card gateway says of the guest's card; its number is masked. */
export interface CardSession {
  merchant?: string;
  version?: string;
  session?: { id?: string };
  sourceOfFunds?: {
    provided?: {
      card?: {
        number?: string;
        brand?: string;
        fundingMethod?: string;
        expiry?: { month?: string; year?: string };
      };
    };
  };
}

/** Values of the form MASTERCARD_PAYMENT: to whom the purchase is billed. */
export interface BillingValues {
  fName?: string;
  lName?: string;
  addressLine1?: string;
  addressLine2?: string;
  city?: string;
  country?: string;
  state?: string;
  zip?: string;
  phoneNumber?: string;
  email?: string;
}

/** A guest for whom an excursion is bought, as the excursions' server takes it. */
export interface ExcursionGuestLine {
  name: string;
  price: number;
  guestId: string;
  blockId?: string | number;
  itemId?: string | number;
  priceCode: "A" | "C";
  statusCode: "C";
  weight: string | null;
}

export interface PurchaseResponse {
  bookingId?: string | number;
  confirmationList?: { confirmationId?: string | number }[];
}

/** What the confirmation page shows; plain data too. An event's seats aren't bought, but confirmed here as well. */
export type ConfirmedPurchase =
  | {
      type: "shorex";
      payload: {
        response?: PurchaseResponse;
        excursion: Excursion;
        confirmedGuests: { name: string }[];
        totalPrice: number;
        surchargeAmount?: number;
      };
    }
  | {
      type: "spa";
      payload: {
        response?: PurchaseResponse;
        treatment: SpaTreatment;
        prospectiveTreatment: { serviceDate?: string; serviceTime?: string };
        confirmedGuests: PartyMember[];
        totalPrice: number;
      };
    }
  | {
      type: "dining";
      payload: {
        response?: PurchaseResponse;
        restaurant: Restaurant;
        prospectiveRestaurant: { serviceDate?: string };
        confirmedGuests: PartyMember[];
        totalPrice: number;
        quantity?: number;
      };
    }
  | {
      type: "event";
      payload: {
        response: { bookingId?: string | number; tableNumbers?: string[] };
        startTime: string;
        endTime: string;
        location?: string;
        title?: string;
        guestInfo: { firstName: string; lastName: string }[];
      };
    }
  | ConfirmedCart;

export interface ConfirmedCart {
  type: "cart";
  payload: { cartDetails: CartDetails };
}
