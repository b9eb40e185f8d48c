import type { PartyMember } from "./account";
import type { CartDetails } from "./cart";
import type { Excursion } from "./excursions";
import type { SpaTimeSlot, SpaTreatment } from "./spa";
import type { DiningSlot, Restaurant } from "./venues";

export interface PurchasePicture {
  src?: string | null;
  fallbackSource?: string;
}

/**
 * Purchase that the guest is about to pay for by card. To open the payment page, call `routerPush("/purchase", { type:
 * "spa", payload: … } satisfies PurchaseOrder)`. The browser's history keeps this object when the page reloads, so it
 * may only contain plain data. Dates are ISO strings.
 */
export type PurchaseOrder =
  | {
      type: "shorex";
      payload: {
        /** Includes the chosen departure. */
        excursion: Excursion;
        party: PartyMember[];
        selectedGuests: { userId: number; weight: string | null }[];
        totalPrice: number;
        surchargeAmount?: number;
        /** When the excursion departs, as an ISO date-time. */
        dep?: string;
      };
    }
  | {
      type: "spa";
      payload: {
        user: PartyMember;
        categoryId: string;
        treatment: SpaTreatment;
        /** ISO date and "HH:mm" in the ship's local time. */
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
  /** Has no payload: the guest may still change the cart, so the payment page reads its current content. */
  | { type: "cart" };

/** Response from the card gateway about the guest's card. The card number is masked. */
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

/** Values of the billing form `MASTERCARD_PAYMENT`. */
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

/** Guest for whom an excursion is bought, in the excursion service's format. */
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

/**
 * Data for the confirmation page. The browser's history stores this object, so it may only contain plain data. Event
 * reservations are free, but are confirmed on the same page.
 */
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
