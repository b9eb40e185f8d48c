import { refreshRestaurantAvailability, refreshRestaurantsAction } from "#state/actions/dining";
import { AwaitedPage } from "#ui/layout/AwaitedPage";

/** The second stands for the restaurants of guests who have no ship. */
const FETCHES = [refreshRestaurantsAction.type, refreshRestaurantAvailability.type];

/** In place of a page whose restaurant hasn't come, or isn't there. */
export const RestaurantLoading = () => <AwaitedPage fetches={FETCHES} />;
