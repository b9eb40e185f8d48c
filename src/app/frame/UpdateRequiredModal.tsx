import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { settings } from "#core/settings";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { selectAppUpdateAlert } from "#state/selectors/modals";
import { appUpdateActions } from "#state/slices/modals";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { useAppDispatch } from "../store/useAppDispatch";

/** Dialog that asks the guest to install a new version of the app. */
export function UpdateRequiredModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = !!useSelector(selectAppUpdateAlert);
  const openAppStore = () => {
    dispatch(appUpdateActions.hideAlert());
    openInAppBrowserUrl(deviceDetect().isIOS ? settings.IOS_STORE_URL : settings.ANDROID_STORE_URL);
  };
  return (
    <NativeModal
      type="ALERT"
      isOpen={isOpen}
      displayCloseButton={false}
      title={formatMessage(appMessages.updateRequired)}
      message={formatMessage(appMessages.updateApp)}
      buttons={{ ok: { label: formatMessage(appMessages.updateNow) } }}
      // A native alert doesn't report which button was tapped, so open the app store for every code except `NONE`,
      // which means a tap outside the dialog.
      onButtonPress={(code) => code !== DIALOG_BUTTON.NONE && openAppStore()}
    />
  );
}
