import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { fillPath } from "./fillPath";

/** Returns the path for loading everything that a guest has reserved or saved for the voyage, as a list of days. */
export const getSchedulePath = (state: RootState, principal = selectPrincipal(state)) =>
  fillPath("/guest/v1.0.0/user/:principal/schedule?includeCabin=true", { principal });
