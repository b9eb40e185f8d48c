import { CRUISE_PHASES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import type { RootState } from "../RootState";
import type { HomepageConfig, HomepageSection, HomeTile } from "../types/content";
import { selectCruisePhase } from "./bookings";
import { createSelector, emptyList, emptyRecord } from "./createSelector";
import { selectIsOnVoyage } from "./featureState";
import { selectShipDate } from "./ship";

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

/**
 * Cruise phase that determines the content of the home page. A guest who loses the connection at sea must not see the
 * content for guests who are preparing for their voyage.
 */
export const selectHomePhase = (state: RootState) =>
  selectIsOnVoyage(state) ? CRUISE_PHASES.ON_CRUISE : selectCruisePhase(state);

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

/** Text below the home page's sections. */
export const selectHomeCopyBlockForPhase = (state: RootState) =>
  state.app.homepage.copyBlock.find(({ category }) => category?.includes(selectHomePhase(state)));

export const selectMarketingCards = (state: RootState) => state.app.homepage.marketingCard;

export const selectCruise101 = createSelector([(state: RootState) => state.app.homepage], (homepage) => ({
  accordions: homepage.cruise101,
  header: homepage.cruise101Header,
}));

/** When the Wi-Fi guide last opened automatically. */
export const selectWifiGuideTrigger = createSelector(
  [(state: RootState) => state.app.homepage.triggerWifiGuide],
  (text) => {
    const lastOpenedAt = parseIsoUtc(text);
    return lastOpenedAt.isValid ? lastOpenedAt : null;
  },
);

export const selectCrewAppreciationConfig = (state: RootState) => {
  const { crewAppreciation } = state.app.homepage;
  return crewAppreciation[selectHomePhase(state)] ?? crewAppreciation.DEFAULT;
};
