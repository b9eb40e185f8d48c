import type { SurpriseOffer } from "#state/types/account";

/** Formats an ISO date as MM/DD/YYYY. */
export function formatOfferDueDate(date?: string) {
  if (!date) return "mm/dd/yy";
  const [year, month, day] = date.split("-");
  return [month, day, year].join("/");
}

export const hasGiftAmount = (amount: SurpriseOffer["amount"]) => amount !== "" && Number(amount) > 0;
