interface ReferralOffer {
  referralDepartment: string;
  /** Id that the card partner uses for the offer. */
  offerId: string;
}

type ReferralOffers = Record<string, ReferralOffer>;

/**
 * The card partner's default offers, used until the app has loaded others. Each key is the place where the offer is
 * advertised, e.g. `spa`.
 */
export const DEFAULT_INSTANT_CREDIT_OFFERS: ReferralOffers = {
  helmsightapp: { referralDepartment: "Helmsight App", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c01" },
  watch: { referralDepartment: "Watch", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c02" },
  spa: { referralDepartment: "Spa", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c03" },
  photo: { referralDepartment: "Photo", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c04" },
  vantrellshops: { referralDepartment: "Vantrell Shops", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c05" },
  shorex: { referralDepartment: "Shorex", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c06" },
  plasmatv: { referralDepartment: "Plasma TV", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c07" },
  possurprises: {
    referralDepartment: "Point of Sale (POS) Surprises",
    offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c08",
  },
  misc: { referralDepartment: "MISC", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c09" },
  jewelry: { referralDepartment: "Jewelry", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c0a" },
  fcc: { referralDepartment: "FCC", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c0b" },
  dev: { referralDepartment: "DEVELOPMENT", offerId: "5b0c8f6e-2d41-4c7a-9b53-1f0e7a6d3c0c" },
};

/** Returns the id of the offer advertised at `place`, e.g. "spa". Defaults to the offer for this app. */
export function findOfferId(place: string | undefined, loadedOffers: Record<string, unknown>) {
  const offers = Object.keys(loadedOffers).length ? (loadedOffers as ReferralOffers) : DEFAULT_INSTANT_CREDIT_OFFERS;
  return (offers[place ?? ""] ?? offers.helmsightapp)?.offerId;
}
