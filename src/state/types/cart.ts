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
  /** Price after deducting the credits from the guest's packages. */
  adultPromoPrice?: number;
  adultPromoPriceAvailable?: boolean;
  childPrice: number;
  childPromoPrice?: number;
  childPromoPriceAvailable?: boolean;
  codeRevenueCenter: string;
  groupExcursion: boolean;
  idBlockMgmt: number;
  idTour: number;
  /**
   * "A" for the adult price. Otherwise, the child price applies. Depends on the guest's age, like `guestInfo.ageCode`.
   */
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
  /** Price per person. */
  price: number;
  /** Number of people. */
  quantity: number;
  /** Number of people whose dinner is paid for with credits from a package. */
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

/** The cart in the format of the shopping service. Empty until the first response. */
export interface CartDetails {
  id?: string;
  userBookingNumber?: string;
  diningPromosUsed?: CartPromo[];
  shxPromosUsed?: CartPromo[];
  guestDiningItems?: DiningCartItem[];
  /**
   * Excursions, with one entry per guest. Those bought in the last 72 hours before the cruise are in
   * `guestExcursionCutoffItems` instead.
   */
  guestExcursionItems?: ExcursionCartItem[];
  guestExcursionCutoffItems?: ExcursionCartItem[];
  guestSpaItems?: SpaCartItem[];
  /** Amount to pay by card. It is 0 if nothing is left to pay. */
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
