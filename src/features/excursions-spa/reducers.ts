import type { Slices } from "#state/Slices";
import { allCruiseShorex, images, reservations } from "./excursions/reducers";
import { spaReducer } from "./spa/reducers";

export const reducers = {
  app: { shorex: { images, reservations } },
  cruise: { allCruiseShorex, spa: spaReducer },
} satisfies Slices;
