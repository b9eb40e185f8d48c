import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { clamp } from "#core/numbers";
import { getPreCruiseItineraryAction, setSelectedShorexIndex } from "#state/actions/excursions";
import { selectShorexSelectedIndex } from "#state/selectors/app";
import { selectItineraryFromToday } from "#state/selectors/itinerary";
import { itineraryDayOptions } from "#ui/forms/ItineraryDaySelect";
import { DayBand } from "#ui/planner/DayBand";
import { useHasCatalogue } from "../useHasCatalogue";

/** Over the catalogue: its day, and when the ship is in port. */
export function ShorexDateHeader() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const hasCatalogue = useHasCatalogue();
  const days = useSelector(selectItineraryFromToday);
  const index = useSelector(selectShorexSelectedIndex);
  const inRange = clamp(0, index, Math.max(0, days.length - 1));
  useEffect(() => {
    dispatch(getPreCruiseItineraryAction());
  }, [dispatch]);
  useEffect(() => {
    // Days that are over have left the list.
    if (days.length && index !== inRange) dispatch(setSelectedShorexIndex(inRange));
  }, [dispatch, days, index, inRange]);

  const day = days[inRange];
  if (!day || !hasCatalogue) return null;
  return (
    <DayBand
      id="shorex-date-select"
      label={formatMessage(appMessages.selectDate)}
      value={inRange}
      options={itineraryDayOptions(days)}
      onChange={({ target }) => {
        document.getElementById("scroll-container")?.scrollTo(0, 0);
        dispatch(setSelectedShorexIndex(Number(target.value)));
      }}
      day={day}
    />
  );
}
