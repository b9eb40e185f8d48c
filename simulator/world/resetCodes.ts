import { type Account, PASSWORD_RESET_CODE } from "./accounts";
import { getUtcTime, memoizePerWorld, type World } from "./World";

const HOUR_MS = 3_600_000;

const getIssuedCodes = memoizePerWorld(() => new Map<Account, { code: string; until: number }>());

/** Returns a password reset code that is valid for an hour and can be used once. */
export function issueResetCode(world: World, account: Account) {
  const code = String(100_000 + Math.floor(Math.random() * 900_000));
  getIssuedCodes(world).set(account, { code, until: getUtcTime(world) + HOUR_MS });
  return code;
}

/**
 * Whether a password reset code is valid. Each code can only be used once, except for the one in the simulated emails.
 */
export function redeemResetCode(world: World, account: Account, code: string) {
  if (code === PASSWORD_RESET_CODE) return true;
  const issuedCode = getIssuedCodes(world).get(account);
  if (issuedCode?.code !== code || issuedCode.until < getUtcTime(world)) return false;
  return getIssuedCodes(world).delete(account);
}
