import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import type { RootState } from "#state/RootState";
import { isOwnScheduleItem, type Reservation } from "#state/rules/schedule";
import { selectPrincipal } from "#state/selectors/account";
import { selectBusyEventIds } from "../myEvents/eventIds";
import { EventAccordion } from "./EventAccordion";
import { EventListItem, getEventName } from "./EventListItem";
import { getEventDetailsHtml } from "./getEventDetailsHtml";

export interface MyEventHandlers {
  /** Called when the guest taps "Event change alert". */
  onAlert: (item: Reservation) => void;
  onRemove: (item: Reservation) => void;
}

const { DINING, DINING_EVENT, GIFT, SHOREX, SPA, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;

const TYPES_WITHOUT_BUTTON: readonly string[] = [GIFT, SPA, DINING_EVENT, DINING];

/** Returns the text or HTML that the row shows when it is expanded. */
function getDetails(item: Reservation) {
  switch (item.type) {
    case SHOREX:
    case DINING_EVENT:
      return undefined;
    case GIFT:
      return item.desc;
    case DINING:
    case XDINING:
      return [item.mealPeriod?.toLowerCase(), item.displayName].filter(Boolean).join(" - ");
    default:
      return getEventDetailsHtml(item);
  }
}

/**
 * Whether the entry has a page to link to. An excursion that was booked before the voyage has none if it is no longer on
 * sale.
 */
const selectHasPage = ({ cruise }: RootState, { idBlockMgmt, dateDprt = "" }: Reservation) =>
  !idBlockMgmt || !!cruise.allCruiseShorex[dateDprt]?.[idBlockMgmt];

/** Row for an entry in the guest's schedule. */
export function MyEventRow({ item, onAlert, onRemove }: { item: Reservation } & MyEventHandlers) {
  const { formatMessage } = useIntl();
  const name = getEventName(item);
  const hasPage = useSelector((state: RootState) => selectHasPage(state, item));
  const isEventBusy = useSelector(
    (state: RootState) => !!item.event && selectBusyEventIds(state).includes(item.event.id),
  );
  const principal = useSelector(selectPrincipal);
  // Guests can't cancel seats that another guest has reserved.
  const isOtherGuestsEntry = item.type === XDINING_EVENT && !isOwnScheduleItem(item, principal);
  const hasRemoveButton = !TYPES_WITHOUT_BUTTON.includes(item.type ?? "") && !isOtherGuestsEntry;
  const removeLabel = formatMessage(appMessages.removeEventFromMyItinerary, { event: name });
  return (
    <EventAccordion
      title={name}
      details={getDetails(item)}
      summary={
        <EventListItem
          event={item}
          link={hasPage ? item.url : undefined}
          button={
            hasRemoveButton
              ? { type: "REMOVE", label: removeLabel, isBusy: isEventBusy, onClick: () => onRemove(item) }
              : undefined
          }
          onAlert={() => onAlert(item)}
        />
      }
    />
  );
}

/**
 * Returns the React key for an item's row. Prefers `guestItemId` to the departure's id, because two guests may have
 * booked the same departure separately.
 */
export const getReservationKey = ({ id, guestItemId, idTourDprt, serviceId }: Reservation) =>
  id ?? guestItemId?.[0] ?? idTourDprt ?? serviceId;
