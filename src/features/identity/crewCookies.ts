import type { UserRecord } from "#state/shapes/account";

const ONE_YEAR_S = 365 * 24 * 3600;
const NAMES = ["userRoles", "crewUser", "currentUser"] as const;

const write = (name: string, value: string, maxAge: number) => {
  // biome-ignore lint/suspicious/noDocumentCookie: not every web view has the newer way
  document.cookie = `${name}=${value}; path=/; max-age=${maxAge}`;
};

/** The crew's own pages read from these who has signed in. */
export function writeCrewCookies(user: UserRecord) {
  const values = { userRoles: user.roles, crewUser: user.principal, currentUser: user };
  for (const name of NAMES) write(name, encodeURIComponent(JSON.stringify(values[name]) ?? ""), ONE_YEAR_S);
}

/** They hold the tokens, and the next person may use the same device. */
export function deleteCrewCookies() {
  for (const name of NAMES) write(name, "", 0);
}
