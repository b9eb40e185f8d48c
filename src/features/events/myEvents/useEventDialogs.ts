import { useMemo } from "react";
import { useDispatch, useStore } from "react-redux";
import { useLocation } from "react-router";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { FEATURE_STATES } from "#core/states";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import type { NativeModalController } from "#ui/overlays/withNativeModal";

const { formatMessage } = intl;

type DialogOptions = Omit<Parameters<NativeModalController["setProp"]>[0], "isOpen" | "onButtonPress"> & {
  /** Called when the guest taps the first button. */
  onConfirm?: () => void;
};

/** Returns functions that open dialogs about events. Each button closes the dialog. */
export function useEventDialogs(nativeModal: NativeModalController) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const referrer = useLocation();
  return useMemo(() => {
    const openDialog = ({ onConfirm, ...dialog }: DialogOptions) =>
      nativeModal.setProp({
        title: "",
        type: "CONFIRM",
        ...dialog,
        isOpen: true,
        onButtonPress: (code) => {
          nativeModal.setOpen(false);
          // The native alert has only one button and doesn't pass a code for it.
          if (code === DIALOG_BUTTON.FIRST || code === undefined) onConfirm?.();
        },
      });

    return {
      ask: openDialog,
      tell: (dialog: DialogOptions) =>
        openDialog({ type: "ALERT", buttons: [{ label: formatMessage(appMessages.ok) }], ...dialog }),
      askRemoval: (title: string, onConfirm: () => void) =>
        openDialog({
          title: formatMessage(appMessages.remove),
          message: formatMessage(appMessages.areYouSureRemoveEvent),
          buttons: [
            {
              label: formatMessage(appMessages.removeFromMyItinerary),
              ariaLabel: formatMessage(appMessages.removeEventFromItinerary, { title }),
            },
            { label: formatMessage(appMessages.cancel) },
          ],
          onConfirm,
        }),
      /**
       * Returns false if the guest is on board, but the ship doesn't know them. A dialog then asks the guest to sign in
       * or add a booking.
       */
      ensureKnownGuest() {
        const featureState = selectUserFeatureState(store.getState());
        const cancel = { label: formatMessage(appMessages.cancel) };
        if (featureState === FEATURE_STATES.ON_SHIP_UNAUTH) {
          const message = formatMessage(appMessages.authenticationRequired);
          openDialog({
            message: formatMessage(appMessages.redirect, { message }),
            buttons: [{ label: formatMessage(appMessages.yes) }, cancel],
            onConfirm: () => dispatch(routerPush("/login", { referrer })),
          });
          return false;
        }
        if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) {
          openDialog({
            message: formatMessage(appMessages.addBookingNumberToAccount),
            buttons: [{ label: formatMessage(appMessages.add) }, cancel],
            onConfirm: () => dispatch(routerPush("/account/bookings/missing")),
          });
          return false;
        }
        return true;
      },
    };
  }, [nativeModal, dispatch, store, referrer]);
}

export type EventDialogs = ReturnType<typeof useEventDialogs>;
