import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerReplace } from "#state/actions/router";
import { DIALOG_BUTTON } from "./dialogButton";
import { NativeModal } from "./NativeModal";
import { useGoBack } from "./useGoBack";

/** Dialog that offers to add a booking, for guests on board whose account has none for the current voyage. */
export function AddBookingModal() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const referrer = useLocation();
  const goBack = useGoBack();
  return (
    <NativeModal
      isOpen
      type="CONFIRM"
      message={formatMessage(appMessages.addBookingNumberToAccount)}
      buttons={{ ok: { label: formatMessage(appMessages.add) } }}
      onButtonPress={(code) =>
        code === DIALOG_BUTTON.FIRST ? dispatch(routerReplace("/account/bookings/missing", { referrer })) : goBack()
      }
    />
  );
}
