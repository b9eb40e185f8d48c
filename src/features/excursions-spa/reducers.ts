import type { Slices } from "#state/Slices";
import { allCruiseShorex, images, reservations } from "./excursions/reducers";

export const reducers = {
  app: { shorex: { images, reservations } },
  cruise: { allCruiseShorex },
} satisfies Slices;
