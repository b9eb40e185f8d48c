import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useLocation, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildSpaAnalyticsProduct } from "#analytics/productAnalytics";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { cardImages } from "#brand/images/cardImages";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { itemTypeSpa } from "#core/constants";
import { anchorAssetUrl } from "#core/contentUrls";
import { durationMinutesText } from "#core/durations";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { spaCategoryTileImage } from "#core/spaCategoryTileImage";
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
import type { PartyMember } from "#state/shapes/account";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { AppForm } from "#ui/forms/AppForm";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useImageWithFallback } from "#ui/hooks/useImageWithFallback";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { keepChoice, useKeptChoice } from "#ui/hooks/useKeptChoice";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body1, H1 } from "#ui/text/Typography";
import { useParty } from "../../useParty";
import { findChoice, findConflict, weeksOf } from "../model/choice";
import { spaActions } from "../reducers";
import { selectSpaAvailabilityForTreatment, selectSpaTreatmentForRoute } from "../selectors";
import { SpaAvailabilityField } from "./SpaAvailabilityField";
import { SpaBookingSummary } from "./SpaBookingSummary";
import { SpaGuestPicker } from "./SpaGuestPicker";
import { TreatmentConflictNotice } from "./TreatmentConflictNotice";
import { usePreCruiseTreatments } from "./usePreCruiseTreatments";
import { useWeekAvailability } from "./useWeekAvailability";

const { BOOK_TREATMENT } = FORM_NAMES;

interface BookingValues {
  guestPicker?: PartyMember;
  /** A slot's `resHoldId`. */
  treatmentPicker: string | number | null;
  /** The day that the guest looks at. It stays with the time, also over a reload. */
  shownDay: { weekIndex: number; dayIndex: number };
}

const NO_TIME = { treatmentPicker: appMessages.noTimeSelected };
const validateTreatmentPicker = ({ treatmentPicker }: BookingValues) => (treatmentPicker ? {} : NO_TIME);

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
  const weeks = weeksOf(useSelector(selectSpaAvailabilityForTreatment));
  const { party, isSearching } = useParty();
  const currentUser = useSelector(selectCurrentUser);
  const booked = useSelector(selectScheduleByType).SPA;
  const hasCart = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  const isWaiting = useIsWaitingFor(isPreCruise ? LOADS : LOADS_ON_BOARD);
  const isLoading = isWaiting || isSearching;
  usePageTitle(
    formatMessage(appMessages.bookItem, { item: treatment?.name ?? "" }),
    service?.title,
    formatMessage(appMessages.browseSpaCatalog),
  );

  usePreCruiseTreatments(serviceGroup);
  const isOffline = useIsOffline();
  useEffect(() => {
    if (!isPreCruise || isOffline) return;
    dispatch(cartActions.getCart());
    // Another phone may have paid for a treatment at the same time.
    dispatch(fetchPurchasesAction({ force: true }));
  }, [dispatch, isPreCruise, isOffline]);
  // Only the cloud is asked for them.
  const isOnCloud = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  const isWithoutDays = isPreCruise && isOnCloud && !weeks[0]?.length;
  useLayoutEffect(() => {
    if (isWithoutDays) dispatch(getPreCruiseItineraryAction());
  }, [dispatch, isWithoutDays]);

  const kept = useKeptChoice<BookingValues>();
  const values = useFormValues(BOOK_TREATMENT) as Partial<BookingValues>;
  const { weekIndex, dayIndex } = values.shownDay ?? FIRST_DAY;
  const select = (shownDay: BookingValues["shownDay"]) =>
    dispatch(formActions.change(BOOK_TREATMENT, "shownDay", shownDay));
  const week = weeks[weekIndex] ?? [];
  const canChoose = week.length > 0 && party.length > 0;
  useWeekAvailability(treatment, week);

  const guest = values.guestPicker || currentUser;
  const selectedDay = week[dayIndex];
  const searchedDays = isPreCruise ? week : week.slice(dayIndex, dayIndex + 1);
  const { day, slot } = findChoice(searchedDays, values.treatmentPicker, selectedDay);
  const serviceDate = day?.serviceDate;
  const conflict = slot && serviceDate ? findConflict(booked, guest?.userID, serviceDate, slot) : undefined;
  const start = slot && serviceDate ? parseIsoUtc(`${serviceDate}T${slot.serviceTime}`) : undefined;

  const product = () =>
    buildSpaAnalyticsProduct(store.getState(), {
      treatment,
      treatmentID,
      serviceDateTime: start,
      selectedUser: guest,
    });
  const slotId = start && slot?.resHoldId;
  const viewed = useRef(slotId);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each time that is chosen
  useEffect(() => {
    if (!slotId || viewed.current === slotId) return;
    viewed.current = slotId;
    dispatch(trackProductDetailViewAction(product()));
  }, [slotId]);

  const tile = spaCategoryTileImage(serviceGroup);
  const picture = anchorAssetUrl(treatment?.treatmentImageUrl);
  const shownPicture = useImageWithFallback(picture ?? undefined, tile ?? cardImages.fallback);
  const duration = durationMinutesText(treatment?.duration, formatMessage, durationMessages);

  const addition = usePatientDispatch(cartActions.addItemToCart.type);
  const submit = () => {
    if (!treatment || conflict) return;
    // Who isn't known in the party yet has to choose.
    if (!guest) return dispatch(formActions.stopSubmit(BOOK_TREATMENT, { _error: appMessages.selectAtLeastOneGuest }));
    // Since it was chosen somebody else has taken it, or the page was loaded anew.
    if (!slot || !start) return dispatch(formActions.stopSubmit(BOOK_TREATMENT, NO_TIME));
    trackLinkClickWithReset("confirm-reservation", hasCart ? "/spa" : "/purchase", page, product());
    if (hasCart) {
      const item = {
        guestId: guest.userID,
        itemId: slot.resHoldId,
        valid: true,
        type: "SPA",
        treatmentId: treatmentID,
        categoryId: serviceGroup,
        serviceDate: start.toFormat("yyyy-MM-dd'T'HH:mm"),
      };
      addition.send(cartActions.addItemToCart([item], BOOK_TREATMENT, "/spa"));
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
        image: { src: picture, fallbackSource: tile },
      },
    };
    keepChoice(values);
    dispatch(routerPush("/purchase", order));
  };

  return (
    <PageContainer>
      <LoadingOverlay display={isLoading || addition.isHeldBack} />
      <ActionLayout
        action={
          canChoose && (
            <SubmitButton form={BOOK_TREATMENT} normalCase disabled={!!conflict}>
              {formatMessage(hasCart ? appMessages.addToCart : appMessages.confirmBooking)}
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
              image={{ src: shownPicture }}
              action={{ label: formatMessage(appMessages.change), onClick: () => dispatch(routerPush("/spa")) }}
            />
          )}
          <AppForm<BookingValues>
            form={BOOK_TREATMENT}
            initialValues={{ guestPicker: currentUser, treatmentPicker: null, shownDay: FIRST_DAY, ...kept }}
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

const LOADS_ON_BOARD = [spaActions.getPreCruiseSpaTreatmentAvailability.type];
const LOADS = [
  ...LOADS_ON_BOARD,
  getPreCruiseItineraryAction.type,
  spaActions.getPreCruiseSpaTreatments.type,
  cartActions.getCart.type,
  fetchPurchasesAction.type,
];

const Choices = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.5rem" });
