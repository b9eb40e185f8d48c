import { type ComponentType, useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshMyCruiseTokenAction } from "#state/actions/account";
import { selectMyCruiseTokenExpired, selectUser } from "#state/selectors/account";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { DIALOG_BUTTON } from "./dialogButton";
import { NativeModal } from "./NativeModal";

export interface MyCruiseVerificationProps {
  verificationRequired: boolean;
  /**
   * Runs the callback. If the last verification has expired, the guest must enter their password first. `message`
   * explains the reason to the guest.
   */
  verifyMyCruise: (request: { callback: () => void; message?: string }) => void;
}

const TOKEN_REFRESH_ACTIONS = [refreshMyCruiseTokenAction.type];

/**
 * Controls the password dialog. Keeps the callback that was passed to `verifyMyCruise` until the password has been
 * accepted.
 */
function useMyCruiseVerification() {
  const dispatch = useDispatch();
  const isVerifying = useIsWaitingFor(TOKEN_REFRESH_ACTIONS);
  const isExpired = useSelector(selectMyCruiseTokenExpired);
  const hasMyCruiseConnection = !!useSelector(selectUser).myCruiseConnection;
  const verificationRequired = !!isExpired && hasMyCruiseConnection;

  const pendingCallback = useRef<() => void>(undefined);
  const [dialog, setDialog] = useState<{ isOpen: boolean; message?: string }>({ isOpen: false });

  const verifyMyCruise: MyCruiseVerificationProps["verifyMyCruise"] = ({ callback, message }) => {
    if (!verificationRequired) return callback();
    pendingCallback.current = callback;
    setDialog({ isOpen: true, message });
  };
  useEffect(() => {
    if (verificationRequired) return;
    pendingCallback.current?.();
    pendingCallback.current = undefined;
    // A sync may have renewed the verification while the dialog was open, so close the dialog.
    setDialog({ isOpen: false });
  }, [verificationRequired]);
  useEffect(() => {
    // The guest has cancelled, or the password was wrong. Forget the callback so that it doesn't run after the next
    // password check.
    if (!dialog.isOpen && !isVerifying) pendingCallback.current = undefined;
  }, [dialog.isOpen, isVerifying]);

  const closeDialog = () => setDialog({ isOpen: false });
  const submitPassword = (password: string) => dispatch(refreshMyCruiseTokenAction({ password }));
  return { verificationRequired, verifyMyCruise, isVerifying, dialog, closeDialog, submitPassword };
}

/** Adds a password check to a screen where guests change personal data. */
export function withMyCruiseVerification<Props extends MyCruiseVerificationProps>(Component: ComponentType<Props>) {
  return function WithMyCruiseVerification(props: Omit<Props, keyof MyCruiseVerificationProps>) {
    const { formatMessage } = useIntl();
    const { verificationRequired, verifyMyCruise, isVerifying, dialog, closeDialog, submitPassword } =
      useMyCruiseVerification();
    return (
      <>
        <LoadingOverlay display={isVerifying} />
        <Component {...({ ...props, verificationRequired, verifyMyCruise } as unknown as Props)} />
        <NativeModal
          type="PASSWORD"
          isOpen={dialog.isOpen}
          title={formatMessage(appMessages.securityCheck)}
          message={dialog.message ?? formatMessage(appMessages.enterPasswordToUpdateInfo)}
          buttons={{ ok: { label: formatMessage(appMessages.submit) } }}
          onButtonPress={(code, { value = "" } = { value: "" }) => {
            closeDialog();
            if (code === DIALOG_BUTTON.FIRST) submitPassword(value);
          }}
        />
      </>
    );
  };
}
