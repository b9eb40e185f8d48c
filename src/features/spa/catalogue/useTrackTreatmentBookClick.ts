import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import type { SpaTreatment } from "#state/types/spa";
import { parsePrice } from "./parsePrice";

export const buildTreatmentAnalyticsProduct = ({ id, name, price }: Partial<SpaTreatment>) => ({
  productId: id || null,
  productName: name || null,
  productType: "spa",
  price: parsePrice(price) ?? null,
});

export function useTrackTreatmentBookClick() {
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const page = getAnalyticsPageInfo(useLocation().pathname).name;
  return (path: string, treatment: Partial<SpaTreatment>) =>
    trackLinkClickWithReset("book now", path, page, buildTreatmentAnalyticsProduct(treatment));
}
