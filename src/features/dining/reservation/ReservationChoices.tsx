import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageByKey } from "#core/contentUrls";
import { formatTime } from "#core/time";
import { routerReplace } from "#state/actions/router";
import type { ItineraryDay } from "#state/selectors/itinerary";
import type { Restaurant } from "#state/types/venues";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { SelectableButtonList } from "#ui/lists/SelectableButtonList";
import { DayPager } from "#ui/navigation/DayPager";
import { ItineraryDayTimes } from "#ui/planner/ItineraryDayTimes";
import { Body2 } from "#ui/text/Typography";
import type { DayOption } from "./reservationDays";

/** Card for the selected restaurant, with a button for choosing another one. */
export function SelectedRestaurantCard({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  return (
    <HorizontalCard
      title={restaurant.name}
      component="h2"
      content={restaurant.cuisine}
      image={{ src: anchorImageByKey(restaurant, "food") ?? undefined }}
      action={{
        label: formatMessage(appMessages.change),
        onClick: () => dispatch(routerReplace("/diningAndDrinks")),
      }}
    />
  );
}

interface DayAndTimeProps {
  options: readonly DayOption<ItineraryDay>[];
  /** Index of the selected day, or -1 if no day has an available table. */
  day: number;
  onDayChange: (index: number) => void;
  /** Index of the selected time on the selected day. */
  slot: number;
  onSlotChange: (index: number) => void;
}

export function DayAndTimeChoice({ options, day, onDayChange, slot, onSlotChange }: DayAndTimeProps) {
  const { formatMessage } = useIntl();
  const selectedOption = options[day];
  return (
    <ChoiceSection title={formatMessage(appMessages.precruiseReservationDayTime)}>
      <DayPager days={options} selected={day} onChange={onDayChange} />
      {selectedOption && <DaySummary day={selectedOption.day} number={day + 1} />}
      {selectedOption?.slots.length ? (
        <SelectableButtonList
          data={selectedOption.slots}
          isSelected={({ index }) => index === slot}
          onSelection={(_, { index }) => onSlotChange(index)}
          renderItem={({ item }) => formatTime(item.diningTime)}
        />
      ) : (
        <Body2 margin="1rem 0 0">{formatMessage(appMessages.noAvailableTimes)}</Body2>
      )}
    </ChoiceSection>
  );
}

function DaySummary({ day, number }: { day: ItineraryDay; number: number }) {
  const { formatMessage } = useIntl();
  return (
    <Summary>
      <Body2 color="secondary" bold>
        {formatMessage(appMessages.day)} {number}, {day.date.toFormat("MMM d")} - {day.dayDescription}
      </Body2>
      <Times>
        <ItineraryDayTimes itineraryDay={day} />
      </Times>
    </Summary>
  );
}

export const ChoiceSections = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });

const Summary = styled.div({ margin: "1rem 0" });
const Times = styled.div({ color: brandTheme.primary, textTransform: "uppercase" });
