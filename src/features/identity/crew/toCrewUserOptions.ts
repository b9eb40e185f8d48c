import { joinNames } from "#core/text";
import type { CrewUserOption } from "#state/RootState";
import type { PartyMember } from "#state/types/account";

/** Returns the options for selecting a guest, sorted by last name. Crew members are left out. */
export const toCrewUserOptions = (users: readonly PartyMember[]): CrewUserOption[] =>
  users
    .filter((user) => !("crewId" in user))
    .sort((one, other) => (one.lastName && other.lastName ? one.lastName.localeCompare(other.lastName) : 0))
    .map((user) => ({ label: `${joinNames(user)} (${user.cabin})`, userID: user.userID }));
