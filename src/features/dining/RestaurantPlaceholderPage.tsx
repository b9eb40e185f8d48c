import { refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";

/** Action types in `app.waiting` while restaurants are loading. The second type is used for guests without a ship. */
const LOADING_ACTIONS = [refreshRestaurantsAction.type, refreshRestaurantAvailability.type];

/** Placeholder for a restaurant's page, shown while the restaurants are loading or if the restaurant doesn't exist. */
export const RestaurantPlaceholderPage = () => <LoadingOrUnavailablePage fetches={LOADING_ACTIONS} />;
