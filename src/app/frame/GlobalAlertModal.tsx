import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { globalAlertActions } from "#state/slices/modals";
import { NativeModal } from "#ui/overlays/NativeModal";
import { useAppDispatch } from "../store/useAppDispatch";

/** Alert that any screen can open. It stays open when the guest opens another page. */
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
