import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useGoBack } from "#ui/overlays/useGoBack";
import { OrderConfirmationLayout } from "../OrderConfirmationLayout";
import { fetchOrdersAction } from "../reducers";
import { useOrderConfirmationButtons } from "../useOrderConfirmationButtons";

interface OrderedServices {
  pickupBool?: boolean;
  deliveryBool?: boolean;
  serviceRequestBool?: boolean;
}

function getConfirmationMessage({ pickupBool, deliveryBool, serviceRequestBool }: OrderedServices) {
  if (pickupBool && deliveryBool) return appMessages.orderingConfirmationDeliveryPickup;
  if (pickupBool) return appMessages.orderingConfirmationPickup;
  if (deliveryBool) return appMessages.orderingConfirmationDelivery;
  return serviceRequestBool && appMessages.orderingConfirmationServiceRequest;
}

/** Confirmation page for an in-room order. */
export function InRoomOrderConfirmationPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const goBack = useGoBack("/inRoomOrdering");
  const orderedServices = useLocation().state as OrderedServices | null;
  const buttons = useOrderConfirmationButtons("/inRoomOrdering");
  const title = formatMessage(appMessages.orderConfirmationHeader);
  usePageTitle(title, formatMessage(appMessages.justForYou));
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once per visit
  useEffect(() => {
    dispatch(fetchOrdersAction());
    if (!orderedServices) goBack();
  }, []);
  if (!orderedServices) return null;
  const message = getConfirmationMessage(orderedServices);
  return (
    <OrderConfirmationLayout title={title} secondaryMessage={message && formatMessage(message)} buttons={buttons} />
  );
}
