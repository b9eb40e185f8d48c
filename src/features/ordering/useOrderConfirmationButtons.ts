import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { BUTTON_KIND_ON_BRAND_COLOR } from "#ui/buttons/buttonKinds";
import { useTrackLinkClick } from "./useTrackLinkClick";

/**
 * Returns the buttons for an order confirmation page. One opens the order list. The other opens `orderMore`, the path
 * of the page for placing another order.
 */
export function useOrderConfirmationButtons(orderMore: string) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const trackLinkClick = useTrackLinkClick();
  const buildLinkButton = (label: string, link: string) => ({
    label,
    onClick: () => {
      trackLinkClick(label, link, { ctaLabel: label });
      navigate(link);
    },
  });
  return [
    {
      kind: BUTTON_KIND_ON_BRAND_COLOR,
      ...buildLinkButton(formatMessage(appMessages.viewMyOrder), "/atYourService/viewOrders"),
    },
    { kind: "login", ...buildLinkButton(formatMessage(appMessages.orderMoreButton), orderMore) },
  ] as const;
}
