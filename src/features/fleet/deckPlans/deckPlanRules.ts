import { type FileRef, resolveFileRef } from "#core/contentFiles";
import type { ContentRecord } from "#state/types/content";
import type { DeckPlan, ShipDeck } from "#state/types/ship";

type DeckPlanRecord = ContentRecord<{
  decks?: { name?: string; image?: FileRef }[];
  deckplan?: FileRef;
  "accessible-routes"?: FileRef;
  "routes-text"?: FileRef;
  defaultDeckIndex?: number | string;
}>;

export function mapDeckplanContent({ data, files }: DeckPlanRecord): DeckPlan {
  const getFilePath = (key: keyof typeof data) => resolveFileRef(data, key, files)?.path;
  return {
    decks: (data.decks ?? []).map((deck) => ({ name: deck.name, image: resolveFileRef(deck, "image", files)?.path })),
    deckplan: getFilePath("deckplan"),
    accessibleRoutes: getFilePath("accessible-routes"),
    routesText: getFilePath("routes-text"),
    defaultDeckIndex: data.defaultDeckIndex ?? 0,
  };
}

/**
 * Returns the index of the deck to show first. Despite its name, `defaultDeckIndex` isn't an index, but the number in
 * the deck's name.
 */
export function getDefaultDeckIndex({ decks = [], defaultDeckIndex }: DeckPlan) {
  const index = decks.findIndex(({ name = "" }) => {
    const number = /Deck (\d{1,2})/i.exec(name)?.[1];
    return number !== undefined && Number(number) === Number(defaultDeckIndex);
  });
  return Math.max(index, 0);
}

/** Returns the index of the first deck with this number in its name, or -1 if there is none. */
export const findDeckIndex = (decks: readonly ShipDeck[] = [], number: string) =>
  decks.findIndex(({ name }) => name?.includes(`Deck ${number}`));
