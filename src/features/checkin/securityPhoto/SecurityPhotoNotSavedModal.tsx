import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { selectSecurityPhotosError } from "../selectors";

/** Drawer that tells the guest that the last photo couldn't be saved. */
export function SecurityPhotoNotSavedModal() {
  const { formatMessage } = useIntl();
  const error = useSelector(selectSecurityPhotosError);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => setIsOpen(!!error), [error]);
  return (
    <DrawerModal
      open={isOpen}
      position="bottom"
      title={toTitleCase(formatMessage(appMessages.tryAgain))}
      message={formatMessage(appMessages.securityPhotoNotSaved)}
      onButtonPress={() => setIsOpen(false)}
    />
  );
}
