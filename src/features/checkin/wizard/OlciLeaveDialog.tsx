import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { AlertModal } from "#ui/overlays/AlertModal";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";

interface Props {
  open: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

export function OlciLeaveDialog({ open, onConfirm, onDismiss }: Props) {
  const { formatMessage } = useIntl();
  return (
    <AlertModal
      isOpen={open}
      displayCloseButton={false}
      title={formatMessage(appMessages.OlciLeavingSoSoon)}
      message={formatMessage(appMessages.OlciCheckInProgressSave)}
      buttons={[
        { label: formatMessage(appMessages.OlciExitCheckInConfirm) },
        { label: formatMessage(appMessages.OlciExitCheckInDeny) },
      ]}
      onButtonPress={(code) => (code === DIALOG_BUTTON.FIRST ? onConfirm() : onDismiss())}
    />
  );
}
