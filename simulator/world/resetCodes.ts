import { type Account, RESET_CODE } from "./accounts";
import { perWorld, type World, worldTime } from "./World";

const HOUR_MS = 3_600_000;

const issued = perWorld(() => new Map<Account, { code: string; until: number }>());

/** Lets the guest choose a new password: once, within an hour. */
export function issueResetCode(world: World, account: Account) {
  const code = String(100_000 + Math.floor(Math.random() * 900_000));
  issued(world).set(account, { code, until: worldTime(world) + HOUR_MS });
  return code;
}

/** Whether the code holds for this guest. The one in the e-mails always does. */
export function takeResetCode(world: World, account: Account, code: string) {
  if (code === RESET_CODE) return true;
  const own = issued(world).get(account);
  if (own?.code !== code || own.until < worldTime(world)) return false;
  return issued(world).delete(account);
}
