import { seascape } from "./seascape";

/** `fallback` stands where a card has no picture of its own. */
export const cardImages = { fallback: seascape };
