import { type ComponentType, useEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshMyCruiseTokenAction } from "#state/actions/account";
import { selectMyCruiseTokenExpired, selectUser } from "#state/selectors/account";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { usePatientDispatch } from "../hooks/usePatientDispatch";
import { LoadingOverlay } from "../layout/LoadingOverlay";
import { NativeModal } from "./NativeModal";

export interface MyCruiseVerification {
  verificationRequired: boolean;
  /** Runs the callback: at once, or after the guest has given the password. `message` says what it is for. */
  verifyMyCruise: (request: { callback: () => void; message?: string }) => void;
}

const refreshing = [refreshMyCruiseTokenAction.type];

/** Gives a screen the check of the password that stands before changes of personal data. */
export function withMyCruiseVerification<Props extends MyCruiseVerification>(Component: ComponentType<Props>) {
  return function WithMyCruiseVerification(props: Omit<Props, keyof MyCruiseVerification>) {
    const { formatMessage } = useIntl();
    const { send, isHeldBack } = usePatientDispatch(refreshMyCruiseTokenAction.type);
    const isRefreshing = useIsWaitingFor(refreshing);
    const isExpired = useSelector(selectMyCruiseTokenExpired);
    const hasConnection = !!useSelector(selectUser).myCruiseConnection;
    const verificationRequired = !!isExpired && hasConnection;

    const waiting = useRef<() => void>(undefined);
    const [dialog, setDialog] = useState<{ isOpen: boolean; message?: string }>({ isOpen: false });

    const verifyMyCruise: MyCruiseVerification["verifyMyCruise"] = ({ callback, message }) => {
      if (!verificationRequired) return callback();
      waiting.current = callback;
      setDialog({ isOpen: true, message });
    };
    useEffect(() => {
      if (verificationRequired) return;
      waiting.current?.();
      waiting.current = undefined;
      // A sync may have brought the proof while the question was open.
      setDialog({ isOpen: false });
    }, [verificationRequired]);
    const isBusy = isRefreshing || isHeldBack;
    useEffect(() => {
      // Cancelled or refused: the next password is for something else.
      if (!dialog.isOpen && !isBusy) waiting.current = undefined;
    }, [dialog.isOpen, isBusy]);

    return (
      <>
        <LoadingOverlay display={isBusy} />
        <Component {...({ ...props, verificationRequired, verifyMyCruise } as unknown as Props)} />
        <NativeModal
          type="PASSWORD"
          isOpen={dialog.isOpen}
          title={formatMessage(appMessages.securityCheck)}
          message={dialog.message ?? formatMessage(appMessages.enterPasswordToUpdateInfo)}
          buttons={{ ok: { label: formatMessage(appMessages.submit) } }}
          onButtonPress={(code, { value = "" } = { value: "" }) => {
            setDialog({ isOpen: false });
            if (code === 1) send(refreshMyCruiseTokenAction({ password: value }));
          }}
        />
      </>
    );
  };
}
