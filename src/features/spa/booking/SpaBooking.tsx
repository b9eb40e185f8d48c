import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildSpaAnalyticsProduct } from "#analytics/productAnalytics";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { cardImages } from "#brand/images/cardImages";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { itemTypeSpa } from "#core/constants";
import { anchorAssetUrl } from "#core/contentUrls";
import { durationMinutesText } from "#core/durations";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { NETWORK_STATES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { routerPush } from "#state/actions/router";
import { trackProductDetailViewAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectSpaServices } from "#state/selectors/cruise";
import { selectScheduleByType } from "#state/selectors/schedule";
import type { PartyMember } from "#state/types/account";
import type { PurchaseOrder } from "#state/types/purchases";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { AppForm } from "#ui/forms/AppForm";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { saveChoiceToHistory, useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useImageWithFallback } from "#ui/hooks/useImageWithFallback";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H1 } from "#ui/text/Typography";
import { spaActions } from "../reducers";
import { useFetchPreCruiseTreatments } from "../useFetchPreCruiseTreatments";
import { SpaAvailabilityField } from "./SpaAvailabilityField";
import { SpaBookingSummary } from "./SpaBookingSummary";
import { SpaGuestPicker } from "./SpaGuestPicker";
import { selectSpaAvailabilityForTreatment, selectSpaTreatmentForRoute } from "./selectors";
import { findConflictingTreatment, findSelectedSlot, splitIntoWeeks } from "./slotChoice";
import { TreatmentConflictNotice } from "./TreatmentConflictNotice";
import { useFetchWeekAvailability } from "./useFetchWeekAvailability";

const { BOOK_TREATMENT } = FORM_NAMES;

interface SpaBookingValues {
  guestPicker?: PartyMember;
  /** A slot's `resHoldId`. */
  treatmentPicker: string | number | null;
  /** The day that the guest looks at. It stays with the time, also over a reload. */
  shownDay: { weekIndex: number; dayIndex: number };
}

const NO_TIME_ERRORS = { treatmentPicker: appMessages.noTimeSelected };
const validateTreatmentPicker = ({ treatmentPicker }: SpaBookingValues) => (treatmentPicker ? {} : NO_TIME_ERRORS);

interface Props {
  /** Then the treatment goes into the cart. */
  isPreCruise: boolean;
}

/** Who, on which day, at what time. */
export function SpaBooking({ isPreCruise }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const page = getAnalyticsPageInfo(useLocation().pathname).name;
  const { serviceGroup = "", treatmentID = "" } = useParams();

  const treatment = useSelector(selectSpaTreatmentForRoute);
  const service = useSelector(selectSpaServices).find((candidate) => candidate.serviceGroup === serviceGroup);
  const weeks = splitIntoWeeks(useSelector(selectSpaAvailabilityForTreatment));
  const { party, isSearching } = useBookingParty();
  const currentUser = useSelector(selectCurrentUser);
  const booked = useSelector(selectScheduleByType).SPA;
  const isCartMode = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  const isFetchingBookingData = useIsWaitingFor(isPreCruise ? PRE_CRUISE_REQUESTS : ON_BOARD_REQUESTS);
  const isLoading = isFetchingBookingData || isSearching;
  usePageTitle(
    formatMessage(appMessages.bookItem, { item: treatment?.name ?? "" }),
    service?.title,
    formatMessage(appMessages.browseSpaCatalog),
  );

  useFetchPreCruiseTreatments(serviceGroup);
  const isOffline = useIsOffline();
  useEffect(() => {
    if (!isPreCruise || isOffline) return;
    dispatch(cartActions.getCart());
    // Another phone may have paid for a treatment at the same time.
    dispatch(fetchPurchasesAction({ force: true }));
  }, [dispatch, isPreCruise, isOffline]);
  // Only the cloud is asked for them.
  const isOnCloud = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  const areDaysMissing = isPreCruise && isOnCloud && !weeks[0]?.length;
  useLayoutEffect(() => {
    if (areDaysMissing) dispatch(getPreCruiseItineraryAction());
  }, [dispatch, areDaysMissing]);

  const savedValues = useChoiceFromHistory<SpaBookingValues>();
  const values = useFormValues(BOOK_TREATMENT) as Partial<SpaBookingValues>;
  const { weekIndex, dayIndex } = values.shownDay ?? FIRST_DAY;
  const select = (shownDay: SpaBookingValues["shownDay"]) =>
    dispatch(formActions.change(BOOK_TREATMENT, "shownDay", shownDay));
  const week = weeks[weekIndex] ?? [];
  const canChoose = week.length > 0 && party.length > 0;
  useFetchWeekAvailability(treatment, week);

  const guest = values.guestPicker || currentUser;
  const selectedDay = week[dayIndex];
  const searchedDays = isPreCruise ? week : week.slice(dayIndex, dayIndex + 1);
  const { day, slot } = findSelectedSlot(searchedDays, values.treatmentPicker, selectedDay);
  const serviceDate = day?.serviceDate;
  const conflict = slot && serviceDate ? findConflictingTreatment(booked, guest?.userID, serviceDate, slot) : undefined;
  const start = slot && serviceDate ? parseIsoUtc(`${serviceDate}T${slot.serviceTime}`) : undefined;

  const product = () =>
    buildSpaAnalyticsProduct(store.getState(), {
      treatment,
      treatmentID,
      serviceDateTime: start,
      selectedUser: guest,
    });
  const slotId = start && slot?.resHoldId;
  const trackedSlotIdRef = useRef(slotId);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each time that is chosen
  useEffect(() => {
    if (!slotId || trackedSlotIdRef.current === slotId) return;
    trackedSlotIdRef.current = slotId;
    dispatch(trackProductDetailViewAction(product()));
  }, [slotId]);

  const tile = spaCategoryTileImage(serviceGroup);
  const pictureUrl = anchorAssetUrl(treatment?.treatmentImageUrl);
  const shownPictureUrl = useImageWithFallback(pictureUrl ?? undefined, tile ?? cardImages.fallback);
  const duration = durationMinutesText(treatment?.duration, formatMessage, durationMessages);

  const cartDispatch = useDispatchWithRetry(cartActions.addItemToCart.type);
  const submit = () => {
    if (!treatment || conflict) return;
    // Who isn't known in the party yet has to choose.
    if (!guest) return dispatch(formActions.stopSubmit(BOOK_TREATMENT, { _error: appMessages.selectAtLeastOneGuest }));
    // Since it was chosen somebody else has taken it, or the page was loaded anew.
    if (!slot || !start) return dispatch(formActions.stopSubmit(BOOK_TREATMENT, NO_TIME_ERRORS));
    trackLinkClickWithReset("confirm-reservation", isCartMode ? "/spa" : "/purchase", page, product());
    if (isCartMode) {
      const item = {
        guestId: guest.userID,
        itemId: slot.resHoldId,
        valid: true,
        type: "SPA",
        treatmentId: treatmentID,
        categoryId: serviceGroup,
        serviceDate: start.toFormat("yyyy-MM-dd'T'HH:mm"),
      };
      cartDispatch.send(cartActions.addItemToCart([item], BOOK_TREATMENT, "/spa"));
      return;
    }
    const order: PurchaseOrder = {
      type: itemTypeSpa,
      payload: {
        user: guest,
        categoryId: serviceGroup,
        prospectiveTreatment: { serviceDate: start.toISODate() ?? "", serviceTime: slot.serviceTime },
        treatment,
        slot,
        selectedDate: start.toISO() ?? "",
        image: { src: pictureUrl, fallbackSource: tile },
      },
    };
    saveChoiceToHistory(values);
    dispatch(routerPush("/purchase", order));
  };

  return (
    <PageContainer>
      <LoadingOverlay display={isLoading || cartDispatch.isHeldBack} />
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
          {treatment && (
            <HorizontalCard
              title={treatment.name}
              component="h2"
              content={duration && `${formatMessage(appMessages.duration)}: ${duration}`}
              image={{ src: shownPictureUrl }}
              action={{ label: formatMessage(appMessages.change), onClick: () => dispatch(routerPush("/spa")) }}
            />
          )}
          <AppForm<SpaBookingValues>
            form={BOOK_TREATMENT}
            initialValues={{ guestPicker: currentUser, treatmentPicker: null, shownDay: FIRST_DAY, ...savedValues }}
            validate={validateTreatmentPicker}
            isSubmittingAction={cartActions.addItemToCart.type}
            onSubmit={submit}
            onSubmitFail={(errors) => {
              for (const name of Object.keys(errors).reverse()) dispatch(formActions.focus(BOOK_TREATMENT, name));
            }}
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
                    select({ weekIndex, dayIndex: index });
                    dispatch(formActions.change(BOOK_TREATMENT, "treatmentPicker", null));
                  }}
                  onWeekMove={(step: number) =>
                    select({ weekIndex: clamp(0, weekIndex + step, weeks.length - 1), dayIndex: 0 })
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

const FIRST_DAY = { weekIndex: 0, dayIndex: 0 };

const ON_BOARD_REQUESTS = [spaActions.getPreCruiseSpaTreatmentAvailability.type];
const PRE_CRUISE_REQUESTS = [
  ...ON_BOARD_REQUESTS,
  getPreCruiseItineraryAction.type,
  spaActions.getPreCruiseSpaTreatments.type,
  cartActions.getCart.type,
  fetchPurchasesAction.type,
];

const Choices = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });
