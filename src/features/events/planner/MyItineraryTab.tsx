import { memo, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { makeComparator } from "#core/sorting";
import { FEATURE_STATES } from "#core/states";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { type PlannerItem, toPlannerItems } from "#state/rules/plannerItems";
import type { Reservation } from "#state/rules/schedule";
import { selectActiveParty, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsScheduleKnown, selectMyActiveAndPastEvents } from "#state/selectors/schedule";
import { StatusBanner } from "#ui/alerts/StatusBanner";
import { Button } from "#ui/buttons/Button";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { ActivityChips } from "#ui/planner/ActivityChips";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1, H5 } from "#ui/text/Typography";
import { selectEventIdsBeingRemoved } from "../myEvents/eventIds";
import { useEventDialogs } from "../myEvents/useEventDialogs";
import { selectDailyPlannerIdToRemove, selectScheduleItemById } from "../selectors";
import { ActivityResultToast } from "./ActivityResultToast";
import { DayCard } from "./DayCard";
import { EventActivityCard } from "./EventActivityCard";
import { EventOptionsDrawer } from "./EventOptionsDrawer";
import { HourGroups } from "./HourGroups";
import { MissingDaysMessage } from "./MissingDaysMessage";
import { PlannerCard } from "./PlannerCard";
import { PlannerColumn } from "./PlannerColumn";
import { usePlannerDay } from "./PlannerDayContext";
import { useIsPlannerV2 } from "./useIsPlannerV2";
import { useOptionsDrawer } from "./useOptionsDrawer";

const { EVENT, SHOREX } = SCHEDULE_ITEM_TYPES;

/** Tab with the guest's itinerary for the selected day. */
export function MyItineraryTab() {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.myItinerary);
  usePageTitle(title);
  const { isoDate, days } = usePlannerDay();
  const featureState = useFeatureState();
  const isPreCruise = useSelector(selectUserIsPreCruise);

  const hasNoCruise = featureState === FEATURE_STATES.AUTHENTICATED && !isPreCruise;
  if (featureState === FEATURE_STATES.UNAUTHENTICATED || hasNoCruise) {
    return <AnchorPage pageId="itinerary" pageRoot={brandAssetFolder} />;
  }
  // `DailyPlannerPage` prompts these guests to sign in or to add their booking.
  if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH || featureState === FEATURE_STATES.ON_SHIP_UNAUTH) return null;
  const [firstPort] = days;
  if (!firstPort) return <MissingDaysMessage />;
  return (
    <>
      <HiddenPageHeading>{title}</HiddenPageHeading>
      <PlannerColumn data-cards>
        <MyItineraryList key={firstPort.id} isoDate={isoDate} />
      </PlannerColumn>
    </>
  );
}

const LAND_TRAVEL_TYPES = ["FLIGHT", "HOTEL", "TRANSFER", "AIR"];

/** Banner explaining that changes to excursions and land travel take some time to appear. */
function DelayedUpdatesBanner({ items }: { items: readonly Reservation[] }) {
  const { formatMessage } = useIntl();
  const hasDelayedItems = items.some(
    ({ type, tourEvents }) =>
      type === SHOREX || tourEvents?.some(({ subType = "" }) => LAND_TRAVEL_TYPES.includes(subType)),
  );
  const message = appMessages.delayedItineraryUpdatesInformation;
  return hasDelayedItems && message && <StatusBanner message={formatMessage(message)} borderRadius="4px" />;
}

/** Whether the item can be changed in the planner. Items of other types can be changed on their own pages. */
const hasOptions = ({ type }: PlannerItem) => type === SHOREX || type === EVENT;

interface ItineraryItemsProps {
  items: readonly PlannerItem[];
  /** Called when the guest opens an item's options. Undefined for past items, because they have no options. */
  onOptions?: (item: PlannerItem) => void;
}

/**
 * List of itinerary items. It is memoised because a day can have hundreds of items, and a tap mustn't re-render all of
 * them.
 */
const ItineraryItems = memo(function ItineraryItems({ items, onOptions }: ItineraryItemsProps) {
  const renderItem = (item: PlannerItem) => (
    <EventActivityCard
      // The id isn't unique, because two guests may have booked the same excursion separately.
      key={[item.id, ...(item.bookedUsers ?? [])].join()}
      item={item}
      isAdded={!!onOptions}
      isPast={!onOptions}
      onOptions={hasOptions(item) ? onOptions : undefined}
    />
  );
  return <HourGroups items={items} renderItem={renderItem} />;
});

const MyItineraryList = withNativeModal(function MyItineraryList({
  isoDate,
  nativeModal,
}: {
  isoDate: string;
  nativeModal: NativeModalController;
}) {
  const { formatMessage } = useIntl();
  const dialogs = useEventDialogs(nativeModal);
  const isPlannerV2 = useIsPlannerV2();
  const { days } = usePlannerDay();
  const party = useSelector(selectActiveParty);
  const { myActiveEvents, myPastEvents } = useSelector((state: RootState) =>
    selectMyActiveAndPastEvents(state, isoDate),
  );
  const removedIds = useSelector(selectEventIdsBeingRemoved);

  const options = { party, knowsTrains: isPlannerV2 };
  // biome-ignore lint/correctness/useExhaustiveDependencies: `options` only depends on `party` and `isPlannerV2`
  const { planned, past } = useMemo(
    () => ({
      planned: toPlannerItems(myActiveEvents, options).sort(makeComparator(({ startTime }) => startTime)),
      past: toPlannerItems(myPastEvents, options).sort(makeComparator(({ startTime }) => startTime, { reverse: true })),
    }),
    [myActiveEvents, myPastEvents, party, isPlannerV2],
  );
  const remainingItems = useMemo(
    () => planned.filter(({ event }) => !event || !removedIds.includes(event.id)),
    [planned, removedIds],
  );

  // `idToRemove` is set when the guest taps "Undo" after booking an excursion that overlaps with something else.
  const idToRemove = useSelector(selectDailyPlannerIdToRemove);
  const entryToRemove = useSelector((state: RootState) => selectScheduleItemById(state, idToRemove ?? undefined));
  const { item: tappedItem, openOptions } = useOptionsDrawer(dialogs);
  const selected = entryToRemove ? toPlannerItems([entryToRemove], options)[0] : tappedItem;

  return (
    <>
      <DelayedUpdatesBanner items={myActiveEvents} />
      {days[0] && (
        <DayCard isoDate={isoDate} days={[days[0], ...days.slice(1)]} isLandTour={!days.at(-1)?.shipDay}>
          {remainingItems.length > 0 ? (
            <>
              <H5 component="h2" margin="0">
                {formatMessage(appMessages.plannedActivities)}
              </H5>
              <ItineraryItems items={remainingItems} onOptions={openOptions} />
            </>
          ) : (
            <NothingPlannedMessage />
          )}
          <ActivityChips
            page="Itinerary"
            isoDate={isoDate}
            heading={
              <H5 component="h2" margin="1rem 0 0">
                {formatMessage(isPlannerV2 ? appMessages.needToAddAnActivity : appMessages.needToBook)}
              </H5>
            }
          />
        </DayCard>
      )}
      {/* Without past activities, this card says "nothing planned". Don't show it below planned activities. */}
      {(myPastEvents.length > 0 || remainingItems.length === 0) && (
        <PlannerCard>
          <H5 component="h2" margin="0">
            {formatMessage(appMessages.pastActivities)}
          </H5>
          <ItineraryItems items={past} />
          {!myPastEvents.length && <NothingPlannedMessage />}
        </PlannerCard>
      )}
      {!isPlannerV2 && <ActivityResultToast />}
      <EventOptionsDrawer item={selected} dialogs={dialogs} hasUndo={isPlannerV2} />
    </>
  );
});

function NothingPlannedMessage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  if (!useSelector(selectIsScheduleKnown)) return null;
  const button = (
    <Button
      key="events"
      kind="text_link"
      type="button"
      normalCase
      style={{ fontSize: "inherit" }}
      onClick={() => dispatch(routerPush("/events"))}
    >
      {formatMessage(appMessages.dailyPlanner)}
    </Button>
  );
  return <Body1 italic>{formatMessage(appMessages.noActivities, { button })}</Body1>;
}
