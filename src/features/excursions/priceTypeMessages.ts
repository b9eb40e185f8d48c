import { appMessages } from "#brand/messages/appMessages";
import type { PriceType } from "#core/kinds";

/** What stands behind a price. */
export const priceTypeMessages = {
  adult: appMessages.adult,
  child: appMessages.child,
  childComplimentary: appMessages.childComplimentary,
  excursionComplimentary: appMessages.excursionComplimentary,
  party: appMessages.party,
  person: appMessages.person,
} satisfies Record<PriceType, unknown>;
