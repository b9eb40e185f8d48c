import { useEffect } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useGoBack } from "#ui/overlays/useGoBack";
import { SpaBooking } from "./SpaBooking";

/**
 * Page for booking a spa treatment. On board, it requires the flag `OSW_SPA_UI`. Without this flag, the guest is sent
 * back to the previous page.
 */
export function SpaBookingPage() {
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const canBookOnBoard = !!useSelector(selectFeatureFlags).OSW_SPA_UI;
  const { treatmentID = "" } = useParams();
  const goBack = useGoBack();
  const canBook = isPreCruise || canBookOnBoard;
  useEffect(() => {
    if (!canBook) goBack();
  }, [canBook, goBack]);
  // The key resets the form when the treatment changes or the guest comes on board.
  return canBook && <SpaBooking key={`${treatmentID}-${isPreCruise}`} isPreCruise={isPreCruise} />;
}
