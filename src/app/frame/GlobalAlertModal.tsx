import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { globalAlertActions } from "#state/slices/modals";
import { NativeModal } from "#ui/overlays/NativeModal";
import { useAppDispatch } from "../store/useAppDispatch";

/** What any screen has to tell, wherever the guest goes meanwhile. */
export function GlobalAlertModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isOpen, title, message, buttonText } = useSelector((state: RootState) => state.app.modals.globalAlert);
  return (
    <NativeModal
      type="ALERT"
      isOpen={isOpen}
      title={title}
      message={message}
      buttons={{ ok: { label: buttonText || formatMessage(appMessages.ok) } }}
      onButtonPress={() => dispatch(globalAlertActions.closeGlobalAlert())}
    />
  );
}
