import { appMessages } from "#brand/messages/appMessages";
import type { PriceType } from "#core/kinds";

/** Labels that follow a price, e.g. "Adult" in "$50 / Adult". */
export const priceTypeMessages = {
  adult: appMessages.adult,
  child: appMessages.child,
  childComplimentary: appMessages.childComplimentary,
  excursionComplimentary: appMessages.excursionComplimentary,
  party: appMessages.party,
  person: appMessages.person,
} satisfies Record<PriceType, unknown>;
