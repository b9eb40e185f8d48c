import { type ReactNode, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { setSelectedShorexIndex } from "#state/actions/excursions";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectItineraryFromToday } from "#state/selectors/itinerary";
import { ItineraryDaySelect } from "#ui/fields/ItineraryDaySelect";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { H1, H3 } from "#ui/text/Typography";
import { refreshShorexByDate } from "../actions";
import { selectShorexSelectedIndex } from "../catalogue/selectors";
import { selectDisplayShorex, selectShorexSelectedDate } from "../selectors";
import { ExcursionCard } from "./ExcursionCard";

interface Props {
  /** Control for selecting a guest. */
  guestPicker: ReactNode;
  nativeModal: NativeModalController;
}

/**
 * List of the excursions on the selected day, for the crew. The page is unfinished: its headings are placeholders, and
 * "Book now" opens a test page.
 */
export const CrewShorexListPage = withNativeModal(function CrewShorexList({ guestPicker, nativeModal }: Props) {
  const { formatMessage } = useIntl();
  usePageTitle("Crew shorex");
  const dispatch = useDispatch();
  const date = useSelector(selectShorexSelectedDate);
  const excursions = useSelector(selectDisplayShorex);
  useEffect(() => {
    dispatch(refreshCruiseItinerary());
  }, [dispatch]);
  useEffect(() => {
    if (date) dispatch(refreshShorexByDate({ date }));
  }, [dispatch, date]);

  const showCannotCancelAlert = (nameExcursion = "") =>
    nativeModal.initializeWith({
      isOpen: true,
      type: "ALERT",
      title: formatMessage(appMessages.alert),
      message: formatMessage(appMessages.shorexCantBeCancelled),
      buttons: [
        {
          label: formatMessage(appMessages.ok),
          ariaLabel: formatMessage(appMessages.shorexEventCantBeCancelled, { title: nameExcursion }),
        },
      ],
      onButtonPress: () => nativeModal.setOpen(false),
    });
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">Ugly Identifier that this is crew</H1>
        {guestPicker}
        <ShorexDateSelect />
        <H3 component="h2" margin="0">
          Placeholder for Shorex tour sorter and searcher
        </H3>
      </PageColumn>
      {excursions.length ? (
        <PaddedSection>
          <AutoFitGrid>
            {excursions.map((excursion) => (
              <ExcursionCard
                key={excursion.departure.idTourDprt}
                excursion={excursion}
                condensed
                showAvailability
                handleRemoveShorexItem={({ nameExcursion }) => showCannotCancelAlert(nameExcursion)}
              />
            ))}
          </AutoFitGrid>
        </PaddedSection>
      ) : (
        <PageMessage title={formatMessage(appMessages.shorexNotAvailable)}>
          {formatMessage(appMessages.checkOutEvents)}
        </PageMessage>
      )}
    </PageContainer>
  );
});

function ShorexDateSelect() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  return (
    <ItineraryDaySelect
      itinerary={useSelector(selectItineraryFromToday)}
      selectedIndex={useSelector(selectShorexSelectedIndex)}
      onChange={(index) => dispatch(setSelectedShorexIndex(index))}
      label={formatMessage(appMessages.selectDate)}
      showLabel={false}
      allAboardLabel={formatMessage(appMessages.allAboard)}
      arrivalLabel={formatMessage(appMessages.arrive)}
      departureLabel={formatMessage(appMessages.departure)}
      hasBottomMargin={false}
      noMargin
    />
  );
}
