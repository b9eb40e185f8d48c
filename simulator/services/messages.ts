/*
 * Lists the signed-in guest's messages and marks them as read. Both routes use ownMessages, which
 * returns an empty list for anyone not on board.
 */
import { notFound } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { inboxOf } from "../world/inbox";
import { guestsOnBoard } from "../world/parties";
import { worldTime } from "../world/World";

/** The operator writes to those on board. */
const ownMessages = ({ world, account }: SignedInCall) => {
  // Compares the person objects themselves, so a copy with the same id would not match.
  const guest = guestsOnBoard(world).find((person) => person === account.person);
  return guest ? inboxOf(world, guest.id) : [];
};

export const messages: Service = {
  signedIn: {
    "GET /messages": (call) => (call.query.audienceList === call.account.person?.id ? ownMessages(call) : []),
    "POST /messages/read/:id": (call) => {
      // Searches only the caller's messages; any other id is refused.
      const message = ownMessages(call).find(({ id }) => id === call.params.id);
      if (!message) throw notFound("Message");
      message.read = true;
      message.modified = new Date(worldTime(call.world)).toISOString();
    },
  },
};
