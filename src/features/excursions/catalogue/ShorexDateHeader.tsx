import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { clamp } from "#core/numbers";
import { getPreCruiseItineraryAction, setSelectedShorexIndex } from "#state/actions/excursions";
import { selectItineraryFromToday } from "#state/selectors/itinerary";
import { itineraryDayOptions } from "#ui/fields/ItineraryDaySelect";
import { DaySelectBar } from "#ui/planner/DaySelectBar";
import { selectShorexSelectedIndex } from "./selectors";
import { useIsShorexCatalogueAvailable } from "./useIsShorexCatalogueAvailable";

/** Header of the catalogue with a field for selecting the day, and the times when the ship is in port. */
export function ShorexDateHeader() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isCatalogueAvailable = useIsShorexCatalogueAvailable();
  const days = useSelector(selectItineraryFromToday);
  const index = useSelector(selectShorexSelectedIndex);
  const clampedIndex = clamp(0, index, Math.max(0, days.length - 1));
  useEffect(() => {
    dispatch(getPreCruiseItineraryAction());
  }, [dispatch]);
  useEffect(() => {
    // Past days are removed from the list, so the index may be too high.
    if (days.length && index !== clampedIndex) dispatch(setSelectedShorexIndex(clampedIndex));
  }, [dispatch, days, index, clampedIndex]);

  const day = days[clampedIndex];
  if (!day || !isCatalogueAvailable) return null;
  return (
    <DaySelectBar
      id="shorex-date-select"
      label={formatMessage(appMessages.selectDate)}
      value={clampedIndex}
      options={itineraryDayOptions(days)}
      onChange={({ target }) => {
        document.getElementById("scroll-container")?.scrollTo(0, 0);
        dispatch(setSelectedShorexIndex(Number(target.value)));
      }}
      day={day}
    />
  );
}
