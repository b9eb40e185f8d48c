import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { AnchorPage } from "#ui/content/AnchorPage";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { useAreEventsAvailable } from "../useAreEventsAvailable";
import { DailyPlannerActivityList } from "./DailyPlannerActivityList";
import { DayCard } from "./DayCard";
import { MissingDaysMessage } from "./MissingDaysMessage";
import { PlannerColumn } from "./PlannerColumn";
import { usePlannerDay } from "./PlannerDayContext";

/** Tab with the ship's activities on the selected day. */
export function DailyPlannerTab() {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.dailyPlanner);
  usePageTitle(title);
  const { isoDate, days } = usePlannerDay();
  const areEventsAvailable = useAreEventsAvailable();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  if (!areEventsAvailable || isPreCruise) {
    return <AnchorPage pageId="events" pageRoot={brandAssetFolder} />;
  }
  const [firstPort, ...otherPorts] = days;
  if (!firstPort) return <MissingDaysMessage />;
  return (
    <>
      <HiddenPageHeading>{title}</HiddenPageHeading>
      <PlannerColumn data-cards>
        <DayCard isoDate={isoDate} days={[firstPort, ...otherPorts]} isLandTour={days.at(-1)?.shipDay === false}>
          <DailyPlannerActivityList isoDate={isoDate} isLandTour={days.some(({ shipDay }) => shipDay === false)} />
        </DayCard>
      </PlannerColumn>
    </>
  );
}
