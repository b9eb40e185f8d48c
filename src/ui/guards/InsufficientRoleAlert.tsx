import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { NativeModal } from "../overlays/NativeModal";
import { useGoBack } from "../overlays/useGoBack";

/** Tells someone of the crew that this page isn't theirs, and leads back. */
export function InsufficientRoleAlert() {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  return (
    <NativeModal isOpen type="ALERT" message={formatMessage(appMessages.insufficientRole)} onButtonPress={goBack} />
  );
}
