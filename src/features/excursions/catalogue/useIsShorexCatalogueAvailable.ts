import { useSelector } from "react-redux";
import { byBrand } from "#brand/theme/byBrand";
import { FEATURE_STATES } from "#core/states";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useFeatureState } from "#ui/hooks/useFeatureState";

/** One brand sells its excursions elsewhere until the guests are on board. */
const SELLS_EXCURSIONS_BEFORE_VOYAGE = byBrand({ QMR: true, VRX: true, LKQ: false });

/** Who can't book here reads the editors' page. */
export function useIsShorexCatalogueAvailable() {
  const featureState = useFeatureState();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  if (featureState === FEATURE_STATES.AUTHENTICATED) return SELLS_EXCURSIONS_BEFORE_VOYAGE && isPreCruise;
  return featureState !== FEATURE_STATES.UNAUTHENTICATED;
}
