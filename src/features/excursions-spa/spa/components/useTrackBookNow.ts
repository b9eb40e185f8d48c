import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import type { SpaTreatment } from "#state/shapes/excursions";
import { readPrice } from "../model/price";

export const treatmentProduct = ({ id, name, price }: Partial<SpaTreatment>) => ({
  productId: id || null,
  productName: name || null,
  productType: "spa",
  price: readPrice(price) ?? null,
});

export function useTrackBookNow() {
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const page = getAnalyticsPageInfo(useLocation().pathname).name;
  return (path: string, treatment: Partial<SpaTreatment>) =>
    trackLinkClickWithReset("book now", path, page, treatmentProduct(treatment));
}
