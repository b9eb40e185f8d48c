import styled from "@emotion/styled";
import { useCallback, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { uniqueByDate } from "#core/time";
import { setPageTitle } from "#state/actions/screen";
import { setSelectedDate } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectEventDatePickerOptions, selectSelectedItineraryDate } from "#state/selectors/itinerary";
import { selectVenueHoursModalOpen } from "#state/selectors/modals";
import { venueHoursModalActions } from "#state/slices/modals";
import { FilledSelect } from "../fields/FilledSelect";
import { useCloseOnMountAndUnmount } from "../hooks/useCloseOnMountAndUnmount";
import { usePageTitle } from "../hooks/usePageTitle";
import { useSelectDayAndRefresh } from "../hooks/useSelectDayAndRefresh";
import { FullScreenDialog } from "../overlays/FullScreenDialog";
import { Body2, H1 } from "../text/Typography";
import { VenueHours } from "./VenueHours";

/**
 * Full-screen dialog with the venues' opening hours. Dispatch `venueHoursModalActions.setModalState(true)` to open it.
 */
export function VenueHoursDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isOpen = useSelector(selectVenueHoursModalOpen);
  const close = useCallback(() => void dispatch(venueHoursModalActions.setModalState(false)), [dispatch]);
  useCloseOnMountAndUnmount(close);
  return (
    <FullScreenDialog open={isOpen} onClose={close} label={formatMessage(appMessages.venueHours)}>
      <VenueHoursModal onClose={close} />
    </FullScreenDialog>
  );
}

/** Restores the previous page title when the dialog closes. Call this hook before `usePageTitle` sets the new title. */
function useRestorePageTitle() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    const { pageTitle } = store.getState().app;
    return () => void dispatch(setPageTitle(pageTitle));
  }, [store, dispatch]);
}

/** Content of the dialog: a dropdown for the day, and the opening hours on that day. */
function VenueHoursModal({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  useRestorePageTitle();
  usePageTitle(formatMessage(appMessages.hoursForDiningAndDrinks));
  const chooseDay = useSelectDayAndRefresh();

  const days = useSelector(selectEventDatePickerOptions);
  const selected = useSelector(selectSelectedItineraryDate)?.toISODate() ?? undefined;
  const options = uniqueByDate(days).map(({ date, isToday, atSea }) => {
    const day = isToday ? formatMessage(appMessages.today) : date.toFormat("cccc, LLLL d");
    return {
      value: date.toISODate() ?? "",
      title: `${day} - ${formatMessage(atSea ? appMessages.atSea : appMessages.inPort)}`,
    };
  });
  const shownDate = options.some(({ value }) => value === selected) ? selected : options[0]?.value;
  useEffect(() => {
    if (shownDate !== selected) dispatch(setSelectedDate(shownDate));
  }, [shownDate, selected, dispatch]);

  if (!shownDate) return null;
  return (
    <Column>
      <H1 margin="0">{formatMessage(appMessages.venueHours)}</H1>
      <FilledSelect
        id="venue-hours-select"
        label={formatMessage(appMessages.selectEventsDate)}
        showLabel={false}
        displayMargin={false}
        options={options}
        value={shownDate}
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
