import type { RootState } from "#state/RootState";

/** Key of the location whose page is on the screen. */
let displayedPage: string | undefined;

/** Must be called when a page has appeared on the screen. */
export const setDisplayedPage = (locationKey: string) => {
  displayedPage = locationKey;
};
export const getDisplayedPage = () => displayedPage;

/**
 * Whether the app has opened a page that isn't on the screen yet. The store contains the new location immediately, but
 * the old page stays until the new one has rendered. On a slow phone, this takes seconds.
 */
export const isNextPageOpening = ({ router }: RootState) =>
  !!displayedPage && !!router.location?.key && router.location.key !== displayedPage;
