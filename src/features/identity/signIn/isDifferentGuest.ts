import type { AccountUser, UserRecord } from "#state/types/account";

const getUserIds = ({ token, principal, morrickId, tollardId, details }: UserRecord) => [
  token,
  principal,
  morrickId,
  tollardId ?? details?.tollardId,
  details?.userName?.toLowerCase(),
];

/**
 * Whether `next` is someone other than the signed-in guest. A single matching id means that it is the same guest,
 * because key card logins and account logins may return different sets of ids.
 */
export function isDifferentGuest(signedIn: AccountUser, next: UserRecord) {
  const ids = getUserIds(next);
  return !!signedIn.token && !getUserIds(signedIn).some((id, index) => !!id && id === ids[index]);
}
