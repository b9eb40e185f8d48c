import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { ActionLink } from "#ui/buttons/ActionLink";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { Link } from "#ui/text/Typography";

interface Props {
  open: boolean;
  onClose: () => void;
}

/** Drawer with information about visa requirements and links to more details. */
export function VisaRequirementDrawer({ open, onClose }: Props) {
  const { formatMessage } = useIntl();
  const renderLink = (label: MessageDescriptor, target: MessageDescriptor) => (
    <Link component={ActionLink} key={label.id} callback={() => openInAppBrowserUrl(formatMessage(target))}>
      {formatMessage(label)}
    </Link>
  );
  return (
    <DrawerModal
      open={open}
      position="bottom"
      title={formatMessage(appMessages.visaDrawerHeading)}
      titleAlign="left"
      onButtonPress={onClose}
      message={
        <span style={{ whiteSpace: "pre-line" }}>
          {formatMessage(appMessages.visaDrawerParagraph, {
            lineBreak: "\n\n",
            passportsLink: renderLink(appMessages.passportLinkText, appMessages.passportsLinkTarget),
            visasLink: renderLink(appMessages.visaLinkText, appMessages.visasLinkTarget),
            vaccinationsLink: renderLink(appMessages.vaccinationsLinkText, appMessages.vaccinationsLinkTarget),
          })}
        </span>
      }
    />
  );
}
