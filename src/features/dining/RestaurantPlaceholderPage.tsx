import { refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";

/** The second stands for the restaurants of guests who have no ship. */
const LOADING_ACTIONS = [refreshRestaurantsAction.type, refreshRestaurantAvailability.type];

/** In place of a page whose restaurant hasn't come, or isn't there. */
export const RestaurantPlaceholderPage = () => <LoadingOrUnavailablePage fetches={LOADING_ACTIONS} />;
