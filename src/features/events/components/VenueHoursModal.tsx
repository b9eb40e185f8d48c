import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { setSelectedDate } from "#state/actions/ship";
import { selectEventDatePickerOptions, selectSelectedItineraryDate } from "#state/selectors/itinerary";
import { FilledSelect } from "#ui/forms/FilledSelect";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { Body2, H1 } from "#ui/text/Typography";
import { openingHoursActions } from "../reducers";
import { useDayChoice } from "../useDayChoice";
import { VenueHours } from "./VenueHours";

/** The venues' hours on a day of the guest's choice. */
export function VenueHoursModal({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  usePageTitle(formatMessage(appMessages.hoursForDiningAndDrinks));
  const chooseDay = useDayChoice();
  useEffect(() => void dispatch(openingHoursActions.getOpeningHours()), [dispatch]);

  const days = useSelector(selectEventDatePickerOptions);
  const selected = useSelector(selectSelectedItineraryDate)?.toISODate() ?? undefined;
  const options = days.map(({ date, isToday, atSea }) => {
    const day = isToday ? formatMessage(appMessages.today) : date.toFormat("cccc, LLLL d");
    return {
      value: date.toISODate() ?? "",
      title: `${day} - ${formatMessage(atSea ? appMessages.atSea : appMessages.inPort)}`,
    };
  });
  const shown = options.some(({ value }) => value === selected) ? selected : options[0]?.value;
  useEffect(() => {
    if (shown !== selected) dispatch(setSelectedDate(shown));
  }, [shown, selected, dispatch]);

  if (!shown) return null;
  return (
    <Column>
      <H1 margin="0">{formatMessage(appMessages.venueHours)}</H1>
      <FilledSelect
        id="venue-hours-select"
        label={formatMessage(appMessages.selectEventsDate)}
        showLabel={false}
        displayMargin={false}
        options={options}
        value={shown}
        onChange={({ target }) => chooseDay(target.value)}
      />
      <VenueHours
        onLeave={onClose}
        renderDeck={(deckNumber) => <Body2>{formatMessage(appMessages.deck, { deckNumber })}</Body2>}
      />
    </Column>
  );
}

const Column = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1rem" });
