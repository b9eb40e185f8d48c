/*
 * Finds a drawing by name, draws it on first request and keeps the text for later ones.
 */
import { ASHORE } from "./ashore";
import { DECK } from "./deck";
import { DECK_PLANS } from "./decks";
import { FOOD } from "./food";
import { LANDSCAPES } from "./landscapes";
import { lettering } from "./lettering";
import { ROOMS } from "./rooms";
import { SPA } from "./spa";

const SCENES: Record<string, () => string> = { ...LANDSCAPES, ...ASHORE, ...DECK, ...ROOMS, ...FOOD, ...SPA };

/**
 * On equal names the later group wins. Lettering can ask for a scene by name and gets empty text
 * if there is none.
 */
const PICTURES = new Map(Object.entries({ ...SCENES, ...DECK_PLANS, ...lettering((name) => SCENES[name]?.() ?? "") }));

const kept = new Map<string, string>();

/** The drawing of that name, as an SVG file. */
export function picture(name: string): string | undefined {
  const draw = PICTURES.get(name);
  if (!draw) return undefined;
  const found = kept.get(name) ?? draw();
  kept.set(name, found);
  return found;
}
