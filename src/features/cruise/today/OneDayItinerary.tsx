import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { selectItinerary } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import { homePortInfoModalActions } from "#state/slices/modals";
import type { PortEntry } from "#state/types/ship";
import { RoundButton } from "#ui/buttons/RoundButton";
import { BaseCard } from "#ui/cards/BaseCard";
import { useCloseOnMountAndUnmount } from "#ui/hooks/useCloseOnMountAndUnmount";
import { useImageWithFallback } from "#ui/hooks/useImageWithFallback";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { ActivityChips } from "#ui/planner/ActivityChips";
import { getDayFallbackImage, getDayHeroImage } from "#ui/planner/dayPictures";
import { PortInfoContent } from "#ui/planner/PortInfoContent";
import { cssUrl } from "#ui/styles/cssUrl";
import { Body2, Body3, H2, H3 } from "#ui/text/Typography";
import { selectHomePortInfoOpen } from "../selectors";
import { DayCardActivityBlock } from "./DayCardActivityBlock";
import { getBoardingWindow, getVoyageDayNumber, type HomeDayInfo, hasItineraryEnded } from "./homeDay";

/** Default all-aboard time on embarkation day, used if the itinerary has none. */
const DEFAULT_EMBARKATION_DAY_TIME = "12:00 PM";

interface Props {
  /** Missing if the voyage hasn't begun or the ship's time isn't known. */
  dayItinerary?: HomeDayInfo;
  portInfo?: PortEntry;
}

/** Card for the current day on the ship, with the port, the all-aboard time and the next activity. */
export function OneDayItinerary({ dayItinerary: day, portInfo }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const days = useSelector(selectItinerary);
  const now = useSelector(selectShipDateTime);
  const [pass] = useSelector(selectNextBoardingPasses);
  const isOpen = useSelector(selectHomePortInfoOpen);
  const image = useImageWithFallback(
    getDayHeroImage(portInfo?.data.imageUrl, day?.isLandTour, day?.isAtSea),
    getDayFallbackImage(day),
  );
  const closePortInfo = useCallback(() => void dispatch(homePortInfoModalActions.setModalState(false)), [dispatch]);
  useCloseOnMountAndUnmount(closePortInfo);
  const [firstDay] = days;
  if (!firstDay || hasItineraryEnded(days, now)) return null;

  const boardingWindow = getBoardingWindow(pass?.sailDateTime, now, day);
  // Before the voyage, show the day on which the guest boards the ship. That isn't always the first day of the
  // itinerary, because some voyages begin on land. Until the guest has a boarding pass, show the first day.
  const date = day?.date ?? boardingWindow?.date ?? firstDay.date;
  const allAboard =
    day?.allAboardTime?.toFormat("h:mm a") ?? (day?.embarkDay ? DEFAULT_EMBARKATION_DAY_TIME : undefined);
  const badge = allAboard
    ? { label: appMessages.allAboard, time: allAboard }
    : boardingWindow && { label: appMessages.embarkationCardBoardingTimeLabel, time: boardingWindow.from };
  const place =
    day?.location || formatMessage(day?.isAtSea && !day.isLandTour ? appMessages.dayAtSea : appMessages.inPort);
  const hasPortInfo = Object.keys(portInfo?.data ?? {}).length > 0;
  return (
    <Card>
      <Picture style={{ backgroundImage: cssUrl(image) }}>
        {badge && (
          <Badge>
            <Body3 component="span" color="white">
              {formatMessage(badge.label)}
            </Body3>
            <Body2 component="span" color="white" bold>
              {badge.time}
            </Body2>
          </Badge>
        )}
      </Picture>
      <Column>
        <div>
          <Body2 bold>{date.toLocaleString(DateTime.DATE_HUGE)}</Body2>
          <TitleRow>
            <H2 margin="0" fontSize="1.5rem" style={{ flex: "1 1 10rem" }}>
              {formatMessage(appMessages.day)} {getVoyageDayNumber(days, date)} - {place}
            </H2>
            {hasPortInfo && (
              <PortInfoButton
                borderless
                aria-label={formatMessage(appMessages.viewPortInfo)}
                onClick={() => dispatch(homePortInfoModalActions.setModalState(true))}
              >
                <AboutIcon width="24" height="24" />
              </PortInfoButton>
            )}
          </TitleRow>
        </div>
        <DayCardActivityBlock boarding={boardingWindow} />
      </Column>
      <ActivityLinks role="group" aria-label={formatMessage(appMessages.activityLinks)}>
        <ActivityChips
          page="Homepage"
          heading={
            <H3 margin="0" fontSize="1.25rem">
              {formatMessage(appMessages.needToAddAnActivity)}
            </H3>
          }
        />
      </ActivityLinks>
      {portInfo && hasPortInfo && (
        <FullScreenDialog open={isOpen} onClose={closePortInfo} label={portInfo.data.name} noPadding>
          <PortInfoContent portInfo={portInfo} dayInfo={day} />
        </FullScreenDialog>
      )}
    </Card>
  );
}

const { devices, dividerColorBlue, primary } = brandTheme;

const Card = styled(BaseCard)({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "335px minmax(0, 1fr)" },
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "400px minmax(0, 1fr) minmax(0, 1fr)" },
});

const Picture = styled.div({
  minHeight: "150px",
  background: `${primary} center / cover`,
  [`@media ${devices.tablet}`]: { gridRow: "span 2" },
  [`@media ${devices.laptop}`]: { gridRow: "auto", minHeight: "300px" },
});

const Badge = styled.div({
  display: "inline-grid",
  padding: "0.5rem 0.75rem",
  borderRadius: "0 0 4px 0",
  background: primary,
});

const Column = styled.div({
  display: "grid",
  alignContent: "start",
  gap: "1rem",
  padding: "1rem",
  "& + &": { borderTop: `1px solid ${dividerColorBlue}` },
  [`@media ${devices.tablet}`]: { padding: "1.5rem" },
  [`@media ${devices.laptop}`]: {
    "& + &": {
      borderTop: "none",
      borderLeft: `1px solid ${dividerColorBlue}`,
      margin: "1.5rem 0",
      padding: "0 1.5rem",
    },
  },
});

const TitleRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  alignItems: "flex-start",
  gap: "0.5rem",
  marginTop: "0.25rem",
});

const PortInfoButton = styled(RoundButton)({
  width: "44px",
  height: "44px",
  margin: "-0.4rem -0.6rem -0.4rem 0",
  background: "none",
  color: primary,
});

/** On a large screen, each button is only as wide as its label. */
const ActivityLinks = styled(Column)({
  "&:empty": { display: "none" },
  [`@media ${devices.laptop}`]: { "& > div": { display: "flex", flexWrap: "wrap" } },
});
