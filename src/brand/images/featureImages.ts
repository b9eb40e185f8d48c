import bookings from "./features/bookings.svg?no-inline";
import chat from "./features/chat.svg?no-inline";
import deckplans from "./features/deckplans.svg?no-inline";
import dining from "./features/dining.svg?no-inline";
import events from "./features/events.svg?no-inline";
import feedback from "./features/feedback.svg?no-inline";
import inRoomOrdering from "./features/inRoomOrdering.svg?no-inline";
import itinerary from "./features/itinerary.svg?no-inline";
import pressreader from "./features/pressreader.svg?no-inline";
import profile from "./features/profile.svg?no-inline";
import shorex from "./features/shorex.svg?no-inline";
import statement from "./features/statement.svg?no-inline";

/** Pictures for features that aren't available yet, by route key. */
export const featureImages: Record<string, string> = {
  bookings,
  chat,
  deckplans,
  dining,
  events,
  feedback,
  inRoomOrdering,
  itinerary,
  pressreader,
  profile,
  shorex,
  statement,
};
