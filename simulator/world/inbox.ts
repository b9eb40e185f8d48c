/*
 * Fills a guest's inbox with sample messages and keeps it for as long as the world's store lives.
 * The first request for a guest turns the templates into messages, with times counted back from
 * the ship time of that moment. Later requests return the same array, so the times stand still and
 * changes made to the messages persist. Each guest gets separate message objects.
 */
import { toDateTime } from "./days";
import { getOffers } from "./offers";
import { getShipTime, memoizePerWorld, type World } from "./World";

export interface InboxMessage {
  id: string;
  type: string;
  title: string;
  body: string;
  /** Path of a page in the app. */
  link?: string;
  /** JSON string. */
  attachment?: string;
  /**
   * Starts out true for messages more than 16 hours old, so a new inbox holds both read and unread
   * ones.
   */
  read: boolean;
  /** Time in UTC. */
  created: string;
  /**
   * Equal to `created` when the message is made.
   */
  modified: string;
  /** Local time on the ship. */
  sentShipDateTime: string;
  /**
   * Can lie in the future; the list contains such a message all the same.
   */
  deliverTime: string;
}

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

type MessageTemplate = Pick<InboxMessage, "type" | "title" | "body"> & {
  link?: string;
  attachment?: object;
  /**
   * Fractions are allowed: 0.2 means twelve minutes ago. A negative number puts the delivery in
   * the future.
   */
  hoursAgo: number;
};

/**
 * The position in this list determines the message id, so a template inserted in the middle
 * renumbers those after it. With two offers, they become M10 and M11 and the whale message M12.
 * The list isn't sorted by time: the first offer is 42 minutes old but stands behind messages from
 * the day before.
 */
const getMessageTemplates = (world: World): MessageTemplate[] => [
  {
    type: "announcement",
    title: "Gangway on deck 4, starboard",
    body: "Ketchikan is at your feet. Please have your key card and a photo ID with you when you go ashore, and be back on board by 5:30 PM.",
    hoursAgo: 0.2,
  },
  {
    type: "invitation",
    title: "Tea with the captain",
    body: "Captain Ilvane Morreth would like to meet you: today at 4:00 PM in the Lantern Lounge, deck 8.",
    attachment: {
      headline: "Tea with the captain",
      subhead: "Today at 4:00 PM, Lantern Lounge",
      body: "<p>Captain <b>Ilvane Morreth</b> has sailed these waters for twenty-two years and has a story for each of them.</p><ul><li>Deck 8, forward</li><li>Come as you are</li><li>Children are welcome, and so are their questions</li></ul>",
      link: { text: "See today's events", url: "/events" },
    },
    hoursAgo: 1.5,
  },
  {
    type: "reminder",
    title: "Your excursion starts at 1:30 PM",
    body: "Meet your guide Sorrel at the end of the pier. Bring a rain jacket and shoes that may get wet.",
    link: "/itinerary",
    hoursAgo: 2,
  },
  {
    type: "eu_crew_appreciation",
    title: "Thank the crew",
    body: "What would you like to give to those who look after you? Choose until the last evening.",
    link: "/crewAppreciation",
    hoursAgo: 15,
  },
  {
    type: "offer",
    title: "Two for one at Brenvale Grill",
    body: "Tonight and tomorrow the second dinner is on us. Reserve your table while there are some by the window.",
    link: "/diningAndDrinks",
    hoursAgo: 17,
  },
  {
    type: "ship",
    title: "Clocks go back one hour tonight",
    body: "At 2:00 AM it will be 1:00 AM. The app knows; your wristwatch may not.",
    hoursAgo: 20,
  },
  {
    type: "message",
    title: "Your umbrella has turned up",
    body: "Guest Services keep a striped umbrella with your suite number on it. Come by at any time, deck 5.",
    hoursAgo: 26,
  },
  {
    type: "bvz-notification",
    title: "Twelve wines from three countries",
    body: "The cellar master has put together a tasting for the sea day. Places are few.",
    hoursAgo: 41,
  },
  {
    type: "vq-notification",
    title: "A table at Selvanto is nearly free",
    body: "You are next in line. We send you another message as soon as your table is ready.",
    hoursAgo: 43,
  },
  ...getOffers(world).map(({ offerId, offerTitle, offerMessage, expirationDate }, index) => ({
    type: "marketing_offer",
    title: offerTitle,
    body: offerMessage,
    attachment: { offerId, expirationDate },
    hoursAgo: index ? 44 : 0.7,
  })),
  {
    type: "announcement",
    title: "Whales on the port side",
    body: "The bridge has seen two humpbacks ahead. We slow down for them; the best view is from deck 10, aft.",
    hoursAgo: -1,
  },
];

/** Creates one message of each type. The last message is delivered in an hour. */
function createInitialMessages(world: World): InboxMessage[] {
  // Rounded down to the full minute, so 10:30:45 counts as 10:30:00.
  const now = Math.floor(getShipTime(world) / MINUTE_MS) * MINUTE_MS;
  // `attachment` and `hoursAgo` are taken out so that the spread below doesn't copy the raw object
  // and the template's age into the message.
  return getMessageTemplates(world).map(({ attachment, hoursAgo, ...letter }, index) => {
    // Ship time written in ISO form. Despite its "Z" it isn't UTC, which is why just the date and
    // the "HH:MM" part are used below.
    const deliveryTime = new Date(now - hoursAgo * HOUR_MS).toISOString();
    // Subtracting the offset turns ship time into UTC. With an offset of -8 at 10:30, a message
    // from two hours ago is delivered at 08:30 and created at 16:30 UTC. The maximum keeps a
    // message with a future delivery from being created in the future: its creation time is now.
    const createdAt = new Date(now - (Math.max(hoursAgo, 0) + world.offsetHours) * HOUR_MS).toISOString();
    return {
      id: `M${index + 1}`,
      ...letter,
      attachment: attachment && JSON.stringify(attachment),
      read: hoursAgo > 16,
      created: createdAt,
      modified: createdAt,
      sentShipDateTime: toDateTime(deliveryTime.slice(0, 10), deliveryTime.slice(11, 16)),
      deliverTime: toDateTime(deliveryTime.slice(0, 10), deliveryTime.slice(11, 16)),
    };
  });
}

/**
 * Lists by guest, filled on a guest's first request.
 */
const getInboxesByGuest = memoizePerWorld(() => new Map<string, InboxMessage[]>());

/** Returns the operator's messages to a guest on board. */
export function getInbox(world: World, guest: string): InboxMessage[] {
  // The guest isn't checked, so an unfamiliar id gets a full inbox too. For a known guest, the
  // set() below just stores the same array again.
  const messages = getInboxesByGuest(world).get(guest) ?? createInitialMessages(world);
  getInboxesByGuest(world).set(guest, messages);
  return messages;
}
