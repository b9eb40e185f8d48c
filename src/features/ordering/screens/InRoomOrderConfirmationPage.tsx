import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useGoBack } from "#ui/overlays/useGoBack";
import { OrderConfirmationLayout } from "../components/OrderConfirmationLayout";
import { fetchOrdersAction } from "../reducers";
import { useConfirmationButtons } from "../useConfirmationButtons";

interface Ordered {
  pickupBool?: boolean;
  deliveryBool?: boolean;
  serviceRequestBool?: boolean;
}

function messageFor({ pickupBool, deliveryBool, serviceRequestBool }: Ordered) {
  if (pickupBool && deliveryBool) return appMessages.orderingConfirmationDeliveryPickup;
  if (pickupBool) return appMessages.orderingConfirmationPickup;
  if (deliveryBool) return appMessages.orderingConfirmationDelivery;
  return serviceRequestBool && appMessages.orderingConfirmationServiceRequest;
}

/** The service desk has the guest's request. */
export function InRoomOrderConfirmationPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const goBack = useGoBack("/inRoomOrdering");
  const ordered = useLocation().state as Ordered | null;
  const buttons = useConfirmationButtons("/inRoomOrdering");
  const title = formatMessage(appMessages.orderConfirmationHeader);
  usePageTitle(title, formatMessage(appMessages.justForYou));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    dispatch(fetchOrdersAction());
    if (!ordered) goBack();
  }, []);
  if (!ordered) return null;
  const message = messageFor(ordered);
  return (
    <OrderConfirmationLayout title={title} secondaryMessage={message && formatMessage(message)} buttons={buttons} />
  );
}
