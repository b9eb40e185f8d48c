import type { UserRecord } from "#state/types/account";
import { deleteCookie, setCookie } from "./setCookie";

/** Saves the signed-in crew member's data in cookies for the separate crew pages. */
export function writeCrewCookies(user: UserRecord) {
  setCookie("userRoles", user.roles);
  setCookie("crewUser", user.principal);
  setCookie("currentUser", user);
}

/** Deletes the cookies on sign-out. They contain tokens, and another person may use the device next. */
export const deleteCrewCookies = () => ["userRoles", "crewUser", "currentUser"].forEach(deleteCookie);
