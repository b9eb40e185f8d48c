import { logApp } from "#core/loggers";
import { findFirstFlag, findFirstValue, type PluginPayload, parseFlag } from "./payloadFields";

const TAP_ACTIONS = ["tap", "open", "action", "default", "click", "clicked", "open_url"];

/** Whether the guest has tapped the message. Each plugin reports taps in a different field. */
function wasTapped(payload: PluginPayload) {
  const action = findFirstValue(payload, "actionId", "action", "actionType", "category", "type");
  return (
    String(payload.source).toLowerCase() === "click" ||
    findFirstFlag(payload, "wasTapped", "userInteraction", "opened", "selected", "tap", "extra.wasTapped") ||
    TAP_ACTIONS.includes(String(action).toLowerCase()) ||
    parseFlag(payload.userTapped) ||
    parseFlag(payload.notification_tapped) ||
    // Treat a message that arrived in the background as tapped.
    findFirstFlag(payload, "notification_foreground", "foreground", "extra.notification_foreground") === false
  );
}

/**
 * Returns the link of a message that the guest has tapped, or undefined if the message only arrived while the app was
 * open.
 */
export function getDestinationIfTapped(payload: PluginPayload): string | undefined {
  const destination = findFirstValue(
    payload,
    "link",
    "extra.destination",
    "extra.data.destination",
    "data.destination",
    "data.link",
    "payload.destination",
    "payload.link",
    "url",
  );
  if (!destination) {
    logApp("messageHandler ignoring message: no destination found");
    return undefined;
  }
  return wasTapped(payload) ? String(destination) : undefined;
}
