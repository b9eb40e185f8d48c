/** Where the card partner's offers lie. The fragment marks an offer's address: the offer's id follows it. */
export const CREDIT_CARD_OFFER_ROUTES = {
  VOVODIVS_FRAGMENT: "/vovodivs-card/",
  VOVODIVS_PATHNAME: "/vovodivs-card",
};
