import { ASHORE } from "./ashore";
import { createLogosAndOffers } from "./createLogosAndOffers";
import { DECK } from "./deck";
import { DECK_PLANS } from "./decks";
import { FOOD } from "./food";
import { LANDSCAPES } from "./landscapes";
import { ROOMS } from "./rooms";
import { SPA } from "./spa";

const SCENES: Record<string, () => string> = { ...LANDSCAPES, ...ASHORE, ...DECK, ...ROOMS, ...FOOD, ...SPA };

const PICTURES = new Map(
  Object.entries({ ...SCENES, ...DECK_PLANS, ...createLogosAndOffers((name) => SCENES[name]?.() ?? "") }),
);

const cache = new Map<string, string>();

/** The drawing of that name, as an SVG file. */
export function getPictureSvg(name: string): string | undefined {
  const draw = PICTURES.get(name);
  if (!draw) return undefined;
  const markup = cache.get(name) ?? draw();
  cache.set(name, markup);
  return markup;
}
