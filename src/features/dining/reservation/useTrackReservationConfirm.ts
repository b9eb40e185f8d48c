import { useDispatch, useStore } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildDiningAnalyticsProduct } from "#analytics/productAnalytics";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";

/** Returns a function that tracks which table the guest is about to reserve. */
export function useTrackReservationConfirm() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { pathname } = useLocation();
  return (details: Parameters<typeof buildDiningAnalyticsProduct>[1]) => {
    const { name } = getAnalyticsPageInfo(pathname);
    const product = buildDiningAnalyticsProduct(getState(), details);
    const component = { name: `${name}:confirm-reservation` };
    dispatch(trackLinkClickAction("confirm-reservation", pathname, name, { component, product }));
  };
}
