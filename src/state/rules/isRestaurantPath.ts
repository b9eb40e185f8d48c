/**
 * Whether this is the path of a restaurant page, where the virtual queue's dialog can be open. The wine list has a
 * similar path, but isn't a restaurant.
 */
export const isRestaurantPath = (pathname = "") =>
  /^\/(dining|diningAndDrinks)\/(?!winelist\/?$)[^/]+\/?$/i.test(pathname);
