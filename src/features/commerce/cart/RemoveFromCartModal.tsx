import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { cartActions } from "#state/actions/cart";
import { AlertModal } from "#ui/overlays/AlertModal";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { Body1 } from "#ui/text/Typography";

interface Props {
  item: { cartItemId: string; name: string };
  /** The date, followed by the port if the item has one, e.g. "June 2 - Sitka". */
  date: string;
  time: string;
  formattedGuestName: string;
  removeItemModalOpen: boolean;
  toggleRemoveItemModal: () => void;
}

export function RemoveFromCartModal(props: Props) {
  const { item, date, time, formattedGuestName, removeItemModalOpen, toggleRemoveItemModal } = props;
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const closeAndRemoveIfConfirmed = (code: number) => {
    toggleRemoveItemModal();
    if (code !== DIALOG_BUTTON.NONE) dispatch(cartActions.removeItemFromCart(item.cartItemId));
  };
  return (
    <AlertModal
      isOpen={removeItemModalOpen}
      title={formatMessage(appMessages.removeFromCart)}
      message={formatMessage(appMessages.removeAreYouSure)}
      buttons={[{ label: formatMessage(appMessages.remove) }]}
      onButtonPress={closeAndRemoveIfConfirmed}
    >
      {[item.name, date, time, formattedGuestName].map((line) => (
        <Body1 key={line} align="center">
          {line}
        </Body1>
      ))}
    </AlertModal>
  );
}
