import type { AccountUser, UserRecord } from "#state/types/account";

const getUserIds = ({ token, principal, morrickId, tollardId, details }: UserRecord) => [
  token,
  principal,
  morrickId,
  tollardId ?? details?.tollardId,
  details?.userName?.toLowerCase(),
];

/**
 * Whether another guest signs in while one is signed in. A single matching id is enough for the same guest, because
 * logins with a key card and with an account may return different sets of ids.
 */
export function isDifferentGuest(signedIn: AccountUser, next: UserRecord) {
  const ids = getUserIds(next);
  return !!signedIn.token && !getUserIds(signedIn).some((id, index) => !!id && id === ids[index]);
}
