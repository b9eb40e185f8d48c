import { CREDIT_CARD_OFFER_ROUTES } from "#core/creditCardOfferRoutes";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { instantCreditRerouteActions } from "#state/slices/instantCredit";
import { selectCreditCardReroute } from "./selectors";

/**
 * Returns the actions that open the next page after a registration, or after a booking was added. Guests who came from
 * the credit card offer return to it, others go to `path`.
 */
export function openCardOfferOrPage(state: RootState, path: string) {
  const { redirect, offer } = selectCreditCardReroute(state);
  if (!redirect) return [routerPush(path)];
  return [
    routerPush(`${CREDIT_CARD_OFFER_ROUTES.VOVODIVS_FRAGMENT}${encodeURIComponent(offer ?? "")}`),
    instantCreditRerouteActions.reset(),
  ];
}
