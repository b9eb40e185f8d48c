import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { FORM_NAMES } from "#core/formNames";
import { FEATURE_STATES, WAITLIST_STATES, type WaitlistState } from "#core/states";
import { formActions } from "#forms/formActions";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectVirtualQueueOpen } from "#state/selectors/modals";
import { virtualQueueModalActions } from "#state/slices/modals";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { toastList } from "#ui/overlays/toasts/toastList";
import { AddedToWaitlistScreen, TableReadyScreen, WaitlistEndedScreen } from "./QueueScreens";
import { WaitlistForm } from "./WaitlistForm";

const { ADD_TO_WAITLIST, ADDED_TO_WAITLIST, TABLE_READY } = WAITLIST_STATES;

/** Time until the dialog is open and its close button can take focus. */
const FOCUS_DELAY_MS = 100;

/**
 * Dialog for the waitlist, on top of a restaurant's page. The URL parameter `virtualQueue` selects the dialog's screen.
 */
export function VirtualQueueModal() {
  const dispatch = useDispatch();
  const { VIRTUAL_DINING_QUEUE } = useSelector(selectFeatureFlags);
  const [{ virtualQueue, ...otherParams }, setParams] = useQueryParams();
  const screen = Object.values(WAITLIST_STATES).find((state) => state === virtualQueue);
  const shouldOpen = !!VIRTUAL_DINING_QUEUE && !!screen;
  // The URL decides whether the dialog is open. The flag in the state only follows the URL.
  const isOpen = useSelector(selectVirtualQueueOpen) && shouldOpen;

  useEffect(() => {
    dispatch(virtualQueueModalActions.setModalState(shouldOpen));
  }, [dispatch, shouldOpen]);
  useEffect(() => {
    if (!shouldOpen) dispatch(virtualQueueModalActions.clearEventId());
  }, [dispatch, shouldOpen]);
  useEffect(() => {
    if (!isOpen || screen !== ADD_TO_WAITLIST) return;
    dispatch(formActions.clearSubmitErrors(FORM_NAMES.WAITLIST));
    dispatch(virtualQueueModalActions.clearWaitlistData());
  }, [dispatch, isOpen, screen]);

  const closeButtonRef = useFocusCloseButton(isOpen ? screen : undefined);

  const hasNoMatchingBooking = useSelector(selectUserFeatureState) === FEATURE_STATES.ON_SHIP_NO_MATCH;
  const close = () => {
    toastList.closeAll();
    dispatch(virtualQueueModalActions.setModalState(false));
    setParams(otherParams, { replace: true, state: { ignoreScrollToTop: true } });
  };
  if (!isOpen || !screen) return null;
  if (hasNoMatchingBooking) return <AddBookingModal />;
  return (
    <Dialog open onClose={close} noPadding closeButtonRef={closeButtonRef}>
      <DialogContent>
        <QueueScreen screen={screen} onClose={close} />
      </DialogContent>
    </Dialog>
  );
}

/** Moves focus to the close button when the dialog opens and when it shows another screen. */
function useFocusCloseButton(openScreen: WaitlistState | undefined) {
  const closeButtonRef = useRef<HTMLButtonElement>(null);
  useEffect(() => {
    if (!openScreen) return;
    const timer = setTimeout(() => closeButtonRef.current?.focus(), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [openScreen]);
  return closeButtonRef;
}

function QueueScreen({ screen, onClose }: { screen: WaitlistState; onClose: () => void }) {
  const { restaurantKey } = useParams();
  switch (screen) {
    case ADD_TO_WAITLIST:
      return <WaitlistForm restaurantKey={restaurantKey} />;
    case ADDED_TO_WAITLIST:
      return <AddedToWaitlistScreen />;
    case TABLE_READY:
      return <TableReadyScreen />;
    default:
      return <WaitlistEndedScreen screen={screen} onClose={onClose} />;
  }
}

/**
 * Full-screen dialog on phones. On wider screens, e.g. tablets or phones in landscape, it is a panel on top of the
 * page.
 */
const Dialog = styled(FullScreenDialog)({
  [`@media ${brandTheme.devices.tablet}`]: {
    ".Overlay": { background: "rgba(0, 0, 0, 0.5)" },
    ".Modal": {
      width: "672px",
      height: "auto",
      maxHeight: "90%",
      padding: 0,
      borderRadius: "6px",
    },
    ".Bar": { padding: "16px 16px 0" },
  },
});

const DialogContent = styled.div({
  padding: "0 1rem 1.5rem",
  "@media (min-width: 600px)": { padding: "0 1.5rem 1.5rem" },
});
