import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { useNavigate } from "react-router";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { selectFormValues } from "#forms/formSelectors";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { Button } from "#ui/buttons/Button";
import { StyledSubmitButton } from "#ui/buttons/StyledSubmitButton";
import { FeatureInfoPage } from "#ui/content/FeatureInfoPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { AppForm } from "#ui/forms/AppForm";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { PageHeading } from "#ui/text/PageHeading";
import { Body1 } from "#ui/text/Typography";
import { getAmenitiesList, getOrderStatus, requestAmenities } from "../actions";
import { selectAmenities } from "../selectors";
import { useIsGuestKnown } from "../useIsGuestKnown";
import { useTrackLinkClick } from "../useTrackLinkClick";
import { AmenitySection } from "./AmenitySection";
import { amenityOrderSummary } from "./amenityOrderSummary";
import { getSelectedAmenities, keepOfferedAmenities } from "./getSelectedAmenities";

const { ORDERING, PICKUP_AMENITIES, DELIVERY_AMENITIES, SERVICE_REQUEST_AMENITIES } = FORM_NAMES;

/** Page for ordering services for the guest's suite. Each order contains only one kind of service. */
export function InRoomOrderingPage() {
  const featureState = useFeatureState();
  switch (featureState) {
    case FEATURE_STATES.ON_SHIP_AUTH:
      return <AmenityOrderForm />;
    case FEATURE_STATES.ON_SHIP_UNAUTH:
      return <RedirectModal />;
    case FEATURE_STATES.ON_SHIP_NO_MATCH:
      return <AddBookingModal />;
    case FEATURE_STATES.NO_NETWORK_AUTH:
    case FEATURE_STATES.OFF_SHIP_AUTH:
      return <WifiConnectInstructions />;
    default:
      return <FeatureInfoPage />;
  }
}

/** Sections in display order. `flag` tells the confirmation page which kind of service was ordered. */
const AMENITY_SECTIONS = [
  { form: PICKUP_AMENITIES, title: appMessages.pickup, kind: "pickup", flag: "pickupBool" },
  { form: DELIVERY_AMENITIES, title: appMessages.delivery, kind: "delivery", flag: "deliveryBool" },
  { form: SERVICE_REQUEST_AMENITIES, title: appMessages.serviceRequest, kind: "service", flag: "serviceRequestBool" },
] as const;

function AmenityOrderForm() {
  const { formatMessage } = useIntl();
  const store = useStore<RootState>();
  const amenities = useSelector(selectAmenities);
  const isLoading = useIsWaitingFor([getAmenitiesList.type]);
  const [openForm, setOpenForm] = useState<string>();
  const [isNothingSelected, setNothingSelected] = useState(false);
  usePageTitle(formatMessage(appMessages.justForYou));
  useFetchAmenitiesAndOrders();
  const isGuestKnown = useIsGuestKnown();

  const submit = () => {
    const state = store.getState();
    const getValues = ({ form, kind }: (typeof AMENITY_SECTIONS)[number]) =>
      keepOfferedAmenities(selectFormValues(state, form), amenities[kind]);
    const hasSelection = (section: (typeof AMENITY_SECTIONS)[number]) =>
      getSelectedAmenities(getValues(section)).length > 0;
    const openSection = AMENITY_SECTIONS.find(({ form }) => form === openForm);
    if (!openSection) {
      // All sections are closed. Open the first one with a selection so that the guest sees the order before sending
      // it.
      const firstSelected = AMENITY_SECTIONS.find(hasSelection);
      setNothingSelected(!firstSelected);
      setOpenForm(firstSelected?.form);
      return;
    }
    const isEmpty = !hasSelection(openSection);
    setNothingSelected(isEmpty);
    if (isEmpty || selectIsWaitingForAny(state, [WAITING_FOR.ORDER_AMENITIES])) return;

    const getValuesIfOpen = (form: string) => (form === openForm ? getValues(openSection) : undefined);
    const request = amenityOrderSummary(
      getValuesIfOpen(DELIVERY_AMENITIES),
      getValuesIfOpen(PICKUP_AMENITIES),
      getValuesIfOpen(SERVICE_REQUEST_AMENITIES),
      intl,
    );
    store.dispatch(requestAmenities(request, "/inRoomOrdering/confirmation", { [openSection.flag]: true }));
  };

  return (
    <PageContainer>
      <LoadingOverlay display={isLoading && !amenities.delivery} />
      <ActionLayout
        action={
          <StyledSubmitButton form={ORDERING} disabled={!isGuestKnown}>
            {formatMessage(appMessages.submitOrder)}
          </StyledSubmitButton>
        }
      >
        <PageColumn>
          <PageHeading
            title={formatMessage(appMessages.justForYou)}
            subtitle={formatMessage(appMessages.orderingSubtitle)}
            margin={false}
          />
          <AppForm form={ORDERING} isSubmittingAction={WAITING_FOR.ORDER_AMENITIES} onSubmit={submit}>
            {isNothingSelected && (
              <Body1 role="alert" color="error" align="center" margin="0 0 1rem">
                {formatMessage(appMessages.inRoomOrderingFormError)}
              </Body1>
            )}
            {AMENITY_SECTIONS.map(({ form, title, kind }) => (
              <AmenitySection
                key={form}
                form={form}
                title={formatMessage(title)}
                amenities={amenities[kind]}
                hasQuantities={kind === "delivery"}
                isOpen={form === openForm}
                onToggle={() => setOpenForm(form === openForm ? undefined : form)}
              />
            ))}
            <ViewOrdersButton />
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/**
 * Loads the available amenities and the guest's previous orders. If the response to a new order is lost, the app looks
 * for an order that isn't among the previous ones.
 */
function useFetchAmenitiesAndOrders() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getAmenitiesList());
    dispatch(getOrderStatus());
  }, [dispatch]);
}

function ViewOrdersButton() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const trackLinkClick = useTrackLinkClick();
  const viewOrders = () => {
    const link = "/atYourService/viewOrders";
    trackLinkClick("View Orders", link, { ctaLabel: "View Orders" });
    navigate(link);
  };
  return (
    <Button kind="secondary_text" type="button" onClick={viewOrders}>
      {formatMessage(appMessages.viewOrders)}
    </Button>
  );
}
