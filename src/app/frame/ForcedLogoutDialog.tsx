import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerPush } from "#state/actions/router";
import { selectInvalidAuthTokenDetected } from "#state/selectors/account";
import { NativeModal } from "#ui/overlays/NativeModal";
import { useAppDispatch } from "../store/useAppDispatch";

/** Dialog that opens when the servers reject the guest's token. The guest must sign in again. */
export function ForcedLogoutDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isTokenInvalid = useSelector(selectInvalidAuthTokenDetected);
  const [isOpen, setIsOpen] = useState(isTokenInvalid);

  // Keep the dialog open until the guest confirms it, even if `isTokenInvalid` becomes false before that.
  useEffect(() => {
    if (isTokenInvalid) setIsOpen(true);
  }, [isTokenInvalid]);

  return (
    <NativeModal
      type="ALERT"
      isOpen={isOpen}
      displayCloseButton={false}
      title={formatMessage(appMessages.accountError)}
      message={formatMessage(appMessages.forceLogoutDescription)}
      onButtonPress={() => {
        setIsOpen(false);
        dispatch(routerPush("/logout", { target: "/landing" }));
      }}
    />
  );
}
