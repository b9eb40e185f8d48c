import type { BillingValues, CardSession } from "#state/types/purchases";

/** The server's codes for card brands. Discover and Diners Club have the same code. */
const CARD_TYPE_CODES: Record<string, string> = {
  VISA: "VI",
  MASTERCARD: "MC",
  AMEX: "AX",
  DISCOVER: "DC",
  DINERSCLUB: "DC",
};

/** Returns the card data that every purchase sends to the operator's servers. */
function buildCardInfo({ merchant, version, session, sourceOfFunds }: CardSession, billing: BillingValues) {
  const { number, brand, fundingMethod, expiry } = sourceOfFunds?.provided?.card ?? {};
  return {
    cardNumber: number,
    city: billing.city,
    countryCode: billing.country,
    email: billing.email,
    expireMonth: expiry?.month,
    expireYear: expiry?.year,
    firstName: billing.fName,
    lastName: billing.lName,
    phone: billing.phoneNumber,
    state: billing.state,
    zipCode: billing.zip,
    masterCard: {
      brand,
      fundingMethod,
      gatewayApiVersion: version,
      gatewayMID: merchant,
      masterCardSessionId: session?.id,
    },
  };
}

/** Returns the card data for buying a single item. */
export const buildPurchaseCardInfo = (card: CardSession, billing: BillingValues) => ({
  ...buildCardInfo(card, billing),
  streetName: [billing.addressLine1, billing.addressLine2].filter(Boolean).join(" "),
});

/** Returns the card data for a cart checkout. */
export const buildCheckoutCardInfo = (card: CardSession, billing: BillingValues) => ({
  ...buildCardInfo(card, billing),
  cardType: CARD_TYPE_CODES[card.sourceOfFunds?.provided?.card?.brand ?? ""],
  currencyCode: "USD",
  streetName: billing.addressLine1,
  streetName2: billing.addressLine2 || null,
  commerceType: null,
});
