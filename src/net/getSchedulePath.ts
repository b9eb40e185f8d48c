import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { fillPath } from "./fillPath";

/** Returns the path of the guest's schedule. The response lists everything that they have reserved or saved, by day. */
export const getSchedulePath = (state: RootState, principal = selectPrincipal(state)) =>
  fillPath("/guest/v1.0.0/user/:principal/schedule?includeCabin=true", { principal });
