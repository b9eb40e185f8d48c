import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { MAIN_ON_BRAND_COLOR } from "#ui/buttons/buttonKinds";
import { useReportLink } from "./useReportLink";

/** Where a guest goes on to after an order: to the list of them, or for more. */
export function useConfirmationButtons(orderMore: string) {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const report = useReportLink();
  const leadingTo = (label: string, link: string) => ({
    label,
    onClick: () => {
      report(label, link, { ctaLabel: label });
      navigate(link);
    },
  });
  return [
    { kind: MAIN_ON_BRAND_COLOR, ...leadingTo(formatMessage(appMessages.viewMyOrder), "/atYourService/viewOrders") },
    { kind: "login", ...leadingTo(formatMessage(appMessages.orderMoreButton), orderMore) },
  ] as const;
}
