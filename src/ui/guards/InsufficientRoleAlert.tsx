import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "../hooks/usePageTitle";
import { NativeModal } from "../overlays/NativeModal";
import { useGoBack } from "../overlays/useGoBack";

/** Alert for crew members whose role doesn't allow access to a page. The button returns to the previous page. */
export function InsufficientRoleAlert() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.alert));
  const goBack = useGoBack();
  return (
    <NativeModal isOpen type="ALERT" message={formatMessage(appMessages.insufficientRole)} onButtonPress={goBack} />
  );
}
