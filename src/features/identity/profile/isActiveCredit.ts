import type { FutureCruiseCredit } from "#state/types/account";

export const isActiveCredit = ({
  status,
  statusDescription,
}: Pick<FutureCruiseCredit, "status" | "statusDescription">) =>
  statusDescription?.toLowerCase() === "active" || status?.toLowerCase() === "o";
