import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { ApiError } from "#core/ApiError";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { NativeModal } from "#ui/overlays/NativeModal";
import { useGoBack } from "#ui/overlays/useGoBack";
import { orderErrorActions, venuesActions } from "../reducers";
import { useVenue } from "./useVenue";

const VENUE_CLOSED_CODE = "CM-7008";
const ITEMS_UNAVAILABLE_CODE = "CM-7009";

/**
 * Dialog that says that the venue has closed, or that items are no longer available. When the guest closes the dialog,
 * a page opens where the guest can choose something else.
 */
export function OrderErrorDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { basket = {}, address } = useVenue();
  const goBack = useGoBack(address);
  const { _error } = useSelector(({ app }: RootState) => app.ordering.orderError.error ?? {}) as { _error?: ApiError };
  const { secondaryStatusCode, optionalData } = _error?.data ?? {};
  const isVenueClosed = secondaryStatusCode === VENUE_CLOSED_CODE;

  // The server sends the item ids as a string, e.g. "[latte,tea]".
  const unavailableItemNames = (optionalData?.items ?? "")
    .replace(/[[\]]/g, "")
    .split(",")
    .flatMap((id) => basket[id]?.name ?? []);
  const unavailableMessage = [
    formatMessage(appMessages.orderItemUnavailableError),
    ...unavailableItemNames.map((name) => `\n ${name} \n`),
  ].join("");
  return (
    <NativeModal
      type="ALERT"
      isOpen={isVenueClosed || secondaryStatusCode === ITEMS_UNAVAILABLE_CODE}
      message={isVenueClosed ? formatMessage(appMessages.orderVenueClosedError) : unavailableMessage}
      buttons={{ ok: { label: formatMessage(appMessages.ok) } }}
      onButtonPress={() => {
        dispatch(orderErrorActions.clearError());
        // Load the open status so that the next page only offers what is available.
        dispatch(venuesActions.fetchOpenStatus());
        if (isVenueClosed) dispatch(routerPush("/atYourService"));
        else goBack();
      }}
    />
  );
}
