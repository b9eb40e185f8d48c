import { addDays } from "./days";
import type { World } from "./World";

/** Returns the gifts that are announced in the guest's inbox. */
export const getOffers = (world: World) => [
  {
    offerId: "GIFT25",
    offerTitle: "Twenty-five dollars, on us",
    offerMessage: "We kept you waiting at the gangway. Please have a drink, a pastry or a pair of warm socks on us.",
    offer: "Onboard credit",
    amount: "25",
    location: "any bar, café or shop on board",
    firstName: "Orvan",
    lastName: "Tessaly",
    expirationDate: addDays(world.today, 4),
    terms: "For one guest. Not payable in cash, valid until the last evening.",
  },
  {
    offerId: "SPA15",
    offerTitle: "Fifteen percent off at the spa",
    offerMessage: "Quiet afternoon in Ketchikan: the spa has room for you.",
    offer: "Treatment discount",
    amount: "15",
    location: "Stillwater Spa, deck 9",
    firstName: "Orvan",
    lastName: "Tessaly",
    expirationDate: addDays(world.today, -1),
    terms: "For treatments on the day of the offer.",
  },
];
