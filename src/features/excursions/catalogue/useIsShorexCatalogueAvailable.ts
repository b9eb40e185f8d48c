import { useSelector } from "react-redux";
import { byBrand } from "#brand/theme/byBrand";
import { FEATURE_STATES } from "#core/states";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useFeatureState } from "#ui/hooks/useFeatureState";

/** Whether the brand sells excursions in the app before the voyage. */
const SELLS_EXCURSIONS_BEFORE_VOYAGE = byBrand({ QMR: true, VRX: true, LKQ: false });

/** Whether the guest sees the excursion catalogue. Otherwise, a page from the content service is shown. */
export function useIsShorexCatalogueAvailable() {
  const featureState = useFeatureState();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  if (featureState === FEATURE_STATES.AUTHENTICATED) return SELLS_EXCURSIONS_BEFORE_VOYAGE && isPreCruise;
  return featureState !== FEATURE_STATES.UNAUTHENTICATED;
}
