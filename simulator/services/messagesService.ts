/*
 * Lists the signed-in guest's inbox and marks single messages in it as read, with both routes
 * going through one lookup of the guest on board.
 */
import { notFound } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { getInbox } from "../world/inbox";
import { getGuestsOnBoard } from "../world/parties";
import { getUtcTime } from "../world/World";

/** Returns the operator's messages to the signed-in guest. Only guests on board receive messages. */
const getOwnMessages = ({ world, account }: SignedInCall) => {
  // An account without a person matches nobody, so the result is an empty list, not an error.
  const guest = getGuestsOnBoard(world).find((person) => person === account.person);
  return guest ? getInbox(world, guest.id) : [];
};

export const messagesService: Service = {
  signedIn: {
    "GET /messages": (call) => (call.query.audienceList === call.account.person?.id ? getOwnMessages(call) : []),
    "POST /messages/read/:id": (call) => {
      const message = getOwnMessages(call).find(({ id }) => id === call.params.id);
      // A guest ashore has an empty list and ends here too.
      if (!message) throw notFound("Message");
      message.read = true;
      message.modified = new Date(getUtcTime(call.world)).toISOString();
    },
  },
};
