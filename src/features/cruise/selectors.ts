import { CRUISE_PHASES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectBookingsByTime } from "#state/selectors/bookings";
import { createSelector, emptyList, emptyRecord } from "#state/selectors/createSelector";
import { selectHomePhase } from "#state/selectors/home";
import { selectShipDate } from "#state/selectors/ship";
import type { HomepageConfig, HomepageSection, HomeTile } from "#state/types/content";

export function selectHasAnyBooking(state: RootState) {
  const { past, current, future } = selectBookingsByTime(state);
  return past.length + current.length + future.length > 0;
}
/** Itineraries by booking number. */
export const selectBookingItineraries = (state: RootState) => state.cruise.bookingItineraries;
export const selectHomePortInfoOpen = ({ app: { modals } }: RootState) => modals.homePortInfo.isOpen;
export const selectHomepageConfig = (state: RootState) => state.app.homepageConfig;

const isTileActiveOn = ({ data: { startdate, enddate } }: HomeTile, date: string) =>
  !(startdate && date < startdate) && !(enddate && date > enddate);

/** Home page tiles for the current date on the ship, or all tiles if the ship's time isn't known. */
const selectHomeTilesForToday = createSelector(
  [(state: RootState) => state.app.homeTiles, selectShipDate],
  (tiles, date) => (date ? tiles.filter((tile) => isTileActiveOn(tile, date)) : tiles),
);

/** Adds each tile to the start of all sections in its category. Removes empty sections. */
function addTilesToSections(sections: HomepageSection[] = [], tiles: HomeTile[]) {
  return sections
    .map((section) => {
      const sectionTiles = tiles.filter(({ data }) =>
        [data.category ?? []].flat().some((name) => section.category?.includes(name)),
      );
      return { ...section, items: [...sectionTiles.map(({ item }) => item), ...(section.items ?? [])] };
    })
    .filter(({ items }) => items.length > 0);
}

/** Layout of the classic home page. */
export const selectHomepageConfigForPhase = createSelector(
  [(state: RootState) => state.app.homepageConfig, selectHomePhase, selectHomeTilesForToday],
  (config, phase, tiles): HomepageConfig => {
    const layout = config[phase];
    if (!layout) return emptyRecord;
    return phase === CRUISE_PHASES.ON_CRUISE
      ? { ...layout, content: addTilesToSections(layout.content, tiles) }
      : layout;
  },
);

export const selectHomepageSections = createSelector(
  [(state: RootState) => state.app.homepage.config, selectHomePhase, selectHomeTilesForToday],
  (config, phase, tiles): HomepageSection[] => {
    const sections = config[phase]?.content ?? emptyList;
    return phase === CRUISE_PHASES.ON_CRUISE ? addTilesToSections(sections, tiles) : sections;
  },
);

/** When the Wi-Fi guide last opened automatically. */
export const selectWifiGuideTrigger = createSelector(
  [(state: RootState) => state.app.homepage.triggerWifiGuide],
  (text) => {
    const lastOpenedAt = parseIsoUtc(text);
    return lastOpenedAt.isValid ? lastOpenedAt : null;
  },
);
