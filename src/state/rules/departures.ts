import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { AT_YOUR_LEISURE_TIME, parseIsoUtc } from "#core/time";

interface DepartureTimeDisplay {
  atYourLeisure: boolean;
  uiTextTime: MessageDescriptor | string;
}

export function departureTimeDisplay(time?: string): DepartureTimeDisplay {
  const start = parseIsoUtc(time);
  if (time === AT_YOUR_LEISURE_TIME || !start.isValid)
    return { atYourLeisure: true, uiTextTime: appMessages.atYourLeisure };
  return { atYourLeisure: false, uiTextTime: start.toFormat("h:mm a") };
}

export const departureTimeText =
  ({ formatMessage }: { formatMessage: (message: MessageDescriptor) => string }) =>
  ({ uiTextTime }: DepartureTimeDisplay) =>
    typeof uiTextTime === "string" ? uiTextTime : formatMessage(uiTextTime);
