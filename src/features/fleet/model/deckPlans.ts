import type { ContentRecord } from "#state/shapes/content";
import type { DeckPlan, ShipDeck } from "#state/shapes/ship";

interface FileReference {
  ref?: string;
}

export type DeckPlanRecord = ContentRecord<{
  decks?: { name?: string; image?: FileReference }[];
  deckplan?: FileReference;
  "accessible-routes"?: FileReference;
  "routes-text"?: FileReference;
  defaultDeckIndex?: number | string;
}>;

export function mapDeckplanContent({ data, files = {} }: DeckPlanRecord): DeckPlan {
  const pathOf = (file?: FileReference) => files[file?.ref ?? ""]?.path;
  return {
    decks: (data.decks ?? []).map(({ name, image }) => ({ name, image: pathOf(image) })),
    deckplan: pathOf(data.deckplan),
    accessibleRoutes: pathOf(data["accessible-routes"]),
    routesText: pathOf(data["routes-text"]),
    defaultDeckIndex: data.defaultDeckIndex ?? 0,
  };
}

/** The place in the list of the deck to show first, which is named by its number. */
export function defaultDeck({ decks = [], defaultDeckIndex }: DeckPlan) {
  const index = decks.findIndex(({ name = "" }) => {
    const number = /Deck (\d{1,2})/i.exec(name)?.[1];
    return number !== undefined && Number(number) === Number(defaultDeckIndex);
  });
  return Math.max(index, 0);
}

/** The first deck with this number in its name, -1 if there is none. A link may ask for it. */
export const findDeck = (decks: readonly ShipDeck[] = [], number: string) =>
  decks.findIndex(({ name }) => name?.includes(`Deck ${number}`));
