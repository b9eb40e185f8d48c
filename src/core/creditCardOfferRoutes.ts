/** Routes of the card partner's offers. An offer's id follows the fragment: `/vovodivs-card/<id>`. */
export const CREDIT_CARD_OFFER_ROUTES = {
  VOVODIVS_FRAGMENT: "/vovodivs-card/",
  VOVODIVS_PATHNAME: "/vovodivs-card",
};
