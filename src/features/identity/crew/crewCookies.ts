import type { UserRecord } from "#state/types/account";
import { deleteCookie, setCookie } from "./setCookie";

/** The crew's own pages read from these who has signed in. */
export function writeCrewCookies(user: UserRecord) {
  setCookie("userRoles", user.roles);
  setCookie("crewUser", user.principal);
  setCookie("currentUser", user);
}

/** They hold the tokens, and the next person may use the same device. */
export const deleteCrewCookies = () => ["userRoles", "crewUser", "currentUser"].forEach(deleteCookie);
