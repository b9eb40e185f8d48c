import { DateTime } from "luxon";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { getNextBooking } from "#state/rules/bookings";
import { isOnCruise } from "#state/rules/sailing";
import { selectUserEmbarkation } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectBookingsByTimeDisembark, selectNextBooking } from "#state/selectors/bookings";
import { createSelector } from "#state/selectors/createSelector";
import { selectDayStart } from "#state/selectors/device";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectHomePhase } from "#state/selectors/home";
import { selectShipDateTime } from "#state/selectors/ship";
import type { CruiseBooking } from "#state/types/account";
import type { Offer } from "#state/types/home";
import { filterOffersForGuest, isLastChance, isOfferValidAt } from "../carousels/offers";
import { findActiveGuestActions } from "./guestActions";

export const selectMarketingCards = (state: RootState) => state.app.homepage.marketingCard;
export const selectHomeCopyBlock = (state: RootState) => state.app.homepage.copyBlock;
/** Text below the home page's sections. */
export const selectHomeCopyBlockForPhase = (state: RootState) =>
  state.app.homepage.copyBlock.find(({ category }) => category?.includes(selectHomePhase(state)));
export const selectCruise101 = createSelector([(state: RootState) => state.app.homepage], (homepage) => ({
  accordions: homepage.cruise101,
  header: homepage.cruise101Header,
}));
export function selectShowPreNoCruiseV2(state: RootState) {
  if (!selectFeatureFlags(state).PRE_NO_CRUISE_V2) return false;
  const featureState = selectUserFeatureState(state);
  if (featureState === FEATURE_STATES.UNAUTHENTICATED) return true;
  return featureState === FEATURE_STATES.AUTHENTICATED && !selectNextBooking(state);
}

type GuestActionConfig = RootState["app"]["guestActionConfig"]["guestAction"];

/** Returns the menu items for a guest with the given booking, or for a guest without one. */
function getGuestActions(config: GuestActionConfig, booking: CruiseBooking | null, now: DateTime | null) {
  const actions = Object.values(config[booking ? "HAS_BOOKING" : "NO_BOOKING"] ?? {}).flat();
  if (!booking) return actions.map(({ icon, label, link }) => ({ icon, label, link, on: true as const }));
  return now ? findActiveGuestActions(actions, booking, now) : [];
}

/**
 * Returns the items of the home page's menu. If the guest has a booking, only returns the items that are currently
 * active.
 */
export const selectGuestActions = createSelector(
  [
    (state: RootState) => state.app.guestActionConfig.guestAction,
    selectNextBooking,
    selectBookingsByTimeDisembark,
    selectShipDateTime,
  ],
  (config, booking, bookings, now) => {
    const actions = getGuestActions(config, booking, now);
    // Most items end at disembarkation, but the booking stays current during a tour on land. If no item is left, show
    // the menu that guests without a tour see after their cruise.
    return actions.length ? actions : getGuestActions(config, getNextBooking(bookings), now);
  },
);

const resolveImageUrl = (image: Offer["image"]) =>
  image?.src ? { ...image, src: anchorImageSrc(image) ?? undefined } : image;

/**
 * Returns the offers for each carousel of the home page. The function ignores its last two inputs, but they make it run
 * again when the network or the date changes. The picture URLs depend on the network, and the phone's date is used if
 * the ship's time is unknown.
 */
export const selectOffersCarouselItems = createSelector(
  [
    (state: RootState) => state.app.homepage.offersCarousel,
    selectUserFeatureState,
    selectNextBooking,
    selectShipDateTime,
    selectUserEmbarkation,
    selectNetworkState,
    selectDayStart,
  ],
  (groups, featureState, booking, shipNow, dates) => {
    const now = shipNow ?? (isOnCruise(featureState) ? DateTime.utc() : DateTime.now());
    return filterOffersForGuest(groups, featureState, !!booking)
      .map(({ data }) =>
        data
          .filter((offer) => isOfferValidAt(offer, now))
          .map((offer) => ({
            ...offer,
            image: resolveImageUrl(offer.image),
            lastChance: isLastChance(offer, dates?.embarkDate, shipNow),
          })),
      )
      .filter((offers) => offers.length > 0);
  },
);
