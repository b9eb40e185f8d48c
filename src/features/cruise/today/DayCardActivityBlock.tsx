import styled from "@emotion/styled";
import { useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { formatTime } from "#core/time";
import { routerPush } from "#state/actions/router";
import { setSelectedDate } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { type PlannerItem, toPlannerItems } from "#state/rules/plannerItems";
import { selectPrincipal } from "#state/selectors/account";
import { selectActiveParty } from "#state/selectors/bookings";
import { selectIsScheduleKnown, selectMyActiveAndPastEvents } from "#state/selectors/schedule";
import { selectShipDate, selectShipDateTime } from "#state/selectors/ship";
import { Button } from "#ui/buttons/Button";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2, H3 } from "#ui/text/Typography";
import { findNextActivity } from "./homeDay";

const GRACE_MINUTES = 15;

/** Returns the guest's next activity today, which may also be an activity that started a few minutes ago. */
function useNextActivity() {
  const today = useSelector(selectShipDate);
  const { myActiveEvents } = useSelector((state: RootState) =>
    selectMyActiveAndPastEvents(state, today, GRACE_MINUTES),
  );
  const party = useSelector(selectActiveParty);
  const now = useSelector(selectShipDateTime);
  return useMemo(() => {
    // Leave out excursions for which the party is only on the waitlist.
    const ownEvents = myActiveEvents.filter(
      ({ type, bookedUsers }) => type !== SCHEDULE_ITEM_TYPES.SHOREX || !!bookedUsers?.length,
    );
    // The selector keeps a land tour until the end of the day, so leave out its past flights here.
    return findNextActivity(toPlannerItems(ownEvents, { party }), now?.minus({ minutes: GRACE_MINUTES }));
  }, [myActiveEvents, party, now]);
}

interface Props {
  /** Boarding time, e.g. from "1:00 PM" until "2:30 PM". Missing once the ship has sailed. */
  boarding?: { from: string; until: string };
}

/** Section with the guest's next activity today or the boarding time. */
export function DayCardActivityBlock({ boarding }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const principal = useSelector(selectPrincipal);
  const activity = useNextActivity();
  const isScheduleKnown = useSelector(selectIsScheduleKnown);
  const today = useSelector(selectShipDate);
  const open = (route: string) => {
    // The card is about today, but the guest may have selected another day earlier.
    if (today) dispatch(setSelectedDate(today));
    dispatch(routerPush(route));
  };
  const renderLink = (route: string, label: string) => (
    <Button kind="text_link" normalCase style={{ fontSize: "inherit", textAlign: "left" }} onClick={() => open(route)}>
      {label}
    </Button>
  );
  const { url, bookedUsers } = activity ?? {};
  const hasTicket = !!url?.includes("/wallet") && !!principal && !!bookedUsers?.includes(principal);
  return (
    <>
      <Heading>
        <H3 margin="0" fontSize="1.25rem">
          {formatMessage(appMessages.upcomingActivity)}
        </H3>
        <Body2 component="span">{renderLink("/itinerary", formatMessage(appMessages.viewItinerary))}</Body2>
      </Heading>
      {boarding && (
        <Row>
          <Body2 bold color="secondary">
            {boarding.from}
          </Body2>
          <Body2 as="div">
            {renderLink(
              "/account/boardingPass",
              `${formatMessage(appMessages.embarkationCardBoardingTimeLabel)} until ${boarding.until}`,
            )}
          </Body2>
        </Row>
      )}
      {/* Equal lines of a description have the same React key, and React could keep one of them when the activity changes.
          So render a new row for each activity. */}
      {activity && <ActivityRow key={activity.id} activity={activity} />}
      {!activity && !boarding && isScheduleKnown && (
        <Body2 as="div" italic>
          {formatMessage(appMessages.noActivities, {
            button: <span key="button">{renderLink("/events", formatMessage(appMessages.dailyPlanner))}</span>,
          })}
        </Body2>
      )}
      {hasTicket && (
        <Button kind="PRIMARY_CTA" buttonWidth="100%" onClick={() => dispatch(routerPush(url ?? ""))}>
          {formatMessage(appMessages.viewExcursionTicket)}
        </Button>
      )}
    </>
  );
}

function ActivityRow({ activity }: { activity: PlannerItem }) {
  const { formatMessage } = useIntl();
  const { title, description = [], location, deck: deckNumber, startTime, isLandTour, isFlight } = activity;
  // For land tours, only "AM" or "PM" is known.
  const clockTime = isLandTour && !isFlight ? startTime?.toFormat("a") : startTime && formatTime(startTime);
  const time = activity.isAtLeisure ? formatMessage(appMessages.atYourLeisure) : clockTime;
  const place = [location, deckNumber && formatMessage(appMessages.deck, { deckNumber })].filter(Boolean).join(", ");
  return (
    <Row>
      <Body2 bold color="secondary">
        {time}
      </Body2>
      <div>
        <SanitizedHtml component={Body2} as="div" bold color="secondary" html={title} />
        <Description>
          {typeof description === "string" ? (
            <SanitizedHtml component={Body2} as="div" html={description} />
          ) : (
            description.map((line) => <Body2 key={line}>{line}</Body2>)
          )}
        </Description>
        {place && <Body2>{place}</Body2>}
      </div>
    </Row>
  );
}

/** Shows at most three lines. The itinerary has the full description. */
const Description = styled.div({
  display: "-webkit-box",
  WebkitBoxOrient: "vertical",
  WebkitLineClamp: 3,
  overflow: "hidden",
});

const Heading = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  alignItems: "baseline",
  gap: "0.25rem 1rem",
  paddingTop: "1rem",
  borderTop: `1px solid ${brandTheme.dividerColorBlue}`,
});

/** Row with the time on the left. If the font is large, the time is above the text. */
const Row = styled.div({
  display: "flex",
  flexWrap: "wrap",
  gap: "0.25rem 0.75rem",
  "& > :first-child": { minWidth: "4.5rem" },
  "& > :last-child": { flex: "1 1 10rem", minWidth: 0 },
});
