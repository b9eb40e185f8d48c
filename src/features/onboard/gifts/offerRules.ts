import type { DateTime } from "luxon";
import { CREDIT_STATUSES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import type { SurpriseOffer } from "#state/types/account";

/** A gift can be redeemed until its last day on the ship's clock has ended. */
export const getOfferStatus = ({ expirationDate }: Pick<SurpriseOffer, "expirationDate">, now: DateTime) =>
  parseIsoUtc(expirationDate).endOf("day") < now ? CREDIT_STATUSES.EXPIRED : CREDIT_STATUSES.ACTIVE;

/** "03/09/2026" */
export function formatOfferDueDate(date?: string) {
  if (!date) return "mm/dd/yy";
  const [year, month, day] = date.split("-");
  return [month, day, year].join("/");
}

export const hasGiftAmount = (amount: SurpriseOffer["amount"]) => amount !== "" && Number(amount) > 0;
