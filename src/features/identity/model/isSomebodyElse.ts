import type { AccountUser, UserRecord } from "#state/shapes/account";

const idsOf = ({ token, principal, morrickId, tollardId, details }: UserRecord) => [
  token,
  principal,
  morrickId,
  tollardId ?? details?.tollardId,
  details?.userName?.toLowerCase(),
];

/** Whether another guest signs in while one is signed in. A key card and an account may share any of the ids. */
export function isSomebodyElse(signedIn: AccountUser, next: UserRecord) {
  const ids = idsOf(next);
  return !!signedIn.token && !idsOf(signedIn).some((id, index) => !!id && id === ids[index]);
}
