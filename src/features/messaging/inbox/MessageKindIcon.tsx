import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { NOTIFICATION_TYPES, type NotificationType } from "#core/kinds";
import { BellIcon } from "#ui/icons/BellIcon";
import { createIcon } from "#ui/icons/createIcon";
import { GiftIcon } from "#ui/icons/GiftIcon";
import { AccentIcon } from "#ui/icons/IconWrapper";
import { ShipIcon } from "#ui/icons/ShipIcon";

const AnnouncementIcon = createIcon(
  <path d="M4 9.75h3.5L17.5 5v14l-10-4.75H4zM7.5 9.75v4.5M8.25 14.5l1.5 5h2.5l-1.25-3.75M20 10.25v3.5" />,
);
const InvitationIcon = createIcon(
  <path d="M3.5 9.5 12 4l8.5 5.5V19a1 1 0 0 1-1 1h-15a1 1 0 0 1-1-1zM3.75 10 12 15.25 20.25 10M8 8.5h8M8 11.75h8" />,
);
const OfferIcon = createIcon(
  <>
    <path d="M12.25 3.75h7.5a.5.5 0 0 1 .5.5v7.5L11.5 20.5 3.5 12.5z" />
    <circle cx="16.25" cy="7.75" r="1.25" />
  </>,
);

const reminder = { Icon: BellIcon, text: appMessages.inboxReminder };
const MESSAGE_KINDS: Partial<Record<NotificationType, { Icon: typeof BellIcon; text: MessageDescriptor }>> = {
  [NOTIFICATION_TYPES.ANNOUNCEMENT]: { Icon: AnnouncementIcon, text: appMessages.inboxAnnouncement },
  [NOTIFICATION_TYPES.INVITATION]: { Icon: InvitationIcon, text: appMessages.inboxInvitation },
  [NOTIFICATION_TYPES.OFFER]: { Icon: OfferIcon, text: appMessages.inboxOffer },
  [NOTIFICATION_TYPES.MARKETING_OFFER]: { Icon: GiftIcon, text: appMessages.inboxOffer },
  [NOTIFICATION_TYPES.SHIP]: { Icon: ShipIcon, text: appMessages.inboxShipnotice },
};

/** Icon for the type of an inbox message. */
export function MessageKindIcon({ type }: { type?: NotificationType }) {
  const { formatMessage } = useIntl();
  const { Icon, text } = (type && MESSAGE_KINDS[type]) ?? reminder;
  return <AccentIcon role="img" aria-label={formatMessage(text)} IconComponent={<Icon />} width="24px" height="24px" />;
}
