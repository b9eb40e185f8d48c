import { DateTime } from "luxon";
import { anchorImageSrc } from "#core/contentUrls";
import type { RootState } from "../RootState";
import { isLastChance, isValidAt, offersFor } from "../rules/offers";
import { isOnCruise } from "../rules/sailing";
import { selectUserEmbarkation } from "./account";
import { selectNetworkState } from "./app";
import { selectNextBooking } from "./bookings";
import { createSelector } from "./createSelector";
import { selectDayStart } from "./device";
import { selectUserFeatureState } from "./featureState";
import { selectShipDateTime } from "./ship";

/**
 * The offers of each carousel of the home page. The last two inputs only renew them: the pictures' server hangs on the
 * network, and without the ship's clock the device's day counts.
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
    return offersFor(groups, featureState, !!booking)
      .map(({ data }) =>
        data
          .filter((offer) => isValidAt(offer, now))
          .map((offer) => ({
            ...offer,
            image: offer.image?.src ? { ...offer.image, src: anchorImageSrc(offer.image) ?? undefined } : offer.image,
            lastChance: isLastChance(offer, dates?.embarkDate, shipNow),
          })),
      )
      .filter((offers) => offers.length > 0);
  },
);
