import { joinNames } from "#core/text";
import type { CrewUserOption } from "#state/RootState";
import type { PartyMember } from "#state/types/account";

/** The guests, without the crew among them, by last name. */
export const toCrewUserOptions = (users: readonly PartyMember[]): CrewUserOption[] =>
  users
    .filter((user) => !("crewId" in user))
    .sort((one, other) => (one.lastName && other.lastName ? one.lastName.localeCompare(other.lastName) : 0))
    .map((user) => ({ label: `${joinNames(user)} (${user.cabin})`, userID: user.userID }));
