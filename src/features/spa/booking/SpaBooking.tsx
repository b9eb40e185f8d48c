import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useParams } from "react-router";
import type { AnalyticsProduct } from "#analytics/dataLayerEvents";
import { buildSpaAnalyticsProduct } from "#analytics/productAnalytics";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { trackProductDetailViewAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectSpaServices } from "#state/selectors/cruise";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { Body1, H1 } from "#ui/text/Typography";
import { SpaAvailabilityField } from "./SpaAvailabilityField";
import { SpaBookingSummary } from "./SpaBookingSummary";
import { SpaGuestPicker } from "./SpaGuestPicker";
import { SpaTreatmentSummaryCard } from "./SpaTreatmentSummaryCard";
import { selectSpaTreatmentForRoute } from "./selectors";
import { TreatmentConflictNotice } from "./TreatmentConflictNotice";
import { useFetchSpaBookingData } from "./useFetchSpaBookingData";
import { useFetchWeekAvailability } from "./useFetchWeekAvailability";
import { FIRST_DAY, type SpaBookingValues, useSpaBookingChoice } from "./useSpaBookingChoice";
import { NO_TIME_ERRORS, useSubmitSpaBooking } from "./useSubmitSpaBooking";

const { BOOK_TREATMENT } = FORM_NAMES;

const validateTreatmentPicker = ({ treatmentPicker }: SpaBookingValues) => (treatmentPicker ? {} : NO_TIME_ERRORS);

interface Props {
  /** True before the voyage, when treatments can be added to the cart. */
  isPreCruise: boolean;
}

/** Spa booking form: choose the guest, day and time. */
export function SpaBooking({ isPreCruise }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { serviceGroup = "", treatmentID = "" } = useParams();
  const treatment = useSelector(selectSpaTreatmentForRoute);
  const service = useSelector(selectSpaServices).find((candidate) => candidate.serviceGroup === serviceGroup);
  const currentUser = useSelector(selectCurrentUser);
  const { party, isSearching, search } = useBookingParty();
  const isCartMode = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  usePageTitle(
    formatMessage(appMessages.bookItem, { item: treatment?.name ?? "" }),
    service?.title,
    formatMessage(appMessages.browseSpaCatalog),
  );

  const savedValues = useChoiceFromHistory<SpaBookingValues>();
  const choice = useSpaBookingChoice(isPreCruise);
  const { weeks, week, weekIndex, dayIndex, guest, slot, start, conflict } = choice;
  const isFetchingBookingData = useFetchSpaBookingData({ isPreCruise, serviceGroup, hasDays: !!weeks[0]?.length });
  const fetchMissingTimes = useFetchWeekAvailability(treatment, week);
  const isLoading = isFetchingBookingData || isSearching;
  const canChoose = week.length > 0 && party.length > 0;

  const getProduct = () =>
    buildSpaAnalyticsProduct(store.getState(), {
      treatment,
      treatmentID,
      serviceDateTime: start,
      selectedUser: guest,
    });
  useTrackChosenTime(start && slot?.resHoldId, getProduct);
  const image = {
    src: anchorAssetUrl(treatment?.treatmentImageUrl),
    fallbackSource: spaCategoryTileImage(serviceGroup),
  };
  const submit = useSubmitSpaBooking({ treatment, image, choice, isCartMode, getProduct });

  const showDay = (shownDay: SpaBookingValues["shownDay"]) =>
    dispatch(formActions.change(BOOK_TREATMENT, "shownDay", shownDay));

  // Without the party, there is nobody to book the treatment for.
  if (week.length > 0 && !party.length && !isLoading) return <ScreenUnavailable onRetry={search} />;
  return (
    <PageContainer>
      <LoadingOverlay display={isLoading} />
      <ActionLayout
        action={
          canChoose && (
            <SubmitButton form={BOOK_TREATMENT} normalCase disabled={!!conflict}>
              {formatMessage(isCartMode ? appMessages.addToCart : appMessages.confirmBooking)}
            </SubmitButton>
          )
        }
      >
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.bookSpaTreatment)}</H1>
          {treatment && <SpaTreatmentSummaryCard treatment={treatment} image={image} />}
          <AppForm<SpaBookingValues>
            form={BOOK_TREATMENT}
            initialValues={{ guestPicker: currentUser, treatmentPicker: null, shownDay: FIRST_DAY, ...savedValues }}
            validate={validateTreatmentPicker}
            isSubmittingAction={cartActions.addItemToCart.type}
            onSubmit={submit}
            onSubmitFail={() => dispatch(formActions.focus(BOOK_TREATMENT, "treatmentPicker"))}
          >
            {canChoose && (
              <Choices>
                <Field name="guestPicker" component={SpaGuestPicker} party={party} guest={guest} />
                <Field
                  name="treatmentPicker"
                  component={SpaAvailabilityField}
                  weeks={weeks}
                  weekIndex={weekIndex}
                  dayIndex={dayIndex}
                  onDaySelect={(index: number) => {
                    showDay({ weekIndex, dayIndex: index });
                    dispatch(formActions.change(BOOK_TREATMENT, "treatmentPicker", null));
                    fetchMissingTimes();
                  }}
                  // Keep the selected time. Before the voyage, it is selected again when the guest returns to its week.
                  onWeekMove={(step: number) =>
                    showDay({ weekIndex: clamp(0, weekIndex + step, weeks.length - 1), dayIndex: 0 })
                  }
                />
                <div>
                  <TreatmentConflictNotice treatmentConflict={conflict} />
                  {(slot || !isPreCruise) && <SpaBookingSummary guest={guest} slot={slot} />}
                </div>
              </Choices>
            )}
            {!canChoose && !isLoading && (
              <Body1 color="error">{formatMessage(appMessages.noTreatmentsAvailable)}</Body1>
            )}
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/**
 * Reports a product view for each newly selected time, but not for a time that was already selected when the page
 * opened.
 */
function useTrackChosenTime(slotId: string | number | undefined, getProduct: () => AnalyticsProduct) {
  const dispatch = useDispatch();
  const trackedSlotIdRef = useRef(slotId);
  // biome-ignore lint/correctness/useExhaustiveDependencies: report new times only, not each new `getProduct`
  useEffect(() => {
    if (!slotId || trackedSlotIdRef.current === slotId) return;
    trackedSlotIdRef.current = slotId;
    dispatch(trackProductDetailViewAction(getProduct()));
  }, [slotId]);
}

const Choices = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });
