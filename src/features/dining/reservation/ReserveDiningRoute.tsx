import { useEffect } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { findRestaurantByCode } from "#state/rules/dining";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectRestaurants } from "#state/selectors/cruise";
import type { Restaurant } from "#state/types/venues";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { useGoBack } from "#ui/overlays/useGoBack";
import { RestaurantPlaceholderPage } from "../RestaurantPlaceholderPage";
import { PreCruiseDiningReservationPage } from "./PreCruiseDiningReservationPage";
import { ReserveDiningContainer } from "./ReserveDiningContainer";

/**
 * Reservation page for the restaurant in the URL. It has two versions, because guests may have to pay when they book
 * before the voyage. On board, they only reserve a table.
 */
export function ReserveDiningRoute() {
  const { formatMessage } = useIntl();
  const { restaurantKey } = useParams();
  const restaurants = useSelector(selectRestaurants);
  const restaurant = findRestaurantByCode(restaurants, restaurantKey);
  usePageTitle(formatMessage(appMessages.reserveNow), restaurant.name);
  if (!Object.keys(restaurants).length) return <RestaurantPlaceholderPage />;
  return restaurant.restaurantKey ? <ReservationPage restaurant={restaurant as Restaurant} /> : <GoBack />;
}

function ReservationPage({ restaurant }: { restaurant: Restaurant }) {
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const { DINING_PURCHASE_PRECRUISE } = useSelector(selectFeatureFlags);
  const Page = DINING_PURCHASE_PRECRUISE && isPreCruise ? PreCruiseReservation : ReserveDiningContainer;
  return <Page restaurant={restaurant} />;
}

function PreCruiseReservation({ restaurant }: { restaurant: Restaurant }) {
  const { party, isSearching, search } = useBookingParty();
  if (isSearching) return <LoadingOverlay display />;
  // Without the party, the form has nobody who could make the reservation.
  if (!party.length) return <ScreenUnavailable onRetry={search} />;
  return <PreCruiseDiningReservationPage restaurant={restaurant} />;
}

/** Goes back to the previous page. Rendered if the restaurant in the URL doesn't exist. */
function GoBack() {
  const goBack = useGoBack();
  useEffect(() => goBack(), [goBack]);
  return null;
}
