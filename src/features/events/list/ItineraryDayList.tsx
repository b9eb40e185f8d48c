import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { toggleItineraryView } from "#state/actions/ship";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectEventDatePickerOptions } from "#state/selectors/itinerary";
import { selectMyItineraryByDate } from "#state/selectors/schedule";
import { RoundButton } from "#ui/buttons/RoundButton";
import { useScrollAnchor } from "#ui/hooks/useScrollAnchor";
import { ItineraryStarIcon } from "#ui/icons/ItineraryStarIcon";
import { ItineraryDayTimes } from "#ui/planner/ItineraryDayTimes";
import { footerLogoOverlap } from "#ui/styles/footerLogoOverlap";
import { pageBackgroundColor } from "#ui/styles/pageBackgroundColor";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1, H3 } from "#ui/text/Typography";
import { LazyRows } from "../LazyRows";
import { DressCodeNote } from "./DressCodeNote";
import { formatDayTitle } from "./formatDayTitle";
import { getReservationKey, type MyEventHandlers, MyEventRow } from "./MyEventRow";

/** Estimated height of a row and the space below it, in rem. */
const ROW_HEIGHT_REM = 7;

/** List of all days of the voyage with the guest's bookings and saved events. Scrolls to today when it opens. */
export function ItineraryDayList(handlers: MyEventHandlers) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  // A day with two ports has two entries, with the same date and different descriptions.
  const dayEntries = useSelector(selectEventDatePickerOptions);
  const itemsByDate = useSelector(selectMyItineraryByDate);
  const isTicketingEnabled = useSelector(selectFeatureFlags).EVENT_TICKETING;
  const [scrollToToday, Today] = useScrollAnchor();
  useEffect(scrollToToday, [scrollToToday]);
  const label = formatMessage(appMessages.goItineraryDefault);
  return (
    <Page>
      <HiddenPageHeading>{formatMessage(appMessages.myItinerary)}</HiddenPageHeading>
      <BackToDayButton type="button" aria-label={label} title={label} onClick={() => dispatch(toggleItineraryView())}>
        <ItineraryStarIcon />
      </BackToDayButton>
      {dayEntries.map((day, index) => {
        const isoDate = day.date.toISODate() ?? "";
        const isFirstEntryOfToday = day.isToday && !dayEntries[index - 1]?.isToday;
        // Each entry has a heading. The guest's bookings and events are listed once, below the day's last heading.
        const isLastEntryOfDay = !dayEntries[index + 1]?.date.hasSame(day.date, "day");
        // The list opens at today, so the guest sees these rows first.
        const isSeenFirst = day.isToday;
        const items = (itemsByDate[isoDate] ?? []).filter(
          ({ type }) => isTicketingEnabled || type !== SCHEDULE_ITEM_TYPES.XDINING_EVENT,
        );
        return (
          <section key={`${isoDate} ${day.description}`}>
            {isFirstEntryOfToday && <Today />}
            <DayHeader>
              <H3 component="h2" margin="0" color="inherit">
                {formatDayTitle(day)}
              </H3>
              <ItineraryDayTimes itineraryDay={day} />
              <DressCodeNote isoDate={isoDate} />
            </DayHeader>
            {isLastEntryOfDay && (
              <Rows>
                {items.length > 0 ? (
                  <LazyRows isFirst={isSeenFirst} height={items.length * ROW_HEIGHT_REM}>
                    {() => items.map((item) => <MyEventRow key={getReservationKey(item)} item={item} {...handlers} />)}
                  </LazyRows>
                ) : (
                  <Body1 align="center">{formatMessage(appMessages.nothingYet)}</Body1>
                )}
              </Rows>
            )}
          </section>
        );
      })}
    </Page>
  );
}

const { background, white } = brandTheme;

const Page = styled.div({
  boxSizing: "border-box",
  minHeight: "100%",
  paddingBottom: footerLogoOverlap,
  background: pageBackgroundColor,
});

const DayHeader = styled.div({
  position: "sticky",
  top: 0,
  zIndex: 1,
  boxSizing: "border-box",
  // Leave room for the floating button.
  minHeight: "calc(44px + 1rem)",
  padding: `0.5rem 4.5rem 0.75rem ${DEFAULT_SPACER_SIZE}`,
  background,
  color: white,
});

const Rows = styled.div({ maxWidth: "40rem", margin: "0 auto", padding: `1rem ${DEFAULT_SPACER_SIZE}` });

const BackToDayButton = styled(RoundButton)({
  position: "fixed",
  right: "calc(1rem + env(safe-area-inset-right, 0px))",
  zIndex: 2,
  width: "44px",
  height: "44px",
  marginTop: "0.5rem",
  background: white,
  color: background,
  ...brandTheme.boxShadow,
});
