export interface CartGuest {
  age: number;
  ageCode: string;
  bookingNumber: string;
  companyCode: string;
  duration: number;
  firstName: string;
  genderCode: string;
  id: string | number;
  lastName: string;
  partyNumber: number;
  productCode: string;
  sailDate: number;
  shipCode: string;
  titleCode: string;
  tourStartDate: number;
  voyageId: string;
}

interface CartItem {
  cartItemId: string;
  currencyCode: string;
  guestInfo?: CartGuest;
  name: string;
  serviceDate: string;
  valid: boolean;
}

export interface ExcursionCartItem extends CartItem {
  adultPrice: number;
  /** With the credits of a package. */
  adultPromoPrice?: number;
  adultPromoPriceAvailable?: boolean;
  childPrice: number;
  childPromoPrice?: number;
  childPromoPriceAvailable?: boolean;
  codeRevenueCenter: string;
  groupExcursion: boolean;
  idBlockMgmt: number;
  idTour: number;
  priceCode: string;
  portCode: string;
  portName: string;
  recommendedChoiceId: string;
  statusCode: string;
  timeExempt: boolean;
  unescoDiscoveryTour: boolean;
  unescoDonationAmount: number;
  unescoTour: boolean;
  weightSurchargeFlag: boolean;
  wheelchairAccessible: boolean;
}

export interface DiningCartItem extends CartItem {
  alaCarte: boolean;
  diningBlockId: number;
  diningId: number;
  mealPeriod: string;
  /** For each cover. */
  price: number;
  /** Covers. */
  quantity: number;
  /** Covers that credits of a package pay for. */
  complimentaryQuantity?: number;
  restaurantId: number;
}

export interface SpaCartItem extends CartItem {
  category: string;
  description: string;
  duration: number;
  idSpa: number;
  price: number;
  treatmentId: number;
}

export interface CartPromo {
  amountOff: number;
  promoCode: string;
  promoName: string;
  totalPossibleAmountOff: number;
}

/** The cart as the shopping service answers it; an empty record before the first answer. */
export interface CartDetails {
  id?: string;
  userBookingNumber?: string;
  diningPromosUsed?: CartPromo[];
  shxPromosUsed?: CartPromo[];
  guestDiningItems?: DiningCartItem[];
  /** One for each guest, as are those that are bought within the last 72 hours. */
  guestExcursionItems?: ExcursionCartItem[];
  guestExcursionCutoffItems?: ExcursionCartItem[];
  guestSpaItems?: SpaCartItem[];
  /** What the guest pays by card; 0 when nothing is left to pay. */
  nonMorrickTotal?: number;
  nonMorrickTotalCurrency?: string;
  morrickTotal?: number;
  morrickTotalCurrency?: string;
}

export interface CartItemRef {
  type: string;
  id: string;
  guestId: number;
  itemId?: number;
  valid: boolean;
  blockId?: number;
  restaurantCode?: string;
  quantity?: number;
  promos?: { guestId: number; promoCode: string }[];
}

export interface Cart {
  details: CartDetails;
  itemList: CartItemRef[];
}
