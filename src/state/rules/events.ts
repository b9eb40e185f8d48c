import type { DateTime } from "luxon";
import { originTypeXDining } from "#core/constants";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { parseDateUtc, parseIsoUtc } from "#core/time";
import type { CruiseEvent } from "../types/ship";

type SharedEventField = "id" | "title" | "description" | "location" | "deck" | "active" | "duration" | "noEnd";

/** Event in the format that the screens use. Times are in the ship's local time. */
export interface ShipEvent extends Pick<CruiseEvent, SharedEventField | "originType" | "allowReservation"> {
  type: typeof SCHEDULE_ITEM_TYPES.EVENT;
  startTime: DateTime;
  endTime: DateTime;
  /** Only set for events with tickets, as is `isAvailable`. */
  isSoldOut?: boolean;
  isAvailable?: boolean;
  xDiningEvent?: CruiseEvent;
}

const parseCompactTimestamp = (text?: string) => parseDateUtc(text, "yyyyMMddHHmmss");

export function toShipEvent(event: CruiseEvent): ShipEvent {
  const startTime = event.startDateTime ? parseCompactTimestamp(event.startDateTime) : parseIsoUtc(event.startTime);
  const type = SCHEDULE_ITEM_TYPES.EVENT;
  if (event.originType !== originTypeXDining) {
    return { ...event, endTime: parseIsoUtc(event.endTime), startTime, type };
  }
  const { eventId, eventName, venueName, allowReservation, description, endDateTime, originType, inventory } = event;
  return {
    xDiningEvent: event,
    id: eventId ?? event.id,
    title: eventName,
    location: venueName,
    allowReservation,
    description,
    endTime: parseCompactTimestamp(endDateTime),
    startTime,
    originType,
    type,
    isSoldOut: !inventory?.some(({ status }) => status !== "Sold Out"),
    isAvailable: !!inventory?.some(({ status }) => status === "Available"),
  };
}
