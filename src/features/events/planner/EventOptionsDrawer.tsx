import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { dailyPlannerActions, type SavedEvent } from "#state/actions/events";
import { routerPush } from "#state/actions/router";
import { openSuccessToastMessage } from "#state/actions/toasts";
import type { PlannerItem } from "#state/rules/plannerItems";
import { selectIsInShorex72HourWindow } from "#state/selectors/bookings";
import { selectIsSailing } from "#state/selectors/featureState";
import { selectScheduleByType } from "#state/selectors/schedule";
import { drawerModalActions } from "#state/slices/modals";
import { useHasBrowserBeenIdle } from "#ui/hooks/useHasBrowserBeenIdle";
import { RemoveIcon } from "#ui/icons/RemoveIcon";
import { ListRow } from "#ui/lists/ListRow";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { getEventRemovalKey } from "../myEvents/eventIds";
import { removeEventSoon, undoEventRemoval } from "../myEvents/removeEventSoonEpic";
import type { EventDialogs } from "../myEvents/useEventDialogs";
import { selectDrawerModalOpen } from "../selectors";

interface Props {
  /**
   * Item whose options the drawer shows: one of the ship's activities, or an entry in the itinerary. Undefined until
   * the guest taps one.
   */
  item?: PlannerItem;
  dialogs: EventDialogs;
  /** Whether the guest can undo a removal. */
  hasUndo?: boolean;
}

const { DINING, DINING_EVENT, SHOREX, XDINING } = SCHEDULE_ITEM_TYPES;
const UNDO_TIME_MS = 15_000;

/**
 * Drawer for removing an item from the guest's itinerary. If the app can't remove the item, the drawer says what to do
 * instead.
 */
export function EventOptionsDrawer({ item, dialogs: { ask, tell }, hasUndo }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isDrawerOpen = useSelector(selectDrawerModalOpen);
  // Render the closed drawer once the browser is idle, so that it opens without a delay.
  const isIdle = useHasBrowserBeenIdle();
  const isSailing = useSelector(selectIsSailing);
  const isInCancellationCutoff = useSelector(selectIsInShorex72HourWindow);
  // `selectScheduleByType` leaves out events that only other guests in the suite have saved.
  const savedEvents = useSelector(selectScheduleByType).EVENT;
  const title = htmlToPlainText(item?.title);

  const close = () => {
    dispatch(drawerModalActions.setModalState(false));
    dispatch(dailyPlannerActions.setIdToRemove(null));
  };

  const remove = (item: PlannerItem) => {
    close();
    // In the list of the ship's activities, `item` is the event itself. Find the guest's entry for this event, which
    // has a different id.
    const entry: SavedEvent | undefined = item.event ? item : savedEvents.find(({ event }) => event?.id === item.id);
    if (!entry) return;
    dispatch(removeEventSoon({ id: entry.id, event: entry.event && { id: entry.event.id } }));
    if (!hasUndo) return;
    const onUndo = () => dispatch(undoEventRemoval(entry));
    const message = formatMessage(appMessages.removedFromYourItinerary);
    const subject = getEventRemovalKey(entry.event?.id ?? "");
    dispatch(openSuccessToastMessage(message, { showUndo: true, autoClose: UNDO_TIME_MS, onUndo, subject }));
  };

  const cancelExcursion = (item: PlannerItem) => {
    if (isSailing || isInCancellationCutoff) {
      const message = formatMessage(appMessages.shorexCantBeCancelled);
      return tell({ title: formatMessage(appMessages.alert), message, onConfirm: close });
    }
    ask({
      title: formatMessage(appMessages.confirmCancellation),
      message: formatMessage(appMessages.cruiseCancellationMessage, { shorexName: title }),
      buttons: [{ label: formatMessage(appMessages.yesCancel) }, { label: formatMessage(appMessages.noCancel) }],
      onConfirm: () => {
        close();
        dispatch(routerPush(`/shorex/${item.id}/cancel`, { validCancel: true }));
      },
    });
  };

  const handleRemoveClick = (item: PlannerItem) => {
    const removeLabel = formatMessage(appMessages.remove);
    switch (item.type) {
      case SHOREX:
        return cancelExcursion(item);
      case DINING:
      case XDINING: {
        const time = item.startTime?.toFormat("MMM d, h:mm a");
        const message = formatMessage(appMessages.diningEventCantBeCancelled, { title, time });
        return tell({ title: removeLabel, message, onConfirm: close });
      }
      case DINING_EVENT:
        return tell({
          title: removeLabel,
          message: formatMessage(appMessages.diningCantBeCancelled),
          onConfirm: close,
        });
      default:
        return ask({
          title: removeLabel,
          message: formatMessage(appMessages.areYouSureRemoveEvent),
          buttons: [
            { label: removeLabel, ariaLabel: formatMessage(appMessages.removeFromMyItinerary) },
            { label: formatMessage(appMessages.cancel) },
          ],
          onConfirm: () => remove(item),
        });
    }
  };
  return (
    <BottomDrawer
      isOpen={isDrawerOpen && !!item}
      isReady={isIdle}
      onCloseHandler={close}
      drawerTitle={formatMessage(appMessages.viewItemOptions, { item: title })}
      padding="0 1.5rem 1.5rem"
    >
      <ListRow
        icon={<RemoveIcon width="20" height="20" />}
        title={formatMessage(appMessages.removeFromItinerary)}
        onClick={() => item && handleRemoveClick(item)}
        isDangerous
      />
    </BottomDrawer>
  );
}
