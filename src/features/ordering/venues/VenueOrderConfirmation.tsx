import { type ReactNode, useEffect } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { OrderConfirmationLayout } from "../OrderConfirmationLayout";
import { fetchOrdersAction } from "../reducers";
import { useOrderConfirmationButtons } from "../useOrderConfirmationButtons";
import { useRestaurants } from "../useRestaurants";
import { useVenue } from "./useVenue";

/** Confirmation page for a venue order, with its number and the place where the guest can pick it up. */
export function VenueOrderConfirmation() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { venueId } = useVenue();
  const { name, location } = useRestaurants()[venueId] ?? {};
  const { response } = (useLocation().state ?? {}) as { response?: { id?: string | number } };
  const buttons = useOrderConfirmationButtons("/atYourService");
  usePageTitle(formatMessage(appMessages.orderConfirmation), name, formatMessage(appMessages.venues));
  useEffect(() => {
    dispatch(fetchOrdersAction());
  }, [dispatch]);

  const renderBold = (key: string, text: ReactNode) => <b key={key}>{text}</b>;
  return (
    <OrderConfirmationLayout
      title={formatMessage(appMessages.orderConfirmationHeader)}
      secondaryMessage={formatMessage(appMessages.orderPickupInstructions, {
        orderNumber: renderBold("number", `#${String(response?.id ?? "").slice(-3)}`),
        locationName: renderBold("name", name),
        location: renderBold("location", location),
      })}
      buttons={buttons}
    />
  );
}
