import { CREDIT_CARD_OFFER_ROUTES } from "#core/creditCardOfferRoutes";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectCreditCardReroute } from "#state/selectors/app";
import { instantCreditRerouteActions } from "#state/slices/instantCredit";

/** Whoever came from the card partner's offer goes back to it, everybody else to `path`. */
export function redirectAfterSignUp(state: RootState, path: string) {
  const { redirect, offer } = selectCreditCardReroute(state);
  if (!redirect) return [routerPush(path)];
  return [
    routerPush(`${CREDIT_CARD_OFFER_ROUTES.VOVODIVS_FRAGMENT}${encodeURIComponent(offer ?? "")}`),
    instantCreditRerouteActions.reset(),
  ];
}
